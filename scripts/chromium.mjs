import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const isProgram = (file) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

const onPath = () =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find(isProgram);

const quietly = (command, args) => spawnSync(command, args, { stdio: 'ignore' }).status === 0;

const installFromDebian = () =>
  process.getuid?.() === 0 &&
  quietly('apt-get', ['update']) &&
  quietly('apt-get', ['install', '-y', '--no-install-recommends', 'chromium', 'fonts-liberation']);

const installFromPlaywright = async () => {
  const { chromium } = (await import('playwright-core')).default;
  if (!isProgram(chromium.executablePath())) {
    quietly(process.execPath, ['node_modules/playwright-core/cli.js', 'install', 'chromium']);
  }
  return isProgram(chromium.executablePath()) ? chromium.executablePath() : undefined;
};

/** The browser for the journeys: CHROMIUM_PATH, the machine's own, or a newly installed one. */
export const findChromium = async () => {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const found = onPath();
  if (found) return found;
  console.log('Installing Chromium…');
  const installed = (installFromDebian() && onPath()) || (await installFromPlaywright());
  if (installed) return installed;
  throw new Error('Chromium is missing. Install it, or name its program in CHROMIUM_PATH.');
};
