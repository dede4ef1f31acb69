import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism, totalmem } from 'node:os';
import './install.mjs';
import { run } from './run.mjs';

const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(1)} s`;

const tell = (name, start, { passed, output }) => {
  console.log(`${passed ? '✓' : '✗'} ${name} (${seconds(start)})`);
  if (!passed) console.log(output);
};

const check = async (name, program, args) => {
  const start = Date.now();
  const { passed, output } = await run(program, args);
  tell(name, start, { passed, output });
  return { name, passed, numPassedTests: 0, numFailedTests: 0 };
};

const runJest = async (name, args) => {
  const report = `dist/${name}.json`;
  rmSync(report, { force: true });
  const result = await run('jest/bin/jest.js', [...args, '--json', '--outputFile', report]);
  try {
    return { ...result, ...JSON.parse(readFileSync(report, 'utf8')) };
  } catch {
    return { ...result, passed: false, testResults: [], numPassedTests: 0, numFailedTests: 1 };
  }
};

/**
 * A busy machine may swallow a tap or answer late: what fails twice is a fault. The whole file begins anew
 * for that, since a test that was broken off leaves the app in a state that no other one starts from.
 */
const testWithJest = async (name, config, workers) => {
  const start = Date.now();
  const args = ['--config', config, '--maxWorkers', String(workers)];
  const first = await runJest(name, args);
  const failed = first.testResults.filter(({ status }) => status === 'failed');
  const files = new Set(failed.map((file) => file.name));
  const last =
    files.size > 0 ? await runJest(name, [...args, '--runTestsByPath', ...files]) : first;
  tell(name, start, last);
  if (last.passed) {
    const tests = failed.flatMap(({ assertionResults }) => assertionResults);
    for (const { fullName, failureMessages } of tests.filter(({ status }) => status === 'failed')) {
      console.log(
        `  only at the second attempt: ${fullName}\n${failureMessages[0]?.slice(0, 800)}`,
      );
    }
  }
  const numTests = first.numPassedTests + first.numFailedTests;
  return {
    name,
    passed: last.passed,
    numPassedTests: numTests - last.numFailedTests,
    numFailedTests: last.numFailedTests + (last.numRuntimeErrorTestSuites ?? 0),
  };
};

/** What the tests of one core take at most. */
const BYTES_PER_CORE = 1.5 * 1024 ** 3;
/** A container may see all of a large machine's cores, and have little of its memory. */
const countCores = () => {
  // Without a limit of its own it is 0, or more than there is.
  const memory = Math.min(totalmem(), process.constrainedMemory() || Number.POSITIVE_INFINITY);
  return Math.max(1, Math.min(availableParallelism(), 8, Math.floor(memory / BYTES_PER_CORE)));
};

mkdirSync('dist', { recursive: true });
const cores = countCores();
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
