const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// Built with the very packages of the app that it is compared with.
const config = getDefaultConfig(__dirname);
config.watchFolders = [join(__dirname, '../../node_modules')];

module.exports = config;
