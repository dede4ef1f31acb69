const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// The gallery shows the app's own components, with the app's own packages.
const config = getDefaultConfig(__dirname);
config.watchFolders = [join(__dirname, '../src'), join(__dirname, '../node_modules')];

module.exports = config;
