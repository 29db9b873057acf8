module.exports = {
  expo: { name: 'Empty app', slug: 'empty', scheme: 'empty', plugins: ['expo-router'] },
};
