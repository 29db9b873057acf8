/**
 * The build variables that this build defines. The bundler puts a variable's value in only where the
 * full name stands, so each one is listed here and looked up in this record.
 */
export const buildVariables = {
  EXPO_PUBLIC_API_BASE_URL: process.env.EXPO_PUBLIC_API_BASE_URL,
  EXPO_PUBLIC_APP_REVISION: process.env.EXPO_PUBLIC_APP_REVISION,
  EXPO_PUBLIC_COLLECTOR_URL: process.env.EXPO_PUBLIC_COLLECTOR_URL,
  EXPO_PUBLIC_STAFF_EMAIL_DOMAIN: process.env.EXPO_PUBLIC_STAFF_EMAIL_DOMAIN,
  EXPO_PUBLIC_STAND_IN_SERVERS: process.env.EXPO_PUBLIC_STAND_IN_SERVERS,
  EXPO_PUBLIC_PUSH_BUILD_SUFFIX: process.env.EXPO_PUBLIC_PUSH_BUILD_SUFFIX,
  EXPO_PUBLIC_MONITORING_APPLICATION_ID: process.env.EXPO_PUBLIC_MONITORING_APPLICATION_ID,
  EXPO_PUBLIC_MONITORING_CLIENT_TOKEN: process.env.EXPO_PUBLIC_MONITORING_CLIENT_TOKEN,
  EXPO_PUBLIC_DEVICE_PROFILING_ORGANISATION: process.env.EXPO_PUBLIC_DEVICE_PROFILING_ORGANISATION,
  EXPO_PUBLIC_DEVICE_PROFILING_HOST: process.env.EXPO_PUBLIC_DEVICE_PROFILING_HOST,
} satisfies Record<string, string | undefined>;

export type BuildVariable = keyof typeof buildVariables;
