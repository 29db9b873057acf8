import { readFileSync } from 'node:fs';
import { createRequire, SourceMap } from 'node:module';
import path from 'node:path';

const require = createRequire(import.meta.url);
const { transformSync } = require('@babel/core');

/** A program of the phone's engine: the newest that runs on a developer's machine. */
export const enginePath = (program: 'hermes' | 'hermesc') =>
  path.join(
    path.dirname(require.resolve('hermes-engine-cli/package.json')),
    process.platform === 'darwin' ? 'osx-bin' : 'linux64-bin',
    program,
  );

/** Lines stay where they are, so that an error still leads to its source. */
const translate = (code: string, plugins: string[] = []): string =>
  transformSync(code, {
    babelrc: false,
    configFile: false,
    presets: [require('babel-preset-expo/build/configs/hermes-v0')],
    plugins,
    compact: false,
    retainLines: true,
  }).code;

/** What the engine can't read: classes, async functions, and names in regular expressions. */
const isNewer = /\b(class|async)\b|\(\?<\w/;

export type AppScripts = { code: string; moduleCount: number; sourceMap: string };

/** The app's scripts in the words of this engine, which knows fewer than the phone's. */
export function readAppScripts(file: string): AppScripts {
  const modules = readFileSync(file, 'utf8').split(/^(?=__d\()/m);
  const code = modules
    .map((module) =>
      isNewer.test(module)
        ? // What translation adds to a module stays the module's own.
          module.replace(/__d\([^]*^\}.*\);/m, (own) => `(() => {${translate(own)}})();`)
        : module,
    )
    .join('');
  return {
    code: `${code}\n//# sourceURL=app.js`,
    moduleCount: modules.length - 1,
    sourceMap: `${file}.map`,
  };
}

/** The phone around the app, as one script. */
export function readPhoneScripts(entry: string): string {
  const modules = new Map<string, string>();
  const add = (name: string) => {
    if (modules.has(name)) return;
    modules.set(name, '');
    const code = translate(readFileSync(path.join(import.meta.dirname, 'inside', name), 'utf8'), [
      '@babel/plugin-transform-typescript',
      '@babel/plugin-transform-modules-commonjs',
    ]);
    for (const [, imported] of code.matchAll(/require\("\.\/(.+?)"\)/g)) add(imported!);
    modules.set(name, `"./${name}": function (exports, require) {${code}}`);
  };
  add(entry);
  return `(() => {
    const loaded = {};
    const modules = {${[...modules.values()].join()}};
    const load = (name) => {
      if (!loaded[name]) modules[name]((loaded[name] = {}), load);
      return loaded[name];
    };
    load("./${entry}");
  })();`;
}

/** Says where in the app's own files a stack comes by, without the machinery between them. */
export function explainStack(stack: string, { sourceMap }: AppScripts): string {
  const map = new SourceMap(JSON.parse(readFileSync(sourceMap, 'utf8')));
  return [...stack.matchAll(/at (.+) \((?:app\.js|index\.android\.bundle):(\d+):\d+\)/g)]
    .flatMap(([, name, line]) => {
      // Columns have moved: the last place of the line is in the right file.
      const place = map.findEntry(Number(line) - 1, Infinity);
      return 'originalSource' in place && place.generatedLine === Number(line) - 1
        ? `    at ${name} (${place.originalSource.replace(/^\//, '')}:${place.originalLine + 1})`
        : [];
    })
    .filter(
      (place) => !/metro-runtime|js-polyfills|ReactFabric|scheduler|immediateShim/.test(place),
    )
    .slice(0, 10)
    .join('\n');
}
