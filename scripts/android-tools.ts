import { runOrFail, runQuietly, step } from './step.ts';

export function stopWith(message: string): never {
  console.error(message);
  process.exit(1);
}

/** The folder of the Android SDK. Stops with a plain word when that or Java is missing. */
export async function findAndroidTools(): Promise<string> {
  const { ANDROID_HOME: sdk } = process.env;
  if (!sdk) stopWith('Set ANDROID_HOME to the folder of your Android SDK.');
  const java = process.env.JAVA_HOME ? `${process.env.JAVA_HOME}/bin/java` : 'java';
  const { code } = await runQuietly(java, ['-version']);
  if (code !== 0) stopWith('Install JDK 17, and set JAVA_HOME to its folder.');
  return sdk;
}

/** What is there already is brought up to date, unless `--clean` starts afresh: built files save minutes. */
export const writeAndroidProject = (...options: '--clean'[]) =>
  step('Native Android project', () =>
    runOrFail('expo', ['prebuild', '--platform', 'android', '--no-install', ...options]),
  );
