import { useTranslation } from 'react-i18next';

/**
 * A formatter for use in a component: `const formatDate = useFormatter(dateFormatter)`. Its texts
 * follow the reader's language and clock. Called directly, a formatter keeps its first answer: React's
 * compiler sees the same date and can't know that "Today" is now "Hoy", or yesterday.
 */
export function useFormatter<Arguments extends unknown[], Result extends string | undefined>(
  format: (...values: Arguments) => Result,
): (...values: Arguments) => Result {
  'use no memo'; // Another function at every render is what makes the component ask again.
  useTranslation(); // Renders again whenever the app comes back, in another language or not.
  return (...values) => format(...values);
}
