import { describeContext, describeError } from '@/shared/platform/monitoring-service';
import { createTimings } from './timings';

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
