/*
 * Counts how often two registered cleanups run through sign-outs, retries and a change of
 * resident. Both stay registered throughout: one is made to reject, the other shows that the rest
 * still goes. The owner kept on the phone carries over from one test to the next.
 */
import { Datadog } from '@/shared/monitoring/datadog';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { clearPhone, finishClearing, onSignOut, takeOverPhone } from './clear-phone';

let mockReconnect: () => void;
jest.mock('@/shared/platform/connection', () => ({
  onReconnect: (listener: () => void) => {
    // Keeps the latest listener, and unsubscribing does nothing, so a test can call one that has
    // already been stopped.
    mockReconnect = listener;
    return () => {};
  },
}));

const clearing = jest.fn();
const failing = jest.fn();
onSignOut(failing);
onSignOut(clearing);

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(Datadog, 'logWarn').mockReturnValue();
});
/**
 * A retry after reconnecting hands back no promise, so this lets its pending steps run first.
 */
const settle = () => new Promise(setImmediate);

test('what fails keeps nothing else from going, and is tried again until somebody signs in', async () => {
  failing.mockRejectedValueOnce(new Error('No network'));
  await clearPhone();
  expect(clearing).toHaveBeenCalledTimes(1);

  // Again without a network, and then with one.
  failing.mockRejectedValueOnce(new Error('No network'));
  mockReconnect();
  await settle();
  mockReconnect();
  await settle();
  expect(failing).toHaveBeenCalledTimes(3);
  // The second retry succeeded and removed the note of an unfinished sign-out, so nothing runs
  // here.
  await finishClearing();
  expect(failing).toHaveBeenCalledTimes(3);

  failing.mockRejectedValueOnce(new Error('No network'));
  await clearPhone();
  // Nobody knows whose it is, so it goes before she finds it.
  await takeOverPhone('ana');
  // The fourth run failed at the sign-out; the fifth came with the sign-in, as the note was there
  // and no owner was known.
  expect(failing).toHaveBeenCalledTimes(5);
  // The listener of the failed sign-out still fires, but the sign-in has removed the note, so the
  // new resident loses nothing.
  mockReconnect();
  await settle();
  expect(failing).toHaveBeenCalledTimes(5);
});

test('what waits for its owner goes with the next resident only', async () => {
  await takeOverPhone('ana');
  ResidentStorer.setItem('draft', 'The tap drips');
  await clearPhone();
  await takeOverPhone('ana');
  expect(ResidentStorer.getItem('draft')).toBe('The tap drips');
  // Drops the run of the sign-out above, so that the one counted below is due to "ben".
  clearing.mockClear();
  await takeOverPhone('ben');
  expect(ResidentStorer.getItem('draft')).toBeUndefined();
  expect(clearing).toHaveBeenCalledTimes(1);
});
