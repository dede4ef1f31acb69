import './install.mjs';
import { mkdirSync } from 'node:fs';

/** Takes the picture of the app that the README shows. */
const { chromium } = (await import('playwright-core')).default;
const sharp = (await import('sharp')).default;
const { buildApp } = await import('./buildApp.mjs');
const { findChromium } = await import('./chromium.mjs');
const { startSandbox } = await import('./sandbox.mjs');

const { address } = await startSandbox({ appFolder: await buildApp() });
const browser = await chromium.launch({ executablePath: await findChromium() });
const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'es-MX' });
// Nobody is welcomed or led away in the picture.
await page.addInitScript(() => localStorage.setItem('@FIRST_APP_OPENING', 'true'));
await page.goto(address, { waitUntil: 'networkidle' });
mkdirSync('docs', { recursive: true });
await sharp(await page.screenshot())
  .png({ palette: true })
  .toFile('docs/home.png');
await browser.close();
console.log('docs/home.png');
process.exit();
