import { isWeb, useTapGuard } from 'design-system';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';

/** Each page has it while it is in front: the document's title, and the language in which it is read aloud. */
export const Head = ({ title }: { title: string }) => {
  const { resolvedLanguage } = useTranslation().i18n;
  useTapGuard();
  useEffect(() => {
    if (!isWeb) return;
    if (title) document.title = title;
    if (resolvedLanguage) document.documentElement.lang = resolvedLanguage;
  }, [title, resolvedLanguage]);
  return null;
};
