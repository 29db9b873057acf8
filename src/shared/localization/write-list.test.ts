import { i18n, initializeLocalization } from './i18n';
import { writeList } from './write-list';

const table = (photo: string, photos: string) => () => ({
  photos_one: photo,
  photos_other: photos,
  names: '{{names, list}}',
});

test('plurals and lists work in an engine without their rules', async () => {
  // What the phone's engine has of Intl.
  const { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales } = Intl;
  const browser = Intl;
  Object.defineProperty(globalThis, 'Intl', {
    configurable: true,
    value: { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales },
  });
  initializeLocalization({
    common: {
      en: table('{{count}} photo', '{{count}} photos'),
      es: table('{{count}} foto', '{{count}} fotos'),
    },
  });
  const read = async (language: string) => {
    const t = (await i18n.changeLanguage(language)) as (key: string, values: object) => string;
    return [0, 1, 2]
      .map((count) => t('photos', { count }))
      .concat(t('names', { names: ['Ana', 'Leo', 'Eva'] }));
  };

  expect(await read('en')).toEqual(['0 photos', '1 photo', '2 photos', 'Ana, Leo, and Eva']);
  expect(await read('es-MX')).toEqual(['0 fotos', '1 foto', '2 fotos', 'Ana, Leo y Eva']);
  expect(await read('fr')).toContain('1 photo');
  Object.defineProperty(globalThis, 'Intl', { value: browser });
});

test.each(['en', 'es'])('a list reads in %s as a browser writes it', (language) => {
  const browser = new Intl.ListFormat(language);
  for (const names of [
    [],
    ['Ana'],
    ['Ana', 'Leo'],
    ['Ana', 'Inés'],
    ['Ana', 'Leo', 'Hilda'],
    ['Ana', 'Hiatus'],
  ]) {
    expect(writeList(names, language)).toBe(browser.format(names));
  }
});
