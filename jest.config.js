/** Unit tests run against the browser's side of the platform modules and a running sandbox. */
module.exports = {
  preset: 'jest-expo/web',
  testEnvironment: 'node',
  testTimeout: 30_000,
  // Each worker starts a sandbox, and one folder's tests need few; `npm test` takes all processors.
  maxWorkers: 2,
  roots: ['<rootDir>/src', '<rootDir>/sandbox', '<rootDir>/tests'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1', '^@sandbox/(.*)$': '<rootDir>/sandbox/$1' },
  globalSetup: '<rootDir>/tests/startSandboxes.js',
  globalTeardown: '<rootDir>/tests/stopSandboxes.js',
  setupFiles: ['<rootDir>/tests/sandboxAddress.ts', '<rootDir>/tests/browserGlobals.ts'],
  setupFilesAfterEnv: ['<rootDir>/tests/freshSandbox.ts'],
};
