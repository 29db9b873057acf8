import {
  judgeFailure,
  portalStart,
  portalStep,
  type PageLeft,
  type PortalEvent,
} from './portal-steps';

const walk = (...events: PortalEvent[]) => events.reduce(portalStep, portalStart);
const signedIn: PortalEvent = { type: 'signedIn', token: 'token' };
const opened = (at: number): PortalEvent => ({ type: 'opened', at });
const refused = (at: number): PortalEvent => ({ type: 'refused', at });
const processGone = (at: number): PortalEvent => ({ type: 'processGone', at });
const interrupted = (pageLeft: PageLeft): PortalEvent => ({
  type: 'failed',
  error: 'generic',
  pageLeft,
});

/** Two presses. */
const goesBack: PortalEvent[] = [{ type: 'goesBack' }, { type: 'goesBack' }];

test.each<[string, PortalEvent[], object]>([
  ['a page shows', [signedIn, opened(0)], { step: 'open', token: 'token' }],
  ['a refusal renews the token', [signedIn, refused(0)], { step: 'signIn', renewal: 'reactive' }],
  [
    'a dead process takes the token at hand',
    [signedIn, opened(0), processGone(90_000)],
    { step: 'signIn', renewal: 'proactive' },
  ],
  [
    'three refusals in a row are the end',
    [signedIn, refused(0), signedIn, refused(1), signedIn, refused(2)],
    { step: 'failed', error: 'generic' },
  ],
  [
    'so are pages that are lost as soon as they show',
    [signedIn, opened(0), refused(9), signedIn, opened(50), processGone(60), signedIn, refused(99)],
    { step: 'failed', error: 'generic' },
  ],
  [
    'a page that was of use begins the count anew',
    [signedIn, refused(0), signedIn, refused(1), signedIn, opened(2), refused(60_000)],
    { step: 'signIn', setbacks: 1 },
  ],
  [
    'one loss that is told twice counts once',
    [signedIn, refused(0), refused(0), refused(0)],
    { step: 'signIn', setbacks: 1 },
  ],
  [
    'an error stays, whatever the page behind it says',
    [signedIn, { type: 'failed', error: 'noInternet' }, opened(0), refused(1)],
    { step: 'failed', error: 'noInternet' },
  ],
  [
    'until all starts anew',
    [signedIn, { type: 'failed', error: 'noInternet' }, { type: 'startedAnew' }],
    portalStart,
  ],
  [
    'a page in use is gone back to from an error screen that covers it',
    [signedIn, opened(0), interrupted('beneath'), { type: 'goesBack' }],
    { step: 'open', openedAt: 0, complaints: 1 },
  ],
  [
    'also when the press that led there was a double one',
    [
      signedIn,
      opened(0),
      interrupted('beneath'),
      { type: 'failed', error: 'generic' },
      { type: 'goesBack' },
    ],
    { step: 'open', openedAt: 0 },
  ],
  [
    'and waited for, when another has taken its place',
    [
      signedIn,
      opened(0),
      interrupted('one step back'),
      ...goesBack,
      refused(9),
      opened(9),
      { type: 'wentBack' },
    ],
    { step: 'load', openedAt: 0 },
  ],
  [
    'when that fails too, nothing is left to go back to',
    [
      signedIn,
      opened(0),
      interrupted('one step back'),
      ...goesBack,
      { type: 'wentBack' },
      interrupted('one step back'),
      ...goesBack,
    ],
    { step: 'failed', error: 'generic' },
  ],
  [
    'when it only takes long, it is still there',
    [
      signedIn,
      opened(0),
      interrupted('one step back'),
      ...goesBack,
      { type: 'wentBack' },
      interrupted('beneath'),
      ...goesBack,
    ],
    { step: 'open' },
  ],
  ['before the first page nothing is left', [signedIn, interrupted('beneath')], { step: 'failed' }],
  [
    'a session that ends beneath a page in use leaves the page',
    [signedIn, opened(0), { ...refused(9), isInUse: true } as PortalEvent],
    { step: 'open', complaints: 1 },
  ],
  [
    'or beneath the error screen that covers it',
    [signedIn, opened(0), interrupted('one step back'), refused(9)],
    { step: 'interrupted', complaints: 1 },
  ],
])('%s', (_name, events, state) => {
  expect(walk(...events)).toMatchObject(state);
});

test.each([
  // kind, status, on the page that signs in, without a network, what follows
  ['status', 401, true, false, 'refused'],
  ['status', 500, true, false, 'generic'],
  ['status', 401, false, false, 'generic'],
  ['status', 404, false, false, 'generic'],
  ['noNetwork', undefined, false, false, 'generic'],
  ['noNetwork', undefined, false, true, 'noInternet'],
  ['timeOut', undefined, true, false, 'generic'],
  ['timeOut', undefined, true, true, 'noInternet'],
  ['processGone', undefined, false, true, 'processGone'],
] as const)('%s %s, signing in %s, offline %s: %s', (kind, status, isRedirect, isOffline, then) => {
  expect(judgeFailure({ kind, status }, { isRedirect, isOffline }).then).toBe(then);
});

test('A form that comes back with its mistakes speaks for itself, once the portal is in use', () => {
  const judge = (status: number, stays?: true) =>
    judgeFailure({ kind: 'status', status, stays }, { isRedirect: false, isOffline: false }).then;
  expect([judge(422, true), judge(500, true), judge(422)]).toEqual(['shown', 'generic', 'generic']);
});
