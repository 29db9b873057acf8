import build from './build.json';
import { configValueFor } from './config-value-for';

const PROD_BASE_URL = 'https://resident.hearthlane.example';

/** What is fixed when the app is built. */
export const Constants = {
  /** Four whole numbers joined by dots; over-the-air updates compare the third and the fourth. */
  VERSION_NUMBER: build.versionNumber,
  BUILD_NUMBER: build.buildNumber,
  APP_REVISION: configValueFor({
    env: 'EXPO_PUBLIC_APP_REVISION',
    prod: 'UNKNOWN_CLIENT_REVISION',
  }),
  PROD_BASE_URL,
  defaultBaseUrl: configValueFor({ env: 'EXPO_PUBLIC_API_BASE_URL', prod: PROD_BASE_URL }),
  /** An over-the-air update with a greater index is installed before anything else can be used. */
  FORCE_UPDATE_INDEX: build.forceUpdateIndex,
  /** With its at sign. Staff see more of what identifies a session. */
  STAFF_EMAIL_DOMAIN: configValueFor({
    env: 'EXPO_PUBLIC_STAFF_EMAIL_DOMAIN',
    prod: '@hearthlane.example',
  }),
  /** Eight letters or digits. */
  TMX_ORG_ID: configValueFor({
    env: 'EXPO_PUBLIC_DEVICE_PROFILING_ORGANISATION',
    prod: 'hearthln',
  }),
  /** A host right below the platform's web domain. */
  TMX_FP_SERVER: configValueFor({
    env: 'EXPO_PUBLIC_DEVICE_PROFILING_HOST',
    prod: 'profiling.hearthlane.example',
  }),
  /** Where the app's public pictures and animations lie. */
  CONTENT_URL: configValueFor({
    env: 'EXPO_PUBLIC_CONTENT_URL',
    prod: 'https://content.hearthlane.example',
  }),
  /** The service desk of the insurance carrier, as residents read it. */
  INSURANCE_SERVICE_PHONE: configValueFor({
    env: 'EXPO_PUBLIC_INSURANCE_SERVICE_PHONE',
    prod: '(800) 555-0134',
  }),
  INSURANCE_SERVICE_EMAIL: configValueFor({
    env: 'EXPO_PUBLIC_INSURANCE_SERVICE_EMAIL',
    prod: 'service@doz.example',
  }),
  /** Its hosts draw the fields for a card, in frames inside the insurance carrier's form. */
  CARD_PROCESSOR_DOMAIN: configValueFor({
    env: 'EXPO_PUBLIC_CARD_PROCESSOR_DOMAIN',
    prod: 'card-processor.example',
  }),
  /** The terms of the service that sets up utilities, with the partners who get a resident's details. */
  CONCIERGE_TERMS_URL: configValueFor({
    env: 'EXPO_PUBLIC_CONCIERGE_TERMS_URL',
    prod: `${PROD_BASE_URL}/terms#resident-concierge-services`,
  }),
  /** Only the text "true" opens the developer screens. */
  enableDevTools: configValueFor({ test: 'true', dev: 'true', qa: 'true', prod: 'false' }),
};
