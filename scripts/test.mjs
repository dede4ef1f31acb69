import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import './install.mjs';
import { run } from './run.mjs';

const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(1)} s`;

const check = async (name, program, args) => {
  const start = Date.now();
  const { passed, output } = await run(program, args);
  console.log(`${passed ? '✓' : '✗'} ${name} (${seconds(start)})`);
  if (!passed) console.log(output);
  else {
    for (const [, test] of output.matchAll(/LOGGING RETRY ERRORS (.*)/g)) {
      console.log(`  only at the second attempt: ${test}`);
    }
  }
  return { name, passed, numPassedTests: 0, numFailedTests: 0 };
};

const testWithJest = async (name, config, workers) => {
  const report = `dist/${name}.json`;
  rmSync(report, { force: true });
  const result = await check(name, 'jest/bin/jest.js', [
    ...['--config', config, '--maxWorkers', String(workers)],
    ...['--json', '--outputFile', report],
  ]);
  try {
    const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(
      readFileSync(report, 'utf8'),
    );
    return {
      ...result,
      numPassedTests,
      numFailedTests: numFailedTests + numRuntimeErrorTestSuites,
    };
  } catch {
    return { ...result, passed: false, numFailedTests: 1 };
  }
};

mkdirSync('dist', { recursive: true });
const cores = availableParallelism();
const tests = testWithJest('tests', 'jest.config.js', Math.max(1, cores - 2));
const results = await Promise.all([
  check('types', 'typescript/bin/tsc'),
  check('lint', '@biomejs/biome/bin/biome', ['check', '--error-on-warnings']),
  // A forgotten `await` shows only to a linter that knows the types.
  check('promises', 'oxlint/bin/oxlint', []),
  tests,
  // A machine that is too busy would answer too late.
  tests.then(() => testWithJest('phone', 'phone/jest.config.js', Math.max(2, cores - 2))),
  testWithJest('journeys', 'e2e/jest.config.js', Math.max(1, Math.floor(cores / 2))),
]);

const failed = results.filter(({ passed }) => !passed).map(({ name }) => name);
const sum = (key) => results.reduce((total, result) => total + result[key], 0);
if (failed.length > 0) console.log(`\nNot clean: ${failed.join(', ')}`);
console.log(`\n${sum('numPassedTests')} passed, ${sum('numFailedTests')} failed`);
process.exit(failed.length > 0 ? 1 : 0);
