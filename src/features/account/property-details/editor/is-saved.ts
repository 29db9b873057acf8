/** Whether a record holds all that a form does. A field that is empty may be missing there. */
export const isSaved = (values: Record<string, string>, record: object) =>
  Object.entries(values).every(
    ([name, value]) =>
      String((record as Record<string, unknown>)[name] ?? '').trim() === value.trim(),
  );

export const trimmed = <Values extends Record<string, string>>(values: Values) =>
  Object.fromEntries(Object.entries(values).map(([name, text]) => [name, text.trim()])) as Values;
