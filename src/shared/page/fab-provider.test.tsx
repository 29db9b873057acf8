import { act, render, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { Text } from 'react-native';
import { DeviceStorer } from '@/shared/storage/device-storer';
import { FabContext, FabProvider } from './fab-provider';

const NOW = 1_750_000_000_000;
const HOUR = 3_600_000;

const ButtonLabel = () => <Text>{useContext(FabContext) ? 'icon only' : 'labelled'}</Text>;

const openApp = () =>
  render(
    <FabProvider>
      <ButtonLabel />
    </FabProvider>,
  );

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  DeviceStorer.removeItem('hideFabLabel');
  DeviceStorer.removeItem('hideFabLabelTimeStamp');
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['never hidden', undefined, undefined, true],
  ['hidden 47 hours ago', 'true', NOW - 47 * HOUR, false],
  ['hidden 48 hours ago', 'true', NOW - 48 * HOUR, true],
  ['a stamp that is no number', 'true', 'yesterday', false],
  ['a stamp without its flag', '', NOW - HOUR, true],
])('the label shows for 5 s, once in two days: %s', async (_name, hidden, stamp, isShown) => {
  if (hidden !== undefined) DeviceStorer.setItem('hideFabLabel', hidden);
  if (stamp !== undefined) DeviceStorer.setItem('hideFabLabelTimeStamp', String(stamp));

  await openApp();
  expect(screen.queryByText('labelled') !== null).toBe(isShown);
  await act(async () => jest.advanceTimersByTime(5000));
  screen.getByText('icon only');

  expect(DeviceStorer.getItem('hideFabLabel')).toBe('true');
  expect(DeviceStorer.getItem('hideFabLabelTimeStamp')).toBe(
    isShown ? String(NOW + 5000) : String(stamp),
  );
});

test('a store that fails costs the resident nothing but seeing the label again', async () => {
  const fail = () => {
    throw new Error('disk full');
  };
  for (const operation of ['getItem', 'setItem', 'removeItem'] as const) {
    jest.spyOn(DeviceStorer, operation).mockImplementation(fail);
  }
  await openApp();
  screen.getByText('labelled');
  await act(async () => jest.advanceTimersByTime(5000));
  expect(screen.getByText('icon only')).toBeTruthy();
});
