/** A table with the same keys as `Table`, in another language. */
export type TranslationOf<Table> = {
  readonly [Key in keyof Table]: Table[Key] extends string ? string : TranslationOf<Table[Key]>;
};
