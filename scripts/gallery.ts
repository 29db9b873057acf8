import { startDevServer } from './dev-server.ts';

const address = await startDevServer(8082, {
  HEARTHLANE_GALLERY: '1',
  // The compiler's settings are the app's: the gallery must not adapt them to itself.
  EXPO_NO_TYPESCRIPT_SETUP: '1',
});

console.log(`
  The gallery of components is running:  ${address}

  Ctrl+C stops it.
`);
