/*
 * Holds the start of monitoring open and lets a fatal error happen meanwhile: it must be reported
 * at once, and the handler that ends the app gets it only afterwards.
 */
import { DdRum, DdSdkReactNative } from '@datadog/mobile-react-native';
import { Datadog } from './datadog';

type ErrorHandler = (error: unknown, isFatal?: boolean) => void;
let handleError: ErrorHandler = jest.fn();
const atEnd = handleError;
Object.assign(globalThis, {
  ErrorUtils: {
    getGlobalHandler: () => handleError,
    // Datadog.init puts its own handler here, so handleError then means that one, while atEnd
    // still names the first.
    setGlobalHandler: (handler: ErrorHandler) => (handleError = handler),
  },
});

test('an error that ends the app before monitoring is ready is reported first', async () => {
  jest.useFakeTimers();
  let start = () => {};
  const started = new Promise<void>((resolve) => (start = resolve));
  jest.mocked(DdSdkReactNative.initialize).mockReturnValue(started);
  Datadog.init({} as never, { rumNative: { firstPartyHosts: [] } } as never);

  handleError(new Error('Nobody catches this'), true);
  expect(DdRum.addError).toHaveBeenCalledTimes(1);
  expect(atEnd).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1_000);
  expect(atEnd).toHaveBeenCalledTimes(1);

  // From then on the service does so itself.
  start();
  await jest.advanceTimersByTimeAsync(0);
  // No timer is advanced this time: the error goes straight on to atEnd.
  handleError(new Error('Nor this'), true);
  expect(DdRum.addError).toHaveBeenCalledTimes(1);
  expect(atEnd).toHaveBeenCalledTimes(2);
});
