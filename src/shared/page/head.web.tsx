import { useEffect } from 'react';
import type { HeadProps } from './head';

/** The document's title. */
export const Head = ({ title }: HeadProps) => {
  useEffect(() => {
    if (title) document.title = title;
  }, [title]);
  return null;
};
