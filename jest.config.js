const shipAsModules = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@react-native-vector-icons',
  '@shopify',
  '@legendapp',
  '@gorhom',
  '@marceloterreiro',
  '@urql',
  'urql',
  'standard-navigation',
  'wonka',
  '@noble',
  'gql.tada',
  '@0no-co',
  '@formatjs',
  'dinero.js',
  'i18next',
  'react-i18next',
  'test-renderer',
];

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  resolver: 'react-native-reanimated/jest/resolver',
  setupFiles: [
    'react-native-gesture-handler/jestSetup',
    'react-native-unistyles/mocks',
    '<rootDir>/scripts/jest-setup.ts',
  ],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/android/', '/.cache/'],
  transformIgnorePatterns: [`node_modules/(?!(${shipAsModules.join('|')}))`],
  cacheDirectory: '<rootDir>/.cache/jest',
};
