/*
 * Pins down what a report may contain before it leaves the app. Errors and contexts are flattened
 * to plain fields, addresses lose their queries, and texts registered with hideInReports come out
 * as "…". The later tests check that describeError and describeContext apply these rules too, down
 * to causes and nested lists. What hideInReports is given stays in force for the tests after it.
 */
import { describeContext, describeError } from '@/shared/platform/monitoring-service';
import { hideInReports, reportable } from '@/shared/platform/private-texts';
import { withoutQueries } from '@/shared/platform/without-queries';

test('whatever is reported arrives as plain fields', () => {
  const event: Record<string, unknown> = { status: 500 };
  // The event now contains itself. The second meeting has to end in a marker, or the description
  // would have no end.
  event.target = { event };
  expect(describeContext({ event, error: new TypeError('late'), id: 7n })).toEqual({
    event: { status: 500, target: { event: '[seen before]' } },
    error: { name: 'TypeError', message: 'late', stack: expect.any(String) },
    id: '7',
  });
  // Anything can be thrown, so a value that is no Error gets its `typeof` as the name.
  expect(describeError('late')).toEqual({ name: 'string', message: 'late' });
  expect(describeError({ message: 'late' })).toEqual({ name: 'object', message: 'late' });
  expect(describeError(undefined)).toEqual({ name: 'undefined', message: 'undefined' });
});

// A query goes even inside JSON, percent-encoding or a cut-off address. The last row is the
// counterpart: "now? " and "#7" in plain prose must survive.
test.each([
  ['https://portal.example/pay?token=7#end', 'https://portal.example/pay'],
  ['hearthlane://sign-in?code=7', 'hearthlane://sign-in'],
  ['https://a.example/connect/activations/7', 'https://a.example/connect/activations/…'],
  ['/webview?initialURL=https%3A%2F%2Fportal.example', '/webview'],
  ['/about#build', '/about'],
  ['Error opening https://a.example/?x=1 after /b?c', 'Error opening https://a.example/ after /b'],
  ['{"url":"https://a.example/b?c=1","open":true}', '{"url":"https://a.example/b","open":true}'],
  ['app://%7Burl%3A%2Fb%3Fcode%3D1', 'app://%7Burl%3A%2Fb'],
  ['Unexpected token in "gn?code=7"', 'Unexpected token in "gn"'],
  ['No app for tel:+15035550100 or mailto:ana@a.example', 'No app for tel:… or mailto:…'],
  ['Pay now? Request #7 and/or #8', 'Pay now? Request #7 and/or #8'],
])('%s is reported as %s', (text, reported) => expect(withoutQueries(text)).toBe(reported));

test('no report repeats what is hidden, and all else stays as it is', () => {
  hideInReports([
    'Ana',
    ' Ana wrote:\n"no" ',
    '5 Quarry Lane',
    'no',
    '503-555-0142',
    '000987654321',
    'x',
    '\u00a0',
    'a'.repeat(9_000),
    { event: 'Step' },
  ]);
  // The same word is treated by its surroundings: "no" goes when it stands in quotes, but stays in
  // "status=no" and "no-network". Likewise 000987654321 goes between slashes, but not as part of
  // the longer 10009876543210.
  for (const [text, reported] of [
    ['Ana wrote:\n"no"', '…'],
    ['{"text":"Ana wrote:\\n\\"no\\""}', '{"text":"…"}'],
    ['Hi Ana, Anabel and Diana', 'Hi …, Anabel and Diana'],
    ['"no" is not a number (503-555-0142).', '"…" is not a number (…).'],
    ['graphql.onResult status=no no-network', 'graphql.onResult status=no no-network'],
    ['number=000987654321 at /accounts/000987654321/check', 'number=… at /accounts/…/check'],
    ['10009876543210', '10009876543210'],
    ['[Single-Step] Not found', '[Single-Step] Not found'],
    ['street=5 Quarry Lane/name=Ana', 'street=…/name=…'],
    ['No “5 Quarry Lane” for “no”', 'No “…” for “…”'],
  ] as const) {
    expect(reportable(text)).toBe(reported);
    expect(describeError(new Error(text, { cause: text }))).toMatchObject({
      message: reported,
      cause: reported,
    });
  }
});

test('no report tells what an address carries', () => {
  const address = 'https://portal.example/pay?token=secret';
  const error = new Error(`Failed to open ${address}`, { cause: new Error(address) });
  const reports = [
    describeError(error),
    describeError(address),
    describeContext({ error, pages: [address] }),
  ];
  expect(JSON.stringify(reports)).not.toContain('secret');
  // A stack repeats the message at its top, so the secret could slip through there. The query in a
  // frame's address must stay, together with its line and column.
  error.stack = `${error}\n  at open (http://10.0.2.2:8081/index.bundle?dev=true:12:34)`;
  expect(describeError(error).stack).toContain('index.bundle?dev=true:12:34');
});
