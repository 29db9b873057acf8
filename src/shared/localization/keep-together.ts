/** For what no line may end in, such as a date. */
export const keepTogether = (text: string) => text.replaceAll(' ', '\u00A0');
