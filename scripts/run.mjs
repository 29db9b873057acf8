// Starts one of this folder's tasks. This file alone runs before anything is installed, so it is plain
// JavaScript that needs Node.js 20 and nothing else; the tasks run on the Node.js that it installs.
import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

const root = path.dirname(path.dirname(fileURLToPath(import.meta.url)));
const node = path.join(root, 'node_modules/node/bin/node');
const [task, ...rest] = process.argv.slice(2);

const run = (command, args, options) =>
  new Promise((resolve, reject) => {
    const child = spawn(command, args, { cwd: root, stdio: 'inherit', ...options });
    for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
    child.on('error', reject);
    child.on('close', (code, signal) => resolve(code ?? (signal ? 1 : 0)));
  });

const packagesOf = (file) => JSON.parse(readFileSync(path.join(root, file), 'utf8')).packages;
// npm writes down what it has installed. Packages that are no longer needed do no harm, and of the optional
// ones each system has its own.
const note = 'node_modules/.package-lock.json';
const installed = existsSync(path.join(root, note)) ? packagesOf(note) : {};
const isInstalled =
  existsSync(node) &&
  Object.entries(packagesOf('package-lock.json')).every(
    ([folder, { integrity, optional }]) => optional || installed[folder]?.integrity === integrity,
  );

if (!isInstalled) {
  const start = Date.now();
  const seconds = () => Math.round((Date.now() - start) / 1000);
  console.log('Installing packages: one to three minutes, once.');
  const clock = setInterval(() => console.log(`  still installing, ${seconds()} s`), 15_000);
  const code = await run('npm', [
    'ci',
    '--prefer-offline',
    '--no-audit',
    '--no-fund',
    '--loglevel=error',
    '--no-progress',
  ]);
  clearInterval(clock);
  if (code !== 0) process.exit(code);
  console.log(`Packages installed in ${seconds()} s.`);
}

const env = {
  ...process.env,
  PATH: [path.dirname(node), path.join(root, 'node_modules/.bin'), process.env.PATH].join(
    path.delimiter,
  ),
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  NODE_NO_WARNINGS: '1',
};
process.exit(await run(node, [path.join('scripts', `${task}.ts`), ...rest], { env }));
