import { lettersAndDigits } from '@/shared/localization/same-text';
import { sanitizePhoneNumber } from '@/shared/localization/phone-number';

/** As the post shortens them. */
const streetWords: Record<string, string> = {
  apartment: 'apt',
  avenue: 'ave',
  boulevard: 'blvd',
  building: 'bldg',
  circle: 'cir',
  court: 'ct',
  drive: 'dr',
  east: 'e',
  floor: 'fl',
  highway: 'hwy',
  lane: 'ln',
  north: 'n',
  northeast: 'ne',
  northwest: 'nw',
  parkway: 'pkwy',
  place: 'pl',
  road: 'rd',
  south: 's',
  southeast: 'se',
  southwest: 'sw',
  square: 'sq',
  street: 'st',
  suite: 'ste',
  terrace: 'ter',
  west: 'w',
};

const streetOf = (line: string) =>
  lettersAndDigits(line.toLowerCase().replaceAll(/[a-z]+/g, (word) => streetWords[word] ?? word));
/** With the country's code or without. */
const numberOf = (text: string) => sanitizePhoneNumber(text).replace(/^1(?=\d{10}$)/, '');
/** The post adds four digits to the five. */
const postalCodeOf = (text: string) => lettersAndDigits(text).replace(/^(\d{5})\d{4}$/, '$1');

/** What a field means, however it is written. */
const readers: Record<string, (text: string) => string> = {
  address: streetOf,
  address1: streetOf,
  address2: streetOf,
  number: numberOf,
  phoneNumber: numberOf,
  postalCode: postalCodeOf,
};

const textIn = (record: object, name: string) =>
  String((record as Record<string, unknown>)[name] ?? '').trim();

/**
 * Whether a record holds all that a form does, in the server's own writing. A field that is empty may be
 * missing there. When only the writing was corrected, the record must no longer be as `before`.
 */
export const isSaved = (values: Record<string, string>, record: object, before?: object) =>
  Object.entries(values).every(([name, value]) => {
    const known = textIn(record, name);
    if (known === value.trim()) return true;
    if (before && known === textIn(before, name)) return false;
    const read = readers[name] ?? lettersAndDigits;
    return read(known) === read(value);
  });

export const trimmed = <Values extends Record<string, string>>(values: Values) =>
  Object.fromEntries(Object.entries(values).map(([name, text]) => [name, text.trim()])) as Values;
