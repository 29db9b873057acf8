const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Its packages are the real app's.
config.watchFolders = [path.join(__dirname, '../../..')];
module.exports = config;
