module.exports = (api) => {
  api.cache(true);
  return {
    // The last preset runs first: it writes the exports once all others are done.
    presets: [
      { env: { production: { plugins: ['./scripts/plain-exports.cjs'] } } },
      'babel-preset-expo',
    ],
    plugins: [
      './scripts/graphql-texts.cjs',
      [
        'react-native-unistyles/plugin',
        { root: 'src', autoProcessPaths: ['design-system/src', 'gallery'] },
      ],
    ],
    env: {
      test: {
        // The unit tests read what the phone's engine reads. They have no second thread that worklets go to.
        presets: [
          [
            'babel-preset-expo',
            {
              native: { unstable_transformProfile: 'hermes-stable' },
              worklets: false,
              reanimated: false,
            },
          ],
        ],
      },
    },
  };
};
