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

// Families of ready-made motions that no screen shows. Whoever wants one takes its name off this list.
const unusedMotions = /^\.\/(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Slide|Stretch|Zoom)$/;

function replacementOf(name, importer) {
  // A phone's build would take this package's older form, and with it a second copy of the client.
  if (name === 'urql') return 'urql/dist/urql.es.js';
  // The app words its forms' errors itself; this library would bring them in fifty languages.
  if (name === '../locales/index.js' && importer.includes('/node_modules/zod/')) {
    return '../locales/en.js';
  }
  if (showsGallery && /src\/start-up\/entry(\.ts)?$/.test(name)) return './gallery/entry';
  return name;
}
config.resolver.resolveRequest = (context, name, platform) => {
  const importer = context.originModulePath;
  if (unusedMotions.test(name) && importer.includes('/react-native-reanimated/')) {
    return { type: 'empty' };
  }
  return context.resolveRequest(context, replacementOf(name, importer), platform);
};

module.exports = config;
