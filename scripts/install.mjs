import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const { engines } = JSON.parse(readFileSync(new URL('../package.json', import.meta.url), 'utf8'));
const leastNode = engines.node.replace('>=', '');
const { node } = process.versions;
if (leastNode.localeCompare(node, 'en', { numeric: true }) > 0) {
  console.error(
    `Corvessa needs Node.js ${leastNode} or newer. This is ${node}: https://nodejs.org`,
  );
  process.exit(1);
}

// Installs what is missing, as soon as it is imported. The folder is the project's from here on.
process.chdir(`${import.meta.dirname}/..`);

const packagesOf = (lockFile) =>
  existsSync(lockFile) ? JSON.parse(readFileSync(lockFile, 'utf8')).packages : {};

/** npm leaves a list of what it installed; another machine's optional packages are missing there. */
const isInstalled = () => {
  const installed = packagesOf('node_modules/.package-lock.json');
  return Object.entries(packagesOf('package-lock.json')).every(
    ([path, { version, optional, devOptional }]) =>
      path === '' || optional || devOptional || installed[path]?.version === version,
  );
};

/** Adds those that are new. One that has changed since fits only fresh packages. */
const fitsPatches = () =>
  spawnSync(process.execPath, ['node_modules/patch-package/index.js', '--error-on-fail']).status ===
  0;

if (!isInstalled() || !fitsPatches()) {
  console.log('Installing packages…');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}
