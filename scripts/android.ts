import { spawn } from 'node:child_process';
import path from 'node:path';
import { startSandbox } from '../sandbox/start-sandbox.ts';
import { findAndroidTools, writeAndroidProject } from './android-tools.ts';
import { freePort } from './free-port.ts';
import { writeGeneratedTypes } from './prepare.ts';
import { root, runQuietly, step } from './step.ts';

const sdk = await findAndroidTools();

await step('Types of routes and API', writeGeneratedTypes);
await writeAndroidProject();

// The installed app remembers this address, so it isn't one that `npm start` may have taken.
const port = await freePort(4100);
const servers = await startSandbox({ port });

/** Gives every phone this computer's port as its own "localhost": the sign-in page needs one address. */
async function connectPhones() {
  const adb = path.join(sdk, 'platform-tools/adb');
  const { output } = await runQuietly(adb, ['devices']);
  for (const [, phone] of output.matchAll(/^(\S+)\tdevice$/gm)) {
    await runQuietly(adb, ['-s', phone!, 'reverse', `tcp:${port}`, `tcp:${port}`]);
  }
}
// A phone may start later than this, and forgets the port when its cable is pulled.
await connectPhones();
setInterval(connectPhones, 5_000);

const expo = spawn('expo', ['run:android', '--port', String(await freePort(8081))], {
  cwd: root,
  env: {
    ...process.env,
    EXPO_PUBLIC_API_BASE_URL: servers.url,
    EXPO_PUBLIC_LENDER_URL: '/lender',
    EXPO_PUBLIC_COLLECTOR_URL: `${servers.url}/analytics`,
  },
  stdio: 'inherit',
});
expo.on('exit', (code) => process.exit(code ?? 1));
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => expo.kill(signal));
