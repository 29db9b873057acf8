/**
 * The phone's engine has no `Intl.ListFormat` and, by version, no `Intl.PluralRules`. Texts need both.
 * Browsers have them: no run in a browser shows that they are missing here.
 */
export const loadIntlPolyfills = () => {
  if (!('PluralRules' in Intl)) {
    require('@formatjs/intl-pluralrules/polyfill-force.js');
    require('@formatjs/intl-pluralrules/locale-data/en.js');
    require('@formatjs/intl-pluralrules/locale-data/es.js');
  }
  if (!('ListFormat' in Intl)) {
    require('@formatjs/intl-listformat/polyfill-force.js');
    require('@formatjs/intl-listformat/locale-data/en.js');
    require('@formatjs/intl-listformat/locale-data/es.js');
  }
};
