import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import type { HeadProps } from './head';

/** The document's title, and the language in which it is to be read aloud. */
export const Head = ({ title }: HeadProps) => {
  const { resolvedLanguage } = useTranslation().i18n;
  useEffect(() => {
    if (title) document.title = title;
    if (resolvedLanguage) document.documentElement.lang = resolvedLanguage;
  }, [title, resolvedLanguage]);
  return null;
};
