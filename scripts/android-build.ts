import { existsSync, globSync, rmSync, statSync } from 'node:fs';
import path from 'node:path';
import { writeGeneratedTypes } from './prepare.ts';
import { root, runQuietly, step } from './step.ts';

async function expo(...args: string[]) {
  const { code, output } = await runQuietly('expo', args, { CI: '1' });
  if (code !== 0) throw new Error(output);
}

/** Builds the app's scripts as a phone runs them and returns the bytecode's file. */
export async function buildBytecode(): Promise<string> {
  const folder = path.join(root, '.cache/android');
  rmSync(folder, { recursive: true, force: true });
  // With source maps the bytecode leaves out what they hold, as in a release build.
  await expo('export', '--platform', 'android', '--source-maps', '--output-dir', folder);
  const [file] = globSync('_expo/static/js/android/*.hbc', { cwd: folder });
  if (!file) throw new Error('The build for Android made no bytecode.');
  return path.join(folder, file);
}

if (import.meta.main) {
  await writeGeneratedTypes();
  const file = await step('Android bytecode', buildBytecode);
  console.log(`  ${(statSync(file).size / 1e6).toFixed(2)} MB`);
  await step('Native Android project', () =>
    expo('prebuild', '--platform', 'android', '--no-install', '--clean'),
  );
  if (!existsSync(path.join(root, 'android/app/build.gradle'))) {
    throw new Error('The native Android project was not generated.');
  }
}
