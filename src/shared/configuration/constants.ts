import build from './build.json';
import { configValueFor } from './config-value-for';

const { addresses } = build;

/** What is fixed when the app is built. */
export const Constants = {
  /** Four whole numbers joined by dots; over-the-air updates compare the third and the fourth. */
  VERSION_NUMBER: build.versionNumber,
  BUILD_NUMBER: build.buildNumber,
  APP_REVISION: configValueFor({
    env: 'EXPO_PUBLIC_APP_REVISION',
    prod: 'UNKNOWN_CLIENT_REVISION',
  }),
  PROD_BASE_URL: addresses.api,
  defaultBaseUrl: configValueFor({ env: 'EXPO_PUBLIC_API_BASE_URL', prod: addresses.api }),
  /** An over-the-air update with a greater index is installed before anything else can be used. */
  FORCE_UPDATE_INDEX: build.forceUpdateIndex,
  /** With its at sign. Staff see more of what identifies a session. */
  STAFF_EMAIL_DOMAIN: addresses.staffEmailDomain,
  /** Eight letters or digits. */
  TMX_ORG_ID: build.deviceProfilingOrganisation,
  /** A host right below the platform's web domain. */
  TMX_FP_SERVER: addresses.deviceProfilingHost,
  /** Where the app's public pictures and animations lie. */
  CONTENT_URL: addresses.publicContent,
  /** The service desk of the insurance carrier, as residents read it. */
  INSURANCE_SERVICE_PHONE: build.insuranceServicePhone,
  INSURANCE_SERVICE_EMAIL: addresses.insuranceServiceEmail,
  /** Its hosts draw the fields for a card, in frames inside the insurance carrier's form. */
  CARD_PROCESSOR_DOMAIN: addresses.cardProcessorDomain,
  /** The terms of the service that sets up utilities, with the partners who get a resident's details. */
  CONCIERGE_TERMS_URL: addresses.conciergeTerms,
  /** Only the text "true" opens the developer screens. */
  enableDevTools: configValueFor({ test: 'true', dev: 'true', qa: 'true', prod: 'false' }),
};
