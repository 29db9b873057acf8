/** "y" before the sound of another "i", as in "Ana e Inés". */
const and = (next: string, language?: string) => {
  if (!language?.startsWith('es')) return 'and';
  return /^(i|í|hi(?![ae])|hí)/i.test(next) ? 'e' : 'y';
};

/** The names as a sentence lists them. `Intl.ListFormat`, which does the same, is not on the phone. */
export function writeList(names: string[], language?: string): string {
  const last = names.at(-1) ?? '';
  if (names.length < 2) return last;
  const comma = names.length > 2 && !language?.startsWith('es') ? ',' : '';
  return `${names.slice(0, -1).join(', ')}${comma} ${and(last, language)} ${last}`;
}
