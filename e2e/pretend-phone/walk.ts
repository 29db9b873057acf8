import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import { startTestSandbox, type TestSandbox } from '../../sandbox/testing/sandbox-client.ts';
import { libraryNames, pickedCopies } from '../../src/shared/platform/library-names.ts';
import type { Memory } from './inside/memory.ts';
import { readAppScripts, type AppScripts } from './older-engine.ts';
import { Phone } from './phone.ts';

/**
 * One way through the app in a phone's engine, for what only a phone runs. What a browser can show as
 * well belongs to the journeys.
 */
export async function walkOnPhone(bundle: string) {
  const app = readAppScripts(bundle);
  const servers = await startTestSandbox();
  const memory: Memory = {
    'device-storer': { 'auth-storage': JSON.stringify({ baseUrl: servers.url }) },
  };
  try {
    const first = new Phone({ app, memory, servers });
    await first.leavesSignIn('Log in');
    await first.signsIn('Log in', 'Living in');
    await first.presses('button', 'Review later');
    await first.presses('tab', 'Contact');
    await first.presses('link', 'Messages');
    await first.presses('link', 'Kitchen faucet drips');
    await first.presses('button', 'sink.jpg');
    await first.presses('button', 'Close');
    await first.writes('Reply', 'Tomorrow is fine');
    await first.presses('button', 'Send');
    await first.sees('text', 'passed it on');
    await first.sends(`${servers.url}/uploads/picture?signature=secret`);
    // The conversation's label is what was written in it.
    assert.ok(first.pressed.includes('messages-list-item'));
    assert.doesNotMatch(first.pressed.join(), /\s/);
    await first.presses('button', 'Add attachment');
    await first.sees('menuitem', 'Photo Library');
    await first.ends();

    const second = new Phone({ app, memory, servers });
    await second.presses('link', 'Payments');
    await second.presses('button', 'Cancel payment');
    await second.presses('button', 'Close');
    await givesNotice(second);
    await second.loadsEverything();
    await second.ends();

    await leavesThePortal({ app, servers });
    await opensByTap({ app, servers });

    const withoutNetwork = new Phone({ app, memory });
    await withoutNetwork.sees('text', 'Please check your connection');
    await withoutNetwork.presses('button', 'Log out');
    await withoutNetwork.sees('text', "What hasn't been sent yet will be deleted.");
    await withoutNetwork.presses('button', 'Cancel');
    await withoutNetwork.ends();
    assert.ok(memory.secrets?.refreshToken);
  } finally {
    servers.stop();
  }
}

/** A form with a calendar and a list to choose from. */
async function givesNotice(phone: Phone) {
  await phone.presses('tab', 'Contact');
  await phone.presses('link', 'Request Move-Out');
  await phone.presses('button', 'Open calendar picker');
  await phone.presses('button', 'Next month');
  await phone.presses('button', ' 9, ');
  await phone.writes('Reason for Moving Out', 'A new job');
  await phone.presses('button', 'Continue');
  await phone.presses('button', 'Country');
  await phone.presses('radio', 'Canada');
  await phone.sees('text', 'Canada');
}

/** What a notification or a mail leads to opens when the app starts, also on a full phone or after a sign-in. */
async function opensByTap({ app, servers }: { app: AppScripts; servers: TestSandbox }) {
  const payload = { url: `${servers.url}/payments` };
  const content = { data: { type: 'DEEPLINK_NOTIFICATION', payload } };
  const tap = {
    actionIdentifier: libraryNames['expo-notifications'].plainTap,
    notification: { date: 1, request: { identifier: 'rent-is-due', content, trigger: null } },
  };
  const memory = {
    'device-storer': { 'auth-storage': JSON.stringify({ baseUrl: servers.url }) },
    secrets: await servers.signIn('Web portal'),
    system: { 'last tap': JSON.stringify(tap), 'is full': true },
  };
  const isThere = encodeURIComponent('/payments');
  const full = new Phone({ app, memory, servers, expects: /Failed to set value/ });
  await full.sees('page', isThere);
  await full.ends();

  await servers.patchState('Web portal', { accessTokenSeconds: 2 });
  const secrets = { ...(await servers.signIn('Web portal')), refreshToken: 'of an ended session' };
  await servers.patchState('Web portal', { accessTokenSeconds: 300 });
  Object.assign(memory, { secrets, system: { 'last tap': JSON.stringify(tap) } });
  const signedOut = new Phone({ app, memory, servers, expects: /Error status code received/ });
  await signedOut.signsIn('Log in', 'Web portal');
  await signedOut.sees('page', isThere);
  await signedOut.ends();
}

/** Links that a page leads to, and what a sign-out deletes, as only a phone has them. */
async function leavesThePortal({ app, servers }: { app: AppScripts; servers: TestSandbox }) {
  const left = ['push token', 'notifications', 'pages', 'pictures', 'pictures in memory'];
  const traces = [...left, ...pickedCopies.map((name) => `file:///cache/${name}`)];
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
