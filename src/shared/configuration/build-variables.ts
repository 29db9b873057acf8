/**
 * What the scripts set for one run or build; all else stands in `build.json`. The bundler puts a variable's
 * value in only where the full name stands, so each one is listed here and looked up in this record.
 */
export const buildVariables = {
  EXPO_PUBLIC_API_BASE_URL: process.env.EXPO_PUBLIC_API_BASE_URL,
  EXPO_PUBLIC_APP_REVISION: process.env.EXPO_PUBLIC_APP_REVISION,
  EXPO_PUBLIC_COLLECTOR_URL: process.env.EXPO_PUBLIC_COLLECTOR_URL,
  EXPO_PUBLIC_LENDER_URL: process.env.EXPO_PUBLIC_LENDER_URL,
  EXPO_PUBLIC_STAND_IN_SERVERS: process.env.EXPO_PUBLIC_STAND_IN_SERVERS,
} satisfies Record<string, string | undefined>;

export type BuildVariable = keyof typeof buildVariables;
