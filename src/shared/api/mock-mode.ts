import { DevOnlyError } from '@/shared/errors/errors';

// A mock in place of the API is a matter of development. The stand-in servers do its work here.

export const getMockModeState = () => ({ enabled: false, scenario: 'default' });
export const setMockModeState = (): void => {};
export const clearMockModeState = (): void => {};

/** What a mock would answer, by the name of the case. */
export const scenarios: Record<string, object> = {};
export const defaultScenario = {};

const devOnly = (name: string) => (): never => {
  throw new DevOnlyError(`${name} not available outside of development environment`);
};

export const generateRuntimeMockClient = devOnly('generateRuntimeMockClient');
export const createAppMockStore = devOnly('createAppMockStore');
export const seedStore = devOnly('SeedStore');
