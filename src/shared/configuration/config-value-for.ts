import { buildVariables, type BuildVariable } from './build-variables';

type ConfigLookup = {
  /** A build variable that overrides the value; an empty text counts as defined. */
  env?: BuildVariable;
  prod?: string;
  /** Named for other kinds of build; every build reads `env` and `prod` only. */
  dev?: string;
  qa?: string;
  test?: string;
};

export function configValueFor({ env, prod }: ConfigLookup): string {
  const value = (env && buildVariables[env]) ?? prod;
  if (value === undefined) throw new Error(`Config value not set: ${env}`);
  return value;
}
