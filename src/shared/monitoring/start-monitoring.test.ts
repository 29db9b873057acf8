import { DdLogs, DdRum, DdSdkReactNative } from '@datadog/mobile-react-native';
import { Datadog, startMonitoring, startMonitoringLater } from './datadog';

// Without the phone's own part the library doesn't load.
jest.mock('@datadog/mobile-react-native', () => ({
  CoreConfiguration: jest.fn(),
  DdLogs: { info: jest.fn() },
  DdRum: { addError: jest.fn(), startView: jest.fn() },
  DdSdkReactNative: { initialize: jest.fn() },
  PropagatorType: {},
  ErrorSource: {},
  TrackingConsent: {},
}));

type ErrorHandler = (error: unknown, isFatal?: boolean) => void;
let handleError: ErrorHandler = jest.fn();
const atEnd = handleError;
Object.assign(globalThis, {
  ErrorUtils: {
    getGlobalHandler: () => handleError,
    setGlobalHandler: (handler: ErrorHandler) => (handleError = handler),
  },
});

test('what is reported before monitoring has started reaches it in order, an uncaught error at once', async () => {
  jest.useFakeTimers();
  const heard: string[] = [];
  const hear = (name: string) => async () => void heard.push(name);
  jest.spyOn(DdSdkReactNative, 'initialize').mockImplementation(hear('start'));
  jest.spyOn(DdLogs, 'info').mockImplementation(hear('log'));
  jest.spyOn(DdRum, 'startView').mockImplementation(hear('view'));
  jest.spyOn(DdRum, 'addError').mockImplementation(hear('error'));

  const initialize = jest.fn(() =>
    Datadog.init({} as never, { rumNative: { firstPartyHosts: [] } } as never),
  );
  startMonitoringLater(initialize);
  Datadog.logInfo('Early');
  Datadog.startView('sign-in', '/sign-in');
  expect(heard).toEqual([]);

  handleError(new Error('Nobody catches this'), true);
  expect(heard).toEqual(['start', 'log', 'view', 'error']);
  // The app ends with it, but not before the report is on its way.
  expect(atEnd).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1_000);
  expect(atEnd).toHaveBeenCalledTimes(1);

  Datadog.logInfo('Later');
  startMonitoring();
  expect(heard.slice(4)).toEqual(['log']);
  expect(initialize).toHaveBeenCalledTimes(1);
});
