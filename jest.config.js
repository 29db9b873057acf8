const shipAsModules = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@react-native-vector-icons',
  '@legendapp',
  '@gorhom',
  '@urql',
  'urql',
  'standard-navigation',
  'wonka',
  '@noble',
  'micro-rsa-dsa-dh',
  'gql.tada',
  '@0no-co',
  'i18next',
  'marked',
  'mime',
  'react-i18next',
  'test-renderer',
];

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo/android',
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
  // On a busy machine a process takes its time to end, with all that it has read.
  workerGracefulExitTimeout: 10_000,
  // A busy machine takes many times as long.
  testTimeout: 30_000,
};
