import { formats, regionCode } from './countries';
import { USStates } from './us-states';

const codes = Object.keys(formats);
const regionCodes = (country: string) => formats[country]?.states?.map(({ code }) => code) ?? [];

test('countries stand in the order in which they are offered', () => {
  expect(codes).toHaveLength(251);
  expect([...codes.slice(0, 3), ...codes.slice(-1)]).toEqual(['US', 'CA', 'AF', 'ZW']);
  expect(new Set(Object.values(formats).map(({ name }) => name)).size).toBe(251);
  expect(formats.GB).toEqual({ name: 'United Kingdom' });
});

test('codes and names of regions are unique within a country', () => {
  const withRegions = codes.filter((code) => regionCodes(code).length > 0);
  expect(withRegions).toHaveLength(29);
  for (const code of withRegions) {
    const { states = [] } = formats[code]!;
    expect([code, new Set(states.map((state) => state.code)).size]).toEqual([code, states.length]);
    expect([code, new Set(states.map((state) => state.name)).size]).toEqual([code, states.length]);
  }
  expect(new Set([...regionCodes('US'), ...regionCodes('CA')]).size).toBe(74);
});

test('the short list of states has no territories and no armed forces', () => {
  const left = regionCodes('US').filter((code) => !USStates.some(({ value }) => value === code));
  expect(left).toEqual(['AA', 'AE', 'AP', 'AS', 'FM', 'GU', 'MH', 'MP', 'PR', 'VI']);
  expect(USStates).toHaveLength(51);
});

test('a region is known by its name too, and stays as it is where it is not known', () => {
  const written = ['Oregon', ' or ', 'OR', 'Jefferson', ''];
  expect(written.map((region) => regionCode('US', region))).toEqual([
    'OR',
    'OR',
    'OR',
    'Jefferson',
    '',
  ]);
  expect(regionCode('FR', 'Oregon')).toBe('Oregon');
});
