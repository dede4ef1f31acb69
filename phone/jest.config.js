// Node's own requests reach the sandbox; the phone's are made by native code.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const rootDir = `${__dirname}/..`;

/** Packages that give phones modern modules, which Jest can't read as they are. */
const modern = ['@reduxjs', 'immer', 'react-redux', 'redux', 'reselect'];

const phone = (system) => {
  const { watchPlugins: _, ...preset } = require(`jest-expo/${system}/jest-preset`);
  return {
    ...preset,
    rootDir,
    roots: ['<rootDir>/phone'],
    transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
      pattern.replace('react-native|', `react-native|${modern.join('|')}|`),
    ),
    globalSetup: '<rootDir>/tests/startSandboxes.js',
    globalTeardown: '<rootDir>/tests/stopSandboxes.js',
    setupFiles: [
      ...preset.setupFiles,
      '<rootDir>/tests/sandboxAddress.ts',
      '<rootDir>/phone/nativeParts.ts',
    ],
    setupFilesAfterEnv: [
      '<rootDir>/phone/patience.ts',
      '<rootDir>/phone/consoleErrors.ts',
      '<rootDir>/phone/freshSandbox.ts',
    ],
  };
};

/**
 * The app as phones run it, once as on Android and once as on an iPhone: the same files, with
 * stand-ins only for what is native.
 */
module.exports = {
  rootDir,
  testTimeout: 300_000,
  maxWorkers: 2,
  // An app never ends by itself.
  forceExit: true,
  projects: [phone('android'), phone('ios')],
};
