import { startTestSandbox } from '../../sandbox/testing/sandbox-client.ts';
import { readAppScripts } from './older-engine.ts';
import { Phone } from './phone.ts';

/**
 * One way through the app in a phone's engine, for what only a phone runs. What a browser can show as
 * well belongs to the journeys.
 */
export async function walkOnPhone(bundle: string) {
  const app = readAppScripts(bundle);
  const servers = await startTestSandbox();
  const memory = { 'device-storer': { 'auth-storage': JSON.stringify({ baseUrl: servers.url }) } };
  try {
    const first = new Phone({ app, memory, servers });
    await first.leavesSignIn('Log in');
    await first.sees('text', "You haven't finished signing in");
    await first.signsIn('Log in', 'Living in');
    await first.presses('button', 'Review later');
    await first.presses('tab', 'Contact');
    await first.presses('link', 'Messages');
    await first.presses('link', 'The new thermostat');
    await first.writes('Reply', 'Tomorrow is fine');
    await first.presses('button', 'Send');
    await first.sees('text', 'passed it on');
    await first.ends();

    const second = new Phone({ app, memory, servers });
    await second.sees('link', 'Payments');
    await second.loadsEverything();
    await second.ends();

    const withoutNetwork = new Phone({ app, memory });
    await withoutNetwork.sees('button', 'Logout');
    await withoutNetwork.ends();
  } finally {
    servers.stop();
  }
}
