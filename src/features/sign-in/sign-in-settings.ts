import build from '@/shared/configuration/build.json';
import { configValueFor } from '@/shared/configuration/config-value-for';

/** What differs between kinds of build on the sign-in screen; read when the screen first shows. */
export const signInSettings = () => ({
  alwaysShowsBackendUrl:
    configValueFor({ test: 'false', dev: 'true', qa: 'true', prod: 'false' }) === 'true',
  isIconAccessible:
    configValueFor({ test: 'true', dev: 'false', qa: 'false', prod: 'false' }) === 'true',
  webSignInUrl: build.addresses.webSignIn,
});
