/*
 * Checks which home gets opened, with units written as short texts of id, category, status and
 * perhaps a host. One table takes chooseUnit through both of its ways: without an initial route,
 * the remembered or default unit and perhaps a question; with one, a unit that suits the path, and
 * no question. The other tests cover what is dropped from the server's answer, and whether the
 * screen files on disk lead to the home of their own group. They share one silenced spy for
 * warnings, so it has to be emptied before the next count.
 */
import { readdirSync } from 'node:fs';
import { Datadog } from '@/shared/monitoring/datadog';
import { chooseUnit, normalizeUnits } from './fetch-units';
import { unitRequestOf, type Unit, type UnitType } from './units';

const address = {
  address1: '1 Main Street',
  address2: null,
  city: 'Portland',
  state: 'OR',
  postalCode: '97212',
  country: 'US',
};
/** "a Hearthlane Current", and for a portal its host. */
function unit(text: string): Unit {
  const [uuid, category, status, vhostUrl = 'https://one.example'] = text.split(' ');
  return { uuid, category, status, vhostUrl, address } as Unit;
}

const warnings = jest.spyOn(Datadog, 'logWarn').mockImplementation();
const portal = (url: string) => `/webview?initialURL=${encodeURIComponent(url)}`;

const one = ['a Hearthlane Past'];
const mixed = ['a Hearthlane Current', 'b Onboarding Future', 'c Onboarding Future'];
const past = ['p Residesk Past', 'q Residesk Current'];
const noCurrent = ['f Residesk Future', 'p Residesk Past'];
/**
 * The host of "k" doesn't parse as a URL, so a portal link has to get past it without throwing.
 */
const hosts = [
  'a Hearthlane Current',
  'h Residesk Past https://h.example',
  'k Residesk Current oops',
];

// Asking takes more than one unit and a pick that isn't the remembered one. With "mixed" and "a"
// remembered, the pick is "b", so the resident is asked; with "c" remembered, the pick is "c" and
// nobody is. "one" has a single unit, so even the unknown "x" leads to no question.
test.each([
  // What is remembered, or else the default; the resident is asked when there is a choice.
  { units: one, remembered: 'x', is: 'a' },
  { units: mixed, is: 'b, asks' },
  { units: mixed, remembered: 'c', is: 'c' },
  { units: mixed, remembered: 'a', is: 'b, asks' },
  { units: past, is: 'q, asks' },
  { units: past, remembered: 'p', is: 'p' },
  { units: past, remembered: 'gone', is: 'q, asks' },
  { units: noCurrent, is: 'f, asks' },
  { units: [], is: 'null' },
  // What the app was opened with calls for a kind of unit.
  { units: mixed, remembered: 'a', initialRoute: '/renters-insurance/buy', is: 'b' },
  { units: mixed, remembered: 'a', initialRoute: '/renters-insurance', is: 'a' },
  { units: mixed, remembered: 'c', initialRoute: '/payments', is: 'a' },
  { units: past, initialRoute: '/payments', is: 'q' },
  { units: hosts, initialRoute: portal('https://h.example/a?b=c'), is: 'h' },
  { units: hosts, initialRoute: portal('https://elsewhere.example'), is: 'a' },
  // A malformed link must not sign anyone out.
  { units: hosts, initialRoute: portal('oops'), is: 'a' },
  { units: hosts, initialRoute: '/webview?initialURL=%', is: 'a' },
  { units: hosts, initialRoute: '/webview', is: 'k' },
  { units: hosts, remembered: 'h', initialRoute: '/native/messages/7', is: 'h' },
])('of $units, remembered $remembered, opened at $initialRoute: $is', ({ units, is, ...rest }) => {
  const { selectedUnitUuid, showUnitSelector } = chooseUnit({ units: units.map(unit), ...rest });
  expect(`${selectedUnitUuid}${showUnitSelector ? ', asks' : ''}`).toBe(is);
  // These two ids are in none of the lists; every other remembered id is in its row's list and
  // must not bring the warning.
  const isLost = ['gone', 'x'].includes(rest.remembered ?? '');
  expect(warnings.mock.calls.some(([message]) => message.startsWith('Unit: Last'))).toBe(isLost);
  warnings.mockClear();
});

test('units without an address, or of a kind that this version does not know, are left out', () => {
  // Gives the units the server's shape: the id under its own name, and a residencyId that may be
  // null.
  const answer = ['a Hearthlane Current', 'b Houseboat Current', 'c Onboarding Future']
    .map(unit)
    .map(({ uuid: id, ...rest }) => ({ ...rest, id, residencyId: null }));
  Object.assign(answer[2]!, { address: null });
  const units = normalizeUnits({ __typename: 'Units', units: answer, filteredUnits: [] });
  expect(units.map(({ uuid }) => uuid)).toEqual(['a']);
  // The one warning is for the unknown category; a unit without an address is left out silently.
  expect(warnings).toHaveBeenCalledTimes(1);
});

const groups = {
  '(live-in)': 'Hearthlane',
  '(onboarding)': 'Onboarding',
  '(residesk)': 'Residesk',
};

test.each(Object.entries(groups))(
  'a link to any screen of %s stays in a %s home',
  (group, home) => {
    // Read from the disk, so a new screen is checked without being listed here.
    // "payments/index.tsx" becomes "/payments", and folders in parentheses drop out of the path.
    // The folder is relative to where the tests are started.
    const paths = readdirSync(`src/app/(app)/${group}`, { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.tsx$/.test(file) && !file.endsWith('_layout.tsx'))
      .map((file) => `/${file.replaceAll(/\([\w-]+\)\/|(\/|^)index|\.tsx$/g, '')}`)
      // Every home has a first screen.
      .filter((path) => path !== '/');
    // An empty list would let the next check pass without testing a single path.
    expect(paths).not.toEqual([]);
    // Compares lists rather than a flag, so that a failure names the paths that lead elsewhere.
    expect(paths.filter((path) => unitRequestOf(path, home as UnitType).type !== home)).toEqual([]);
  },
);
