import { spawn } from 'node:child_process';
import { startSandbox } from '../sandbox/start-sandbox.ts';
import { freePort } from './free-port.ts';
import { writeGeneratedTypes } from './prepare.ts';
import { root, step } from './step.ts';

await step('Types of routes and API', writeGeneratedTypes);

const servers = await startSandbox({ port: await freePort(4000) });
const port = await freePort(8081);
const address = `http://localhost:${port}`;

let output = '';
const expo = spawn('expo', ['start', '--port', String(port)], {
  cwd: root,
  env: {
    ...process.env,
    BROWSER: 'none',
    EXPO_PUBLIC_API_BASE_URL: servers.url,
    EXPO_PUBLIC_STAND_IN_SERVERS: '1',
  },
  stdio: ['ignore', 'pipe', 'pipe'],
});
const keep = (data: Buffer) => {
  output += data;
  // Expo misses the newest version of a tool that nobody here opens.
  if (isOpen && !data.includes('React Native DevTools')) process.stdout.write(data);
};
let isOpen = false;
expo.stdout.on('data', keep);
expo.stderr.on('data', keep);
expo.on('exit', (code) => {
  if (!isOpen) console.error(output);
  process.exit(code ?? 1);
});
for (const signal of ['SIGINT', 'SIGTERM'] as const)
  process.on(signal, () => {
    expo.kill(signal);
    process.exit(0);
  });

// The first page waits for the whole bundle, so it is made before anybody is sent there.
await step('Building the app for the browser', async () => {
  for (;;) {
    const page = await fetch(address).catch(() => undefined);
    const script = page?.ok && /<script src="([^"]+)"/.exec(await page.text())?.[1];
    if (script) {
      await fetch(new URL(script.replaceAll('&amp;', '&'), address)).then((answer) =>
        answer.text(),
      );
      return;
    }
    await new Promise((resolve) => setTimeout(resolve, 300));
  }
});
isOpen = true;

console.log(`
  Hearthlane is running:  ${address}

  Press "Log in" and choose a resident: "Moving in", "Living in", "Web portal",
  "Every kind of home" or "No home". Best seen at a phone's size. Ctrl+C stops it.
`);
