import { configValueFor } from '@/shared/configuration/config-value-for';

/** What differs between kinds of build on the sign-in screen; read when the screen first shows. */
export const signInSettings = () => ({
  alwaysShowsBackendUrl:
    configValueFor({ test: 'false', dev: 'true', qa: 'true', prod: 'false' }) === 'true',
  isIconAccessible:
    configValueFor({ test: 'true', dev: 'false', qa: 'false', prod: 'false' }) === 'true',
  webSignInUrl: configValueFor({
    test: 'https://account.qa.hearthlane.example/resident/sign-in',
    dev: 'https://account.qa.hearthlane.example/resident/sign-in',
    qa: 'https://account.qa.hearthlane.example/resident/sign-in',
    prod: 'https://account.hearthlane.example/resident/sign-in',
  }),
});
