const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const showsGallery = process.env.HEARTHLANE_GALLERY === '1';

// Modules run when something first uses them, not when a file that names them loads. This decides
// how fast the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The stand-in servers and the journeys must never reach a bundle.
config.resolver.blockList = [
  ...[config.resolver.blockList].flat().filter(Boolean),
  new RegExp(
    `^${path.join(__dirname, '(sandbox|e2e|scripts|\\.cache|dist)').replaceAll('/', '\\/')}\\/`,
  ),
];

/**
 * What libraries bring along and nothing here uses, by the names under which they import it: half a
 * megabyte. The app has them while it is worked on; once it is built, whoever uses one is told so by
 * an error, and takes it off this list.
 */
const unusedParts = {
  '@datadog/mobile-react-native': '@datadog/flagging-core',
  'expo-auth-session': './AuthRequestHooks ./AuthSession ./Discovery',
  'expo-file-system': './legacyWarnings',
  'expo-notifications':
    './DevicePushTokenAutoRegistration.fx ./getExpoPushTokenAsync ./topicSubscription',
  'react-i18next': './IcuTrans ./IcuTransWithoutContext ./useSSR ./withSSR',
  'react-native-gesture-handler':
    './components ./components/GestureButtons ./components/GestureComponents ' +
    './components/Pressable ./components/touchables ./handlers/createNativeWrapper',
  'react-native-keyboard-controller': './KeyboardEffects ./KeyboardToolbar ./compat ./views',
  'react-native-reanimated':
    './Bounce ./Flip ./Lightspeed ./Pinwheel ./Roll ./Rotate ./Stretch ./Zoom ' +
    'react-native-reanimated/scripts/validate-worklets-version',
  'react-native-unistyles': './server',
  uuid: './v1 ./v1ToV6 ./v3 ./v5 ./v6 ./v6ToV1 ./v7',
  zod:
    './compile ./deep-partial ./from-json-schema ./in-out ./json-schema-generator ' +
    './json-schema-processors ./to-json-schema ' +
    '../core/json-schema-processors ../core/to-json-schema',
};
const libraryOf = (file) => /.*\/node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(file)?.[1];

const isUnused = (name, { originModulePath, dev }) =>
  !dev && unusedParts[libraryOf(originModulePath)]?.split(' ').includes(name.replace(/\.js$/, ''));

function replacementOf(name, context) {
  if (isUnused(name, context)) return path.join(__dirname, 'src/start-up/unused-part.js');
  // A phone's build would take this package's older form, and with it a second copy of the client.
  if (name === 'urql') return 'urql/dist/urql.es.js';
  // The app words its forms' errors itself; this library would bring them in fifty languages.
  if (name === '../locales/index.js' && libraryOf(context.originModulePath) === 'zod') {
    return '../locales/en.js';
  }
  if (showsGallery && /src\/start-up\/entry(\.ts)?$/.test(name)) return './gallery/entry';
  return name;
}

config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    // Its components come from its source. So must what they stand on, or a phone has that twice.
    name === 'react-native-unistyles' ? { ...context, isESMImport: false } : context,
    replacementOf(name, context),
    platform,
  );

module.exports = config;
