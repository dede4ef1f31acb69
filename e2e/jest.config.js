/** Journeys through the built app in a real browser, the way a person goes. */
module.exports = {
  rootDir: '..',
  roots: ['<rootDir>/e2e'],
  testMatch: ['**/*.journey.ts'],
  testEnvironment: 'node',
  testTimeout: 120_000,
  maxWorkers: 2,
  // The set-up runs as it is written: only so can it load the scripts' modules.
  transformIgnorePatterns: ['/node_modules/', '/e2e/.*\\.js$'],
  globalSetup: '<rootDir>/e2e/startBrowser.js',
  globalTeardown: '<rootDir>/e2e/stopBrowser.js',
};
