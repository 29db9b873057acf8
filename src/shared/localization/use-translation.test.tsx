import { act, renderHook } from '@testing-library/react-native';
import { useTranslation as useLibraryTranslation } from 'react-i18next';
import { texts } from '@/start-up/texts';
import { i18n, initializeLocalization } from './i18n';
import { useRerenderOnEvents, useTranslation } from './use-translation';

const keysOf = (table: object): string[] =>
  Object.entries(table).flatMap(([key, text]) =>
    typeof text === 'string' ? key : keysOf(text).map((inner) => `${key}.${inner}`),
  );

type Hook = typeof useTranslation;
const drawBoth = async (...details: Parameters<Hook>) => {
  const draw = async (hook: Hook) => (await renderHook(() => hook(...details))).result;
  return [
    await draw(useTranslation),
    await draw(useLibraryTranslation as unknown as Hook),
  ] as const;
};

beforeAll(() => initializeLocalization(texts));

test.each(['en', 'es', 'fr'])(
  'every text in "%s" is the one that the library finds',
  async (to) => {
    await i18n.changeLanguage(to);
    for (const [name, { en }] of Object.entries(texts)) {
      const [own, library] = await drawBoth(name);
      const keys = [...keysOf(en()), 'missing', 'missing.too', 'common:today', ''];
      const read = ({ current: { t } }: typeof own) => keys.map((key) => t(key));
      expect(read(own)).toEqual(read(library));
    }
  },
);

test('a part of a table, values, several tables and none are read as the library does', async () => {
  const read = async (key: string, values: object | undefined, ...details: Parameters<Hook>) => {
    const [own, library] = await drawBoth(...details);
    const text = own.current.t(key, values);
    expect(text).toBe(library.current.t(key, values));
    return text;
  };
  await i18n.changeLanguage('en');
  expect(await read('versionButton', { version: '<2>' }, 'common', { keyPrefix: 'aboutApp' })).toBe(
    'Version <2>',
  );
  expect(await read('label', undefined, 'designSystem', { keyPrefix: 'datePicker' })).toBe('Date');
  expect(await read('common:today', undefined, ['designSystem', 'common'])).toBe('Today');
  expect(await read('today', undefined)).toBe('Today');
  expect(await read('today', { lng: 'es' })).toBe('Hoy');
});

test('a component is drawn anew whenever the language is set, and only then reads another way', async () => {
  await i18n.changeLanguage('en');
  const draw = jest.fn(() => useTranslation('common').t);
  const { result, rerender } = await renderHook(draw);
  const before = result.current;
  await rerender(undefined);
  expect(result.current).toBe(before);
  await act(() => i18n.changeLanguage('es'));
  expect(result.current('today')).toBe('Hoy');
  const follow = jest.fn(useRerenderOnEvents);
  await renderHook(follow);
  draw.mockClear();
  follow.mockClear();
  await act(() => i18n.changeLanguage('es'));
  expect(draw).toHaveBeenCalled();
  expect(follow).toHaveBeenCalled();
});
