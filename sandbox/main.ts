import { createSandbox } from './server';

const start = async () => {
  const { server } = await createSandbox();
  const address = await server.listen({
    host: '127.0.0.1',
    port: Number(process.env.PORT ?? 8080),
  });
  console.log(address);
};

void start();
