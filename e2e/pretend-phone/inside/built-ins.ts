// What the phone's engine has and this older one lacks. Nothing else belongs here: that the phone lacks
// a thing, too, is what the walk is to show.

const define = (target: object, members: Record<string, unknown>) => {
  for (const [name, value] of Object.entries(members)) {
    Object.defineProperty(target, name, { value, configurable: true, writable: true });
  }
};

function at(this: ArrayLike<unknown>, place: number) {
  return this[place < 0 ? this.length + place : place];
}
define(String.prototype, { at });
define(Object.getPrototypeOf(Uint8Array.prototype), { at });
define(Array.prototype, {
  at,
  toReversed(this: unknown[]) {
    return [...this].reverse();
  },
  toSpliced(this: unknown[], ...change: [number, number, ...unknown[]]) {
    const copy = [...this];
    copy.splice(...change);
    return copy;
  },
});

define(Promise, {
  allSettled: (promises: unknown[]) =>
    Promise.all(
      promises.map((promise) =>
        Promise.resolve(promise).then(
          (value) => ({ status: 'fulfilled', value }),
          (reason) => ({ status: 'rejected', reason }),
        ),
      ),
    ),
});

const digits = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const bitsOf = (value: number, count: number) => value.toString(2).padStart(count, '0');
const inGroups = (bits: string, size: number) => bits.match(new RegExp(`.{${size}}`, 'g')) ?? [];

define(globalThis, {
  btoa(text: string) {
    const bits = [...text].map((character) => bitsOf(character.charCodeAt(0), 8)).join('');
    const padded = bits.padEnd(Math.ceil(bits.length / 6) * 6, '0');
    const coded = inGroups(padded, 6).map((group) => digits[parseInt(group, 2)]);
    return coded.join('').padEnd(Math.ceil(coded.length / 4) * 4, '=');
  },
  atob(coded: string) {
    const bits = [...coded.replace(/=+$/, '')].map((digit) => bitsOf(digits.indexOf(digit), 6));
    return String.fromCharCode(...inGroups(bits.join(''), 8).map((byte) => parseInt(byte, 2)));
  },
  TextEncoder: class {
    encode = (text = '') =>
      Uint8Array.from(unescape(encodeURIComponent(text)), (byte) => byte.charCodeAt(0));
  },
  TextDecoder: class {
    decode = (bytes = new Uint8Array()) =>
      decodeURIComponent(escape(Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')));
  },
  /** Enough for every text to be drawn: how it reads in each language, browsers show. */
  Intl: {
    getCanonicalLocales: (names: string | string[] = []) => [names].flat(),
    NumberFormat: class {
      format = String;
      formatToParts = (value: number) => [{ type: 'integer', value: String(value) }];
      resolvedOptions = () => ({ locale: 'en-US' });
    },
    DateTimeFormat: class {
      format = (date = new Date()) => new Date(date).toISOString();
      resolvedOptions = () => ({ locale: 'en-US', timeZone: 'America/Los_Angeles' });
    },
  },
});
export {};
