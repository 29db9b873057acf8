import { globSync } from 'node:fs';
import path from 'node:path';
import { act, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import type { ComponentType } from 'react';
import { RootLayoutNav } from '@/features/shell/root-layout';
import { Constants } from '@/shared/configuration/constants';
import { DevOnlyError } from '@/shared/errors/errors';
import { initializeLocalization } from '@/shared/localization/i18n';
import { Datadog } from '@/shared/monitoring/datadog';
import { AuthContext } from '@/shared/session/auth-context';
import { texts } from '@/start-up/texts';

// The phone's parts of what the shell starts.
jest.mock('@snowplow/react-native-tracker', () => ({}));
jest.mock('expo-notifications', () => ({}));
jest.mock('@/shared/platform/connection');

const folder = path.join(__dirname, '../../app');
const files = globSync('dev/**/*.tsx', { cwd: folder }).map((file) => file.replace('.tsx', ''));
const read = (file: string): { default: ComponentType } => require(path.join(folder, file));
const routes = Object.fromEntries(files.map((file) => [file, read(file)]));
const open = async (initialUrl: string) => {
  const Root = () => (
    <AuthContext.Provider>
      <RootLayoutNav />
    </AuthContext.Provider>
  );
  const home = { 'sign-in': () => null, '+not-found': () => null };
  await renderRouter({ _layout: Root, ...home, ...routes }, { initialUrl });
  await act(async () => {});
};

beforeAll(() => initializeLocalization(texts));
beforeEach(() => {
  jest.spyOn(console, 'error').mockReturnValue();
  // Most of the app's routes are missing here.
  jest.spyOn(console, 'warn').mockReturnValue();
});

test.each([
  '/dev',
  '/dev/responsive-tabs/page-with-list',
  '/dev/errors/errors-with-router-boundary',
])('Opened by the switch, %s ends on the error page', async (address) => {
  jest.replaceProperty(Constants, 'enableDevTools', 'true');
  const addError = jest.spyOn(Datadog, 'addError').mockReturnValue();
  await open(address);
  screen.getByText('Something went wrong');
  expect(addError).toHaveBeenCalledWith(expect.any(DevOnlyError), expect.anything());
});

test('None of them draws anything', () => {
  for (const { default: Screen } of Object.values(routes)) {
    expect(Screen as () => void).toThrow(DevOnlyError);
  }
});

test.each(['false', 'True', true])('%j keeps them closed', async (value) => {
  jest.replaceProperty(Constants, 'enableDevTools', value as string);
  const addError = jest.spyOn(Datadog, 'addError').mockReturnValue();
  addError.mockClear();
  await open('/dev/mock-client');
  expect(screen.queryByText('Something went wrong')).toBeNull();
  expect(addError).not.toHaveBeenCalled();
});
