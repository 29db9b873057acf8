const bundleName = 'index.android.bundle';

/** Names the script bundle in every frame, so that the service finds its source map. */
export function errorEventMapper<Event extends { stacktrace?: string }>(event: Event): Event {
  if (typeof event.stacktrace !== 'string') return event;
  const stacktrace = event.stacktrace.replace(
    /^([^(\n]*)\(.*:(\d+):(\d+)\)$/gm,
    `$1(${bundleName}:$2:$3)`,
  );
  return { ...event, stacktrace };
}
