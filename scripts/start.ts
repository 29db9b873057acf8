import { startSandbox } from '../sandbox/start-sandbox.ts';
import { startDevServer } from './dev-server.ts';
import { claimPort } from './free-port.ts';
import { writeGeneratedTypes } from './prepare.ts';
import { step } from './step.ts';

await step('Types of routes and API', writeGeneratedTypes);

const servers = await startSandbox({ port: await claimPort(4000) });
const address = await startDevServer(8081, {
  EXPO_PUBLIC_API_BASE_URL: servers.url,
  EXPO_PUBLIC_LENDER_URL: '/lender',
  EXPO_PUBLIC_STAND_IN_SERVERS: '1',
});

console.log(`
  Hearthlane is running:  ${address}

  Press "Log in" and choose a resident: "Moving in", "Living in", "Web portal" or
  "Every kind of home". ("No home" shows how somebody without one is turned away.)
  Best seen at a phone's size. Ctrl+C stops it.
`);
