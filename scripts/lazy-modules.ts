import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { MetroConfig } from 'expo/metro-config';

type Serialize = NonNullable<MetroConfig['serializer']['customSerializer']>;
type Module = Parameters<Serialize>[1][number];

/** The bundler's own, or the one that its framework puts in its place. */
const isRegister = /\/(polyfills|metro-require)\/require\.js$/;

const register = readFileSync(
  path.join(import.meta.dirname, '../src/start-up/module-register.js'),
  'utf8',
);

const withData = (module: Module, change: (code: string) => object): Module => ({
  ...module,
  output: module.output.map((output) => {
    const data = output.data as { code: string };
    return { ...output, data: { ...data, ...change(data.code) } };
  }),
});

/**
 * Writes a phone's modules into one function, `__loadModule`, that runs the one it is asked for. Otherwise
 * the start would create a function and an entry for each of them, and most are of no use then.
 */
export const loadLazily =
  (serialize: Serialize): Serialize =>
  (entry, scripts, graph, options) => {
    const { dev, platform } = graph.transformOptions;
    if (dev || platform !== 'android') return serialize(entry, scripts, graph, options);

    const idOf = (file: string) => options.createModuleId(file);
    const files = [...graph.dependencies.keys()];
    const ids = files.map(idOf);
    const [first, last] = [Math.min(...ids), Math.max(...ids)];

    /** Its line breaks and columns stay where they are, and with them what the source map says. */
    const write = (module: Module) =>
      withData(module, (code) => {
        const id = idOf(module.path);
        const needed = [...module.dependencies.values()].map((dependency) =>
          'absolutePath' in dependency ? idOf(dependency.absolutePath) : null,
        );
        const direct = code.replace(/_dependencyMap\[(\d+)\]/g, (place, index) =>
          String(needed[index]).padEnd(place.length),
        );
        const start = id === first ? 'function __loadModule(id) { switch (id) { ' : '';
        return { code: `${start}case ${id}:${direct}break;${id === last ? '}}' : ''}` };
      });

    return serialize(
      entry,
      scripts.map((script) =>
        isRegister.test(script.path)
          ? withData(script, () => ({
              code: register,
              lineCount: register.split('\n').length,
              map: [],
            }))
          : script,
      ),
      {
        ...graph,
        dependencies: new Map(
          [...graph.dependencies].map(([file, module]) => [file, write(module)]),
        ),
      },
      options,
    );
  };
