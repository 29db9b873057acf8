import i18next from 'i18next';
import { useMemo, useSyncExternalStore } from 'react';

const follow = (onChange: () => void) => {
  i18next.on('languageChanged', onChange);
  return () => i18next.off('languageChanged', onChange);
};
/** Another list after each change, to the same language too. */
const readLanguages = () => i18next.languages;
const useLanguages = () => useSyncExternalStore(follow, readLanguages, readLanguages);

/** By this the library's own `Trans` follows the language. */
export const useRerenderOnEvents = () => void useLanguages();

/**
 * Stands for the hook of `react-i18next` in released apps. The library's own is made for texts that are
 * still on their way, and looks for that at each drawing; here they come with the app. To be dropped
 * when the library's costs no more.
 */
export function useTranslation(
  namespaces: string | readonly string[] = 'common',
  { keyPrefix }: { keyPrefix?: string } = {},
) {
  const languages = useLanguages();
  const names = String(namespaces);
  return useMemo(() => readTexts(languages, names, keyPrefix), [languages, names, keyPrefix]);
}

type Translate = (key: string, ...details: unknown[]) => string;

function readTexts([language = '']: readonly string[], names: string, keyPrefix?: string) {
  const scopeNs = names.split(',');
  const getTranslate = i18next.getFixedT as unknown as (...scope: unknown[]) => Translate;
  const translate = getTranslate(language, scopeNs[0], keyPrefix, { scopeNs });
  const prefix = keyPrefix ? `${keyPrefix}.` : '';

  /** Most texts stand in their table as they are shown. */
  const readPlain = (key: string) => {
    const text: unknown = i18next.getResource(language, scopeNs[0]!, prefix + key);
    return typeof text === 'string' && !/\{\{|\$t\(/.test(text) ? text : undefined;
  };
  const t: Translate = (key, ...details) =>
    (details.length === 0 && readPlain(key)) || translate(key, ...details);
  return { t: Object.assign(t, translate), i18n: i18next };
}
