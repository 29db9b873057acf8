const showsGallery = process.env.HEARTHLANE_GALLERY === '1';

module.exports = {
  expo: {
    name: showsGallery ? 'Hearthlane gallery' : 'Hearthlane',
    slug: 'hearthlane',
    scheme: 'hearthlane',
    version: '1.0.0',
    platforms: ['android', 'web'],
    orientation: 'portrait',
    userInterfaceStyle: 'automatic',
    android: { package: 'com.hearthlane.resident' },
    web: { bundler: 'metro', output: 'single' },
    plugins: [
      ['expo-router', { root: showsGallery ? './gallery/app' : './src/app' }],
      'expo-secure-store',
      'expo-localization',
      'expo-web-browser',
      'expo-font',
    ],
    // Both write their route types into one file: the app's are wanted.
    experiments: { typedRoutes: !showsGallery, reactCompiler: true },
  },
};
