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
    icon: './assets/icon.png',
    android: {
      package: 'com.hearthlane.resident',
      adaptiveIcon: {
        foregroundImage: './assets/adaptive-foreground.png',
        backgroundColor: '#007BC7',
      },
      // The picture picker asks for it to film; residents only send pictures.
      blockedPermissions: ['android.permission.RECORD_AUDIO'],
    },
    web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
    plugins: [
      ['expo-router', { root: showsGallery ? './gallery/app' : './src/app' }],
      'expo-secure-store',
      'expo-localization',
      'expo-web-browser',
      'expo-font',
      ['expo-splash-screen', { image: './assets/splash.png', backgroundColor: '#007BC7' }],
    ],
    // Both write their route types into one file: the app's are wanted.
    experiments: { typedRoutes: !showsGallery, reactCompiler: true },
  },
};
