/** Measures the app's own work, without a screen. */
module.exports = {
  ...require('../jest.config.js'),
  rootDir: '..',
  roots: ['<rootDir>/bench'],
  testMatch: ['<rootDir>/bench/state.ts'],
  reporters: [],
  maxWorkers: 1,
};
