const { chromium } = require('playwright-core');
const startSandboxes = require('../tests/startSandboxes');

/** One browser for all journeys, and a sandbox with the built app for each worker. */
module.exports = async (globalConfig, projectConfig) => {
  const { buildApp, buildGallery } = await import('../scripts/buildApp.mjs');
  const { findChromium } = await import('../scripts/chromium.mjs');
  const [appFolder, executablePath] = await Promise.all([
    buildApp(),
    findChromium(),
    buildGallery(),
  ]);

  process.env.APP_FOLDER = appFolder;
  await startSandboxes(globalConfig, projectConfig);
  globalThis.browserServer = await chromium.launchServer({ executablePath });
  process.env.BROWSER_ADDRESS = globalThis.browserServer.wsEndpoint();
};
