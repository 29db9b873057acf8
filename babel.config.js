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
  };
};
