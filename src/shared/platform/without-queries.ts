const word = /[^\s"'<>]+/g;
/** What follows is somebody's number or mail address, or a whole document. */
const personal = /^\(?(?:mailto|tel|sms|data):/i;

/** What follows lets anybody open the account. */
const secretPath = /(activations(?:\/|%2F)).+/i;

/**
 * The text with every address in it cut before its query or fragment: names, tokens and codes stand
 * there, and they are nobody's business in a log or an event.
 */
export const withoutQueries = (text: string): string =>
  text.replace(word, (address) => {
    const [scheme] = personal.exec(address) ?? [];
    if (scheme && scheme !== address) return `${scheme}…`;
    // An address may be a part of another, and is encoded then.
    const path = address.split(/[?#]|%3F|%23/i, 1)[0] ?? '';
    const isAddress = path.includes('/') || /=|%3D/i.test(address.slice(path.length));
    return (isAddress ? path : address).replace(secretPath, '$1…');
  });
