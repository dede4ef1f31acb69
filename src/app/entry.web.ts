import './firstRequests';

const start = async () => {
  // React makes some errors while it loads. To say where, the browser would read all of it again.
  const { stackTraceLimit } = Error;
  Error.stackTraceLimit = 0;
  await import('./start');
  Error.stackTraceLimit = stackTraceLimit;
};

void start();
