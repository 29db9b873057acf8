import { spawn, type SpawnOptions } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

type Result = { code: number; output: string };

/** Runs a program to its end and keeps what it printed. */
export const runQuietly = (
  command: string,
  args: string[],
  env: Record<string, string> = {},
  cwd = root,
): Promise<Result> =>
  new Promise((resolve) => {
    const options: SpawnOptions = {
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    };
    const child = spawn(command, args, options);
    let output = '';
    child.stdout?.on('data', (data) => (output += data));
    child.stderr?.on('data', (data) => (output += data));
    child.on('error', (error) => resolve({ code: 1, output: String(error) }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });

export async function runOrFail(command: string, args: string[], folder?: string) {
  const { code, output } = await runQuietly(command, args, { CI: '1' }, folder);
  if (code !== 0) throw new Error(output);
  return output;
}

/** Says what runs and how long it took, and every 20 seconds that it still does. */
export async function step<T>(title: string, run: () => Promise<T>): Promise<T> {
  const start = Date.now();
  const seconds = () => ((Date.now() - start) / 1000).toFixed(1);
  console.log(`· ${title}`);
  const clock = setInterval(() => console.log(`  ${title}: still running, ${seconds()} s`), 20_000);
  try {
    return await run();
  } finally {
    clearInterval(clock);
    console.log(`  ${title}: ${seconds()} s`);
  }
}
