const { getDefaultConfig } = require('expo/metro-config');
const { readSettings } = require('./settings');

const settings = readSettings();
const { NODE_ENV, EXPO_PUBLIC_SANDBOX_URL: sandbox } = process.env;
if (!settings && !sandbox && NODE_ENV === 'production') {
  throw new Error(
    'A release needs a backend: settings.js lists what to name. EXPO_PUBLIC_SANDBOX_URL tries one without.',
  );
}

// The app reads them all from this one. Its files are kept with the settings that they were built with.
process.env.EXPO_PUBLIC_SETTINGS = JSON.stringify(settings);
// Expo's own would answer as soon as an answer begins, and wait for ever on one that breaks off.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
const config = getDefaultConfig(__dirname);
config.cacheVersion = JSON.stringify([settings, sandbox, 'fetch']);

module.exports = config;
