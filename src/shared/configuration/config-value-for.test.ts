import { buildVariables } from './build-variables';
import { configValueFor } from './config-value-for';

const variable = 'EXPO_PUBLIC_COLLECTOR_URL';
const variables: Record<string, string | undefined> = buildVariables;
const original = variables[variable];
afterEach(() => (variables[variable] = original));

test('a build variable overrides the production value, also when it is empty', () => {
  variables[variable] = undefined;
  expect(configValueFor({ env: variable, prod: 'prod', dev: 'dev', test: 'test' })).toBe('prod');
  expect(() => configValueFor({ env: variable })).toThrow(`Config value not set: ${variable}`);
  variables[variable] = '';
  expect(configValueFor({ env: variable, prod: 'prod' })).toBe('');
});
