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
        // The unit tests read what the phone's engine reads.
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
    overrides: [
      {
        // There, nothing leaves the one thread: the animations' own library does without, in half the time.
        exclude: /node_modules.react-native-reanimated/,
        env: { test: { plugins: ['react-native-worklets/plugin'] } },
      },
    ],
  };
};
