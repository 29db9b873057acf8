import { Constants } from '@/shared/configuration/constants';
import { describeContext, describeError } from '@/shared/platform/monitoring-service';
import { Datadog } from './datadog';
import { computeDatadogEnvOverride } from './datadog-env';
import { errorEventMapper } from './error-event-mapper';
import { createTimings } from './timings';

test.each([
  [`${Constants.PROD_BASE_URL}:8443/any/path`, 'production'],
  ['https://resident.qa.hearthlane.example', 'qa'],
  ['http://localhost:4000', 'development'],
  ['not a URL', 'production'],
])('the API at %s is the environment %s', (baseUrl, env) => {
  const addError = jest.spyOn(Datadog, 'addError').mockReturnValue();
  expect(computeDatadogEnvOverride(baseUrl)).toBe(env);
  expect(addError).toHaveBeenCalledTimes(baseUrl === 'not a URL' ? 1 : 0);
});

test('stack frames name the bundle and keep their line and column', () => {
  const stacktrace = [
    'Error: late (again)',
    '  at pay (http://10.0.2.2:8081/index.bundle?dev=true:12:34)',
    '  at anonymous',
  ];
  expect(errorEventMapper({ stacktrace: stacktrace.join('\n') }).stacktrace?.split('\n')).toEqual([
    'Error: late (again)',
    '  at pay (index.android.bundle:12:34)',
    '  at anonymous',
  ]);
  expect(errorEventMapper({})).toEqual({});
});

test('timings count whole nanoseconds from the start of the request', () => {
  expect(createTimings(10, 12.5, 20)).toEqual({
    firstByte: { startTime: 0, duration: 2_500_000 },
    download: { startTime: 2_500_000, duration: 7_500_000 },
    fetch: { startTime: 0, duration: 10_000_000 },
  });
});

test('whatever is reported arrives as plain fields', () => {
  const event: Record<string, unknown> = { status: 500 };
  event.target = { event };
  expect(describeContext({ event, error: new TypeError('late'), id: 7n })).toEqual({
    event: { status: 500, target: { event: '[seen before]' } },
    error: { name: 'TypeError', message: 'late', stack: expect.any(String) },
    id: '7',
  });
  expect(describeError('late')).toEqual({ name: 'string', message: 'late' });
  expect(describeError({ message: 'late' })).toEqual({ name: 'object', message: 'late' });
  expect(describeError(undefined)).toEqual({ name: 'undefined', message: 'undefined' });
});
