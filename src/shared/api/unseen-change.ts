const listeners = new Set<() => void>();

/** Has every screen ask the server again, after a change there of which no answer has told the cache. */
export const tellUnseenChange = () => listeners.forEach((listener) => listener());

/** Returns the way to stop that. */
export function onUnseenChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
