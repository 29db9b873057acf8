import { act, render, screen } from '@testing-library/react-native';
import { resources as designSystem } from 'design-system/texts/resources';
import { getLocales } from 'expo-localization';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { AppState, Text } from 'react-native';
import { getLanguage, i18n, initializeLocalization } from './i18n';
import { en } from './texts/en';
import { es } from './texts/es';
import { dateFormatter } from './date-formatters';
import { useFormatter } from './use-formatter';

jest.mock('expo-localization', () => ({ getLocales: jest.fn() }));

const setDeviceLanguages = (...languageCodes: (string | null)[]) =>
  jest
    .mocked(getLocales)
    .mockReturnValue(
      languageCodes.map((languageCode) => ({ languageCode })) as ReturnType<typeof getLocales>,
    );

let comeToForeground = async () => {};

beforeAll(() => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  setDeviceLanguages('en');
  initializeLocalization({
    common: { en: () => en, es: () => es },
    designSystem: {
      en: () => designSystem.en.designSystem,
      es: () => designSystem.es.designSystem,
    },
  });
  const [, listener] = listen.mock.calls[0]!;
  comeToForeground = () => act(async () => listener('active'));
});

const Screen = () => {
  const { t } = useTranslation(['designSystem', 'common']);
  return <Text>{`${t('common:today')} ${t('datePicker.label')}`}</Text>;
};

test('texts follow the language of the device when the app comes back', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  await render(<Screen />);
  screen.getByText('Today Date');

  setDeviceLanguages('es');
  screen.getByText('Today Date');
  await comeToForeground();
  screen.getByText('Hoy Fecha');
  expect(i18n.t('unitSelector.statusLabel', { status: 'Past' })).toBe('Viviendas anteriores');
  expect(log).toHaveBeenLastCalledWith('Changed language to', 'es');

  setDeviceLanguages(null);
  await comeToForeground();
  expect(getLanguage()).toBeUndefined();
  screen.getByText('Hoy Fecha');

  setDeviceLanguages('fr', 'es');
  await comeToForeground();
  screen.getByText('Today Date');
  expect(i18n.language).toBe('fr');
});

test('a key that no table has does not compile', () => {
  // @ts-expect-error -- the group exists, the text does not
  expect(i18n.t('notFoundScreen.missing')).toBe('notFoundScreen.missing');
  // @ts-expect-error -- the version is left out
  i18n.t('aboutApp.versionButton');
  expect(i18n.t('designSystem:datePicker.label')).toBe('Date');
  expect(i18n.t('aboutApp.versionButton', { version: '<2.14.0>' })).toBe('Version <2.14.0>');
});

test('a format takes no value of the text for its own, and fails aloud', () => {
  i18n.addResourceBundle('es', 'due', {
    on: '{{rent, currency(USD)}} el {{date, datetime(month: short; day: numeric)}}',
  });
  const write = (date: unknown) =>
    i18n.getFixedT('es', 'due' as never)('on' as never, { date, day: 7, rent: 1840 } as never);
  expect(write(new Date(2027, 2, 7))).toBe('$1,840.00 el 7\u00A0mar');
  expect(write('soon')).toBe('$1,840.00 el soon');
  expect(() => write(new Date(NaN))).toThrow("can't write Invalid Date");
});

test('a date on the screen follows the language, and the day', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const now = new Date();
  // As React's compiler writes it.
  const Day = () => {
    const formatDate = useFormatter(dateFormatter);
    return <Text testID="day">{useMemo(() => formatDate(now), [formatDate])}</Text>;
  };
  setDeviceLanguages('en');
  await comeToForeground();
  await render(<Day />);
  expect(screen.getByTestId('day')).toHaveTextContent('Today');
  setDeviceLanguages('es');
  await comeToForeground();
  expect(screen.getByTestId('day')).toHaveTextContent('Hoy');
  jest.useFakeTimers({ now: now.getTime() + 24 * 60 * 60 * 1000, doNotFake: ['setImmediate'] });
  await comeToForeground();
  expect(screen.getByTestId('day')).toHaveTextContent('Ayer');
  jest.useRealTimers();
});
