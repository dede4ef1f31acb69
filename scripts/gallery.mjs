import './install.mjs';

const { buildGallery } = await import('./buildApp.mjs');
const { startSandbox } = await import('./sandbox.mjs');

const appFolder = await buildGallery();
const { address } = await startSandbox({ port: Number(process.env.PORT ?? 8090), appFolder });
console.log(`The components are shown at ${address}`);
