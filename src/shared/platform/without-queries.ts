const word = /[^\s"'<>]+/g;

/**
 * The text with every address in it cut before its query or fragment: names, tokens and codes stand
 * there, and they are nobody's business in a log or an event.
 */
export const withoutQueries = (text: string): string =>
  text.replace(word, (address) => {
    const [path = ''] = address.split(/[?#]/, 1);
    return path.includes('/') ? path : address;
  });
