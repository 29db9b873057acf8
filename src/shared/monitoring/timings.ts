const nanoseconds = (milliseconds: number) => Math.round(milliseconds * 1_000_000);

/** A request's phases as the monitoring service takes them; all arguments in milliseconds. */
export const createTimings = (start: number, firstByte: number, end: number) => ({
  firstByte: { startTime: 0, duration: nanoseconds(firstByte - start) },
  download: { startTime: nanoseconds(firstByte - start), duration: nanoseconds(end - firstByte) },
  fetch: { startTime: 0, duration: nanoseconds(end - start) },
});
