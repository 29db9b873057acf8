// Makes the bundle that a store takes.
import { spawn } from 'node:child_process';
import path from 'node:path';
import build from '../src/shared/configuration/build.json' with { type: 'json' };
import { releaseKey } from './android-project.cjs';
import { findAndroidTools, stopWith, writeAndroidProject } from './android-tools.ts';
import { writeGeneratedTypes } from './prepare.ts';
import { root, runQuietly, step } from './step.ts';

const missing = Object.values(releaseKey).filter((name) => !process.env[name]);
if (missing.length) {
  stopWith(`A release is signed with your own key. Set ${missing.join(', ')}.`);
}
/** Addresses, the insurer's phone number, and ids of monitoring and of the risk service. */
const madeUp = /[^"]+\.example\b|\(800\) 555-0134|[^"]*0{8}[^"]*|\bhearthln\b/g;
const unset = JSON.stringify(build).match(madeUp);
if (unset) {
  stopWith(`A release reaches your own servers and partners. In src/shared/configuration/build.json, replace
  ${unset.join('\n  ')}`);
}
await findAndroidTools();

await step('Types of routes and API', writeGeneratedTypes);
await writeAndroidProject('--clean');

const revision = await runQuietly('git', ['rev-parse', 'HEAD']);
const gradle = spawn('./gradlew', [':app:bundleRelease'], {
  cwd: path.join(root, 'android'),
  env: {
    ...process.env,
    // The project has that file by now, and the released configuration would tell where it came from.
    HEARTHLANE_GOOGLE_SERVICES: undefined,
    ...(revision.code === 0 && { EXPO_PUBLIC_APP_REVISION: revision.output.trim() }),
  },
  stdio: 'inherit',
});
gradle.on('exit', (code) => {
  if (code === 0) {
    const built = path.join(root, 'android/app/build');
    console.log(`
Version ${build.versionNumber}, build ${build.buildNumber}, is in
${built}/outputs/bundle/release/app-release.aab

Keep its source map too, or no error that residents report leads to a line of code. The next release
deletes it here:
${built}/generated/sourcemaps/react/release/index.android.bundle.map`);
  }
  process.exit(code ?? 1);
});
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => gradle.kill(signal));
