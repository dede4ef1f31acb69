import { firstRequests } from './firstRequests';

/** While the app's code runs, no answer is heard: a quick token may send its request before. */
const TOKEN_MS = 40;

const start = async () => {
  await Promise.race([firstRequests, new Promise((resolve) => setTimeout(resolve, TOKEN_MS))]);
  // The page has begun to load it, too.
  await import('./start');
};

void start();
