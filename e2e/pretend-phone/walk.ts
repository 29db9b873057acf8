import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import { startTestSandbox, type TestSandbox } from '../../sandbox/testing/sandbox-client.ts';
import { readAppScripts, type AppScripts } from './older-engine.ts';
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
    // The conversation's label is what was written in it.
    assert.ok(first.pressed.includes('messages-list-item'));
    assert.doesNotMatch(first.pressed.join(), /\s/);
    await first.ends();

    const second = new Phone({ app, memory, servers });
    await second.sees('link', 'Payments');
    await second.loadsEverything();
    await second.ends();

    await leavesThePortal({ app, servers });

    const withoutNetwork = new Phone({ app, memory });
    await withoutNetwork.sees('button', 'Log out');
    await withoutNetwork.ends();
  } finally {
    servers.stop();
  }
}

/** Links that a page leads to, and what a sign-out deletes, as only a phone has them. */
async function leavesThePortal({ app, servers }: { app: AppScripts; servers: TestSandbox }) {
  const folders = ['ImagePicker', 'DocumentPicker', 'ImageManipulator'];
  const left = ['push token', 'notifications', 'pictures', 'pictures in memory'];
  const traces = [...left, ...folders.map((name) => `file:///cache/${name}`)];
  const memory = {
    'device-storer': { 'auth-storage': JSON.stringify({ baseUrl: servers.url }) },
    traces: Object.fromEntries(traces.map((name) => [name, true])),
  };
  const phone = new Phone({ app, memory, servers });
  await phone.signsIn('Log in', 'Web portal');

  const [screen, signOut] = ['hearthlane://native/messages', 'hearthlane://sign-out'];
  const page = { title: '', loading: true, canGoBack: false };
  const asks = (url: string) =>
    phone.tellOfPage('topShouldStartLoadWithRequest', { ...page, url, lockIdentifier: 1 });
  const says = (url: string, leadsTo: string) =>
    phone.tellOfPage('topMessage', { ...page, url, data: `hearthlane-leads-to:${leadsTo}` });
  await phone.tellOfPage('topLoadingStart', { ...page, url: `${servers.url}/` });

  // An advertisement in the page leads there, and claims to be the page.
  for (const link of [screen, signOut]) {
    await asks(link);
    await says('https://ads.example', link);
    await says('https://ads.example', `${servers.url}/signed`);
    await asks(link);
  }
  await wait(300);
  assert.deepEqual(phone.opened, []);

  // The portal's server leads back after a signature.
  await says(servers.url, `${servers.url}/signed`);
  await asks(`${servers.url}/signed`);
  await asks(screen);
  await phone.sees('button', 'New message');
  assert.deepEqual(phone.opened, [screen]);

  phone.openLink(signOut);
  await phone.sees('heading', 'Log out?');
  await phone.presses('button', 'Cancel');
  await phone.sees('button', 'New message');
  phone.openLink(signOut);
  await phone.sees('heading', 'Log out?');
  assert.deepEqual(Object.keys(memory.traces), [...traces, 'cookies']);
  await phone.presses('button', 'Log out');
  await phone.sees('button', 'Log in');
  assert.deepEqual(memory.traces, {});
  await phone.ends();
}
