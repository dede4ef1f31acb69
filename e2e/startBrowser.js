const { resolve } = require('node:path');
const { chromium } = require('playwright-core');
const makeCameraFilm = require('./cameraFilm');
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
  const film = resolve('dist/camera.y4m');
  await makeCameraFilm(film, process.env.SANDBOX_ADDRESSES.split(',')[0]);
  globalThis.browserServer = await chromium.launchServer({
    executablePath,
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      `--use-file-for-fake-video-capture=${film}`,
    ],
  });
  process.env.BROWSER_ADDRESS = globalThis.browserServer.wsEndpoint();
};
