import { tellHost } from './host.ts';

type Timer = { run: () => void; every?: number };
const timers = new Map<number, Timer>();
let lastId = 0;

function start(run: () => void, delay: number, every?: number) {
  timers.set(++lastId, { run, every });
  tellHost({ timer: lastId, delay });
  return lastId;
}
const stop = (id: number) => void timers.delete(id);

export function ring(id: number) {
  const timer = timers.get(id);
  if (!timer) return;
  if (timer.every === undefined) stop(id);
  else tellHost({ timer: id, delay: timer.every });
  timer.run();
}

type Run = (...details: unknown[]) => void;
export const clock = {
  setTimeout: (run: Run, delay = 0, ...details: unknown[]) => start(() => run(...details), delay),
  setInterval: (run: Run, delay = 0, ...details: unknown[]) =>
    start(() => run(...details), delay, delay),
  requestAnimationFrame: (run: Run) => start(() => run(Date.now()), 16),
  clearTimeout: stop,
  clearInterval: stop,
  cancelAnimationFrame: stop,
};
