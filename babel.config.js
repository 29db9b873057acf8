module.exports = (api) => {
  api.cache(true);
  return {
    presets: [
      // For the phone's engine, also in the unit tests, which don't name it.
      ['babel-preset-expo', { native: { unstable_transformProfile: 'hermes-stable' } }],
    ],
    plugins: [
      './scripts/graphql-texts.cjs',
      [
        'react-native-unistyles/plugin',
        { root: 'src', autoProcessPaths: ['design-system/src', 'gallery'] },
      ],
    ],
  };
};
