type Handler<Arguments extends unknown[]> = ((...args: Arguments) => unknown) | null | undefined;

/** One handler that calls each of those that are there, in order, with the same arguments. */
export const composeEventHandlers =
  <Arguments extends unknown[]>(...handlers: Handler<Arguments>[]) =>
  (...args: Arguments): void => {
    for (const handler of handlers) handler?.(...args);
  };

export const swallowErrors =
  <Arguments extends unknown[]>(handler: Handler<Arguments>) =>
  (...args: Arguments): void => {
    try {
      handler?.(...args);
    } catch {
      // Callers use this where a failure of the handler must change nothing.
    }
  };
