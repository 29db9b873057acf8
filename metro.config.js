const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { unusedParts } = require('./scripts/unused-parts.ts');

const config = getDefaultConfig(__dirname);
const showsGallery = process.env.HEARTHLANE_GALLERY === '1';

// Modules run when something first uses them, not when a file that names them loads. This decides
// how fast the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The app's configuration is written into its code, and the last one writes some of it: after a change, the
// code kept from before is old.
const writtenIntoCode = [
  'app.config.js',
  'src/shared/configuration/build.json',
  'scripts/graphql-texts.cjs',
].map((file) => readFileSync(path.join(__dirname, file)));
config.cacheVersion += createHash('md5').update(Buffer.concat(writtenIntoCode)).digest('hex');

// The stand-in servers and the journeys must never reach a bundle.
config.resolver.blockList = [
  ...[config.resolver.blockList].flat().filter(Boolean),
  new RegExp(
    `^${path.join(__dirname, '(sandbox|e2e|scripts|\\.cache|dist)').replaceAll('/', '\\/')}\\/`,
  ),
];

const libraryOf = (file) => /.*\/node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(file)?.[1];

const isUnused = (name, { originModulePath, dev }) =>
  !dev && unusedParts[libraryOf(originModulePath)]?.parts.includes(name.replace(/\.js$/, ''));

/** What libraries do slowly, again and again, or for nothing, by the folders that ask for it. */
const ownPieces = {
  '@gorhom/portal/src/components/portalHost ../../hooks/usePortal': 'quiet-portal-host.ts',
  'expo-router/build/link ../fork/getStateFromPath': 'routes/match-address.ts',
  'expo-router/build/global-state ../getRoutes': 'routes/route-tree.ts',
  'expo-router/build/react-navigation/core ../../global-state/routingQueueContext':
    'routes/routing-queue.ts',
};

function replacementOf(name, context) {
  const asking = path.dirname(context.originModulePath).split('/node_modules/').at(-1);
  const ownPiece = !context.dev && ownPieces[`${asking} ${name}`];
  if (ownPiece) return path.join(__dirname, 'src/start-up', ownPiece);
  if (
    name === 'react' &&
    !context.dev &&
    !/react-module|\/node_modules\/react\//.test(context.originModulePath)
  ) {
    return path.join(__dirname, 'src/start-up/react-module.js');
  }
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
