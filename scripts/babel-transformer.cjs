const { readFileSync } = require('node:fs');
const path = require('node:path');
const expo = require('@expo/metro-config/babel-transformer');

const ownStreams = readFileSync(path.join(__dirname, '../src/start-up/streams.js'), 'utf8');

/** Expo puts its streams before all modules, where the bundler can't be told to take others. */
const isReplaced = ({ filename, options }) =>
  !options.dev && options.platform === 'android' && /expo\/virtual\/streams\.js$/.test(filename);

module.exports = {
  ...expo,
  transform: (file) => expo.transform(isReplaced(file) ? { ...file, src: ownStreams } : file),
  getCacheKey: (...options) => `${expo.getCacheKey?.(...options)}${ownStreams}`,
};
