import { reportable } from '@/shared/platform/private-texts';

const bundleName = 'index.android.bundle';

type ErrorEvent = { message?: string; stacktrace?: string };

/**
 * Takes private texts out of every error, and names the script bundle in its frames, so that the service
 * finds its source map.
 */
export function errorEventMapper<Event extends ErrorEvent>(event: Event): Event {
  const { message, stacktrace } = event;
  return {
    ...event,
    ...(message !== undefined && { message: reportable(message) }),
    ...(typeof stacktrace === 'string' && {
      stacktrace: reportable(
        stacktrace.replace(/^([^(\n]*)\(.*:(\d+):(\d+)\)$/gm, `$1(${bundleName}:$2:$3)`),
      ),
    }),
  };
}
