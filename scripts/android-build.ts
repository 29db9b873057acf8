import { globSync, rmSync, statSync } from 'node:fs';
import path from 'node:path';
import { walkOnPhone } from '../e2e/pretend-phone/walk.ts';
import { writeAndroidProject } from './android-tools.ts';
import { checkAndroidProject } from './check-android-project.ts';
import { writeGeneratedTypes } from './prepare.ts';
import { root, runOrFail, step } from './step.ts';

/** Bundles the app's scripts as a phone's build does and returns their file, its source map beside it. */
export async function bundleForPhone(app = root, cache = '.cache/android'): Promise<string> {
  const folder = path.join(root, cache);
  rmSync(folder, { recursive: true, force: true });
  const options = ['--source-maps', '--no-minify', '--no-bytecode', '--output-dir', folder];
  await runOrFail('expo', ['export', '--platform', 'android', ...options], app);
  const [file] = globSync('_expo/static/js/android/*.js', { cwd: folder });
  if (!file) throw new Error('The build for Android made no scripts.');
  return path.join(folder, file);
}

/** Compiles scripts as a release build does and returns the bytecode's file. */
export async function compileForPhone(scripts: string): Promise<string> {
  const bytecode = scripts.replace(/js$/, 'hbc');
  const system = process.platform === 'darwin' ? 'osx-bin' : 'linux64-bin';
  // The source map takes the names and lines out of the bytecode.
  await runOrFail(path.join(root, 'node_modules/hermes-compiler/hermesc', system, 'hermesc'), [
    ...['-emit-binary', '-O', '-output-source-map', '-w', '-out', bytecode, scripts],
  ]);
  return bytecode;
}

if (import.meta.main) {
  await writeGeneratedTypes();
  const scripts = await step('Scripts for Android', () => bundleForPhone());
  await Promise.all([
    step('Android bytecode', async () => {
      const file = await compileForPhone(scripts);
      console.log(`  ${(statSync(file).size / 1e6).toFixed(2)} MB`);
    }),
    step("The app in a phone's engine", () => walkOnPhone(scripts)),
    writeAndroidProject('--clean').then(checkAndroidProject),
  ]);
}
