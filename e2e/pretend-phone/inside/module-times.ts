type Factory = (...details: unknown[]) => void;
type Define = (factory: Factory, id: number, ...rest: unknown[]) => void;

/** Milliseconds by the bundle's number of a module, without those of the modules that it loaded. */
export const moduleTimes: Record<number, number> = {};

/** For each module that is loading now, what those that it loaded took. */
const inner: number[] = [];
let define: Define;

const timed =
  (factory: Factory, id: number): Factory =>
  (...details) => {
    const start = Date.now();
    inner.push(0);
    try {
      factory(...details);
    } finally {
      const all = Date.now() - start;
      moduleTimes[id] = all - inner.pop()!;
      if (inner.length > 0) inner[inner.length - 1]! += all;
    }
  };

// Stands between the bundle and its own register.
Object.defineProperty(globalThis, '__d', {
  get:
    (): Define =>
    (factory, id, ...rest) =>
      define(timed(factory, id), id, ...rest),
  set(own: Define) {
    define = own;
  },
});
