import { execFileSync, spawnSync } from 'node:child_process';

const answers = (file: string) =>
  spawnSync(file, ['--version'], { stdio: 'ignore', timeout: 20_000 }).status === 0;

const onPath = (name: string) => {
  const { status, stdout } = spawnSync('sh', ['-c', `command -v ${name}`], { encoding: 'utf8' });
  return status === 0 ? stdout.trim() : undefined;
};

/**
 * The browser for the journeys: the one that CHROMIUM_PATH names, the system's, else the one that comes
 * with the project's packages, which needs one system library.
 */
export async function findChromium(): Promise<string> {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
    const file = onPath(name);
    if (file && answers(file)) return file;
  }
  const { default: chromium } = await import('@sparticuz/chromium');
  const file = await chromium.executablePath();
  if (answers(file)) return file;
  const install = 'apt-get update && apt-get install -y libnss3';
  if (process.getuid?.() === 0) {
    console.log('  Installing libnss3, which the browser needs.');
    execFileSync('sh', ['-c', install], { stdio: 'ignore' });
    if (answers(file)) return file;
  }
  throw new Error(
    `The browser for the journeys lacks a system library. An administrator installs it with:\n\n  sudo sh -c '${install}'\n`,
  );
}
