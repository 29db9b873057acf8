import { readFileSync } from 'node:fs';

type Need = (id: number) => unknown;
type Run = (global: object, need: Need, _: never, __: never, module: { exports: unknown }) => void;
type Register = { __d: (run: Run, id: number, dependencies: number[]) => void; __r: Need };

/** What happens in either register, when modules need each other and one of them fails. */
function follow(file: string, takesUp: (register: Register, modules: Run[]) => object | void) {
  const events: unknown[] = [];
  const modules: Run[] = [
    (_, need, __, ___, module) => {
      Object.assign(module.exports as object, { early: 'early' });
      events.push('first runs', need(1));
    },
    (_, need, __, ___, module) => {
      events.push('second runs', { ...(need(0) as object) });
      module.exports = 'replaced';
    },
    () => {
      events.push('third fails');
      throw new Error('broken');
    },
    (_, need) => {
      try {
        need(2);
      } catch (error) {
        events.push(['expected', error]);
      }
    },
  ];
  const ErrorUtils = { reportFatalError: (error: unknown) => events.push(['fatal', error]) };
  const register = { ErrorUtils } as unknown as Register;
  const names = ['global', 'globalThis', '__DEV__', '__METRO_GLOBAL_PREFIX__'];
  // oxlint-disable-next-line no-implied-eval
  new Function(...names, readFileSync(file, 'utf8'))(register, register, false, '');
  takesUp(register, modules);
  for (const id of [0, 0, 1, 3, 2, 2]) events.push(register.__r(id));
  return events;
}

test('modules load in it as in the register that it stands for', () => {
  const own = follow(require.resolve('./module-register'), (register, modules) =>
    Object.assign(register, { __loadModule: (id: number) => register.__d(modules[id]!, id, []) }),
  );
  const bundlers = follow(
    require.resolve('metro-runtime/src/polyfills/require'),
    (register, modules) => modules.forEach((run, id) => register.__d(run, id, [])),
  );
  expect(own).toEqual(bundlers);
  expect(own).toContain('replaced');
});
