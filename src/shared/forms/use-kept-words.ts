import { swallowErrors } from 'design-system';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  useWatch,
  type FieldValues,
  type Path,
  type PathValue,
  type UseFormReturn,
} from 'react-hook-form';
import { useWhen } from '@/shared/hooks/use-when';
import { readDate } from '@/shared/localization/read-date';
import { writeDate } from '@/shared/localization/write-date';
import { ResidentStorer } from '@/shared/storage/resident-storer';

const keyOf = (scope: string) => `words/${scope}`;

/** Midnight without a zone: the phone may be in another one when it reads the day again. */
const midnight = /^\d{4}-\d{2}-\d{2}T00:00$/;
const writeDay = (value: unknown) =>
  value instanceof Date ? readDate(value) && `${writeDate(value)}T00:00` : value;
const readDay = (_name: string, value: unknown) =>
  typeof value === 'string' && midnight.test(value) ? readDate(value) : value;

export function readWords(scope: string): Record<string, unknown> | undefined {
  try {
    return JSON.parse(ResidentStorer.getItem(keyOf(scope)) ?? '', readDay);
  } catch {
    return undefined;
  }
}

/** No failure of the store is worth more than the words. */
const writeWords = swallowErrors((scope: string, words: Record<string, unknown>) => {
  if (Object.keys(words).length > 0) ResidentStorer.setItem(keyOf(scope), JSON.stringify(words));
  else ResidentStorer.removeItem(keyOf(scope));
});

type Options<Values> = {
  /** The form holds something that the server doesn't have. */
  hasChanges: boolean;
  /** The record that fills the fields is still to come. */
  isLoading?: boolean;
  /** What the phone may write down of all that the form holds. */
  wordsOf: (values: Values) => Partial<Values>;
};

/**
 * Keeps what a resident is typing, as the phone may end the app while they look something up in another. The
 * next form of the same scope begins with it. What they haven't changed comes from the record, which may be
 * newer by then.
 */
export function useKeptWords<Values extends FieldValues, Output>(
  form: UseFormReturn<Values, unknown, Output>,
  scope: string,
  { hasChanges, isLoading = false, wordsOf }: Options<Values>,
) {
  const [kept, setKept] = useState(() => readWords(scope));
  const [isKept, setIsKept] = useState(false);
  useWhen(!isLoading && kept, (words) => {
    setKept(undefined);
    setIsKept(true);
    for (const [name, value] of Object.entries(words)) {
      const path = name as Path<Values>;
      if (form.getFieldState(path).isDirty) continue;
      form.setValue(path, (value ?? undefined) as PathValue<Values, Path<Values>>, {
        shouldDirty: true,
      });
    }
  });

  useWhen(isKept && !hasChanges, () => setIsKept(false));

  const values = useWatch({ control: form.control }) as Values;
  const keep = useEffectEvent(() => {
    if (kept) return;
    const changed = Object.entries(hasChanges ? wordsOf(values) : {})
      .filter(([name]) => form.getFieldState(name as Path<Values>).isDirty)
      // What was emptied on purpose, such as a file, would be left out.
      .map(([name, value]) => [name, writeDay(value) ?? null]);
    writeWords(scope, Object.fromEntries(changed));
  });
  useEffect(() => keep(), [values, hasChanges, kept]);

  /** For a `KeptWordsNote`: what the form shows isn't all from today, nor on record. */
  return isKept;
}
