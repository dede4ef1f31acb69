import './install.mjs';

const { buildApp } = await import('./buildApp.mjs');
const { printAccounts, startSandbox } = await import('./sandbox.mjs');

console.log('Building the app…');
const appFolder = await buildApp();
const { address } = await startSandbox({ port: Number(process.env.PORT ?? 8080), appFolder });
console.log(`\nCorvessa is open at ${address}`);
await printAccounts(address);
