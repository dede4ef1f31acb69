/** Unit tests run against the browser's side of the platform modules and a running sandbox. */
module.exports = {
  preset: 'jest-expo/web',
  testEnvironment: 'node',
  testTimeout: 30_000,
  // Each worker starts a sandbox, and one folder's tests need few; `npm test` takes all processors.
  maxWorkers: 2,
  // The app asks for an unpaid order for minutes, which nobody waits for here.
  forceExit: true,
  roots: ['<rootDir>/src', '<rootDir>/sandbox', '<rootDir>/tests'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1', '^@sandbox/(.*)$': '<rootDir>/sandbox/$1' },
  globalSetup: '<rootDir>/tests/startSandboxes.js',
  globalTeardown: '<rootDir>/tests/stopSandboxes.js',
  setupFiles: ['sandboxAddress', 'browserGlobals', 'quietMoments'].map(
    (name) => `<rootDir>/tests/${name}.ts`,
  ),
  setupFilesAfterEnv: ['<rootDir>/tests/freshSandbox.ts'],
};
