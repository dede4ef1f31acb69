import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { run } from './run.mjs';

const compress = promisify(brotliCompress);

const filesIn = (folder) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath ?? entry.path, entry.name))
    .sort();

/** Changes when anything changes that the build is made from. */
const fingerprint = (folders) => {
  const single = readdirSync('.').filter((name) =>
    /^(vite\.config\.mjs|index\.html|package-lock\.json)$/.test(name),
  );
  const hash = createHash('sha256');
  for (const file of [...single, ...folders.flatMap(filesIn)]) {
    if (!file.includes('.test.')) hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
};

const compressTexts = (folder) =>
  Promise.all(
    filesIn(folder)
      .filter((file) => /\.(js|html|css|json|svg|ttf|wasm)$/.test(file))
      .map(async (file) => {
        const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
        await writeFile(`${file}.br`, await compress(await readFile(file), { params }));
      }),
  );

/** Builds a folder with the given command, unless its last build was made from the same files. */
const buildOnce = async (folder, sources, build) => {
  const marker = join(folder, '.built-from');
  const current = fingerprint(sources);
  if (existsSync(marker) && readFileSync(marker, 'utf8') === current) return folder;

  // Built aside and put in place at once, so that a server or test that runs meanwhile is not hurt.
  const unfinished = resolve(`${folder}-${process.pid}`);
  const { passed, output } = await build(unfinished);
  if (!passed) {
    rmSync(unfinished, { recursive: true, force: true });
    throw new Error(`The app could not be built.\n${output}`);
  }
  await compressTexts(unfinished);
  writeFileSync(join(unfinished, '.built-from'), current);
  rmSync(folder, { recursive: true, force: true });
  renameSync(unfinished, folder);
  return folder;
};

const vite = (entry) => (outDir) =>
  run('vite/bin/vite.js', ['build', '--outDir', outDir, '--emptyOutDir', '--bypass-lock'], {
    // The server of the built app is its sandbox.
    env: { NODE_ENV: 'production', PAGE_ENTRY: entry, EXPO_PUBLIC_SANDBOX_URL: '' },
  });

/** Builds the browser app and answers its folder. */
export const buildApp = () =>
  buildOnce('dist/web', ['src', 'public', 'patches'], vite('src/app/entry.ts'));

/** Builds the pages that show the app's components in all their states. */
export const buildGallery = () =>
  buildOnce('dist/gallery', ['gallery', 'src', 'public', 'patches'], vite('gallery/index.tsx'));

/** Builds an app that shows one word, the way the framework does it by itself. */
export const buildEmptyApp = () =>
  buildOnce('dist/empty', ['bench/empty'], (outDir) =>
    run('expo/bin/cli', ['export', '--platform', 'web', '--output-dir', outDir], {
      cwd: 'bench/empty',
      env: { CI: '1', EXPO_NO_TELEMETRY: '1', NODE_ENV: 'production' },
    }),
  );
