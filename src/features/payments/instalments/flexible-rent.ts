import build from '@/shared/configuration/build.json';
import { configValueFor } from '@/shared/configuration/config-value-for';
import { joinUrl } from '@/shared/configuration/join-url';

const { lender, lenderSignIn, aboutLender } = build.addresses;

/** A path in place of an address stands for pages of the API's own server, as the stand-in servers have them. */
const baseUrls = {
  production: configValueFor({ env: 'EXPO_PUBLIC_LENDER_URL', prod: lender }),
  'partner-sandbox': lender.replace('//', '//partner-sandbox.'),
  staging: lender.replace('//', '//staging.'),
  'internal-sandbox': lender.replace('//', '//internal-sandbox.'),
};

const isKnown = (environment: string): environment is keyof typeof baseUrls =>
  Object.hasOwn(baseUrls, environment);

/** Where the lender has its two pages for the app. */
export class FlexibleRent {
  readonly applicationUrl: string;
  readonly statusCardUrl: string;

  constructor({ environment = 'partner-sandbox' }: { environment?: string } = {}) {
    if (!isKnown(environment)) throw new Error(`Unknown environment ${environment}`);
    if (environment !== 'production') {
      console.log(`*** INITIALIZING FLEXIBLE RENT (${environment}) ***`);
    }
    const baseUrl = baseUrls[environment];
    this.applicationUrl = joinUrl(baseUrl, '/application');
    this.statusCardUrl = joinUrl(baseUrl, '/status');
  }
}

/** The lender of this build. */
export const flexibleRent = () =>
  new FlexibleRent({
    environment: configValueFor({
      test: 'partner-sandbox',
      dev: 'partner-sandbox',
      qa: 'partner-sandbox',
      prod: 'production',
    }),
  });

/** Where residents sign in to their account with the lender. */
export const BESTEGG_LOGIN_URL = lenderSignIn.replace(lender, baseUrls.production);

/** What the lender tells everybody about rent in instalments. */
export const aboutFlexibleRentUrl = aboutLender.replace(lender, baseUrls.production);
