import { i18n, initializeLocalization } from '@/shared/localization/i18n';
import { loadIntlPolyfills } from './intl-polyfills';

const table = (photo: string, photos: string) => () => ({
  photos_one: photo,
  photos_other: photos,
  names: '{{names, list}}',
});

test('plurals and lists work in an engine without their rules', async () => {
  // What the phone's engine has of Intl.
  const { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales } = Intl;
  Object.defineProperty(globalThis, 'Intl', {
    value: { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales },
  });
  loadIntlPolyfills();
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
  expect(await read('es')).toEqual(['0 fotos', '1 foto', '2 fotos', 'Ana, Leo y Eva']);
  expect(await read('fr')).toContain('1 photo');
});
