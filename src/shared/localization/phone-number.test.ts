import { changePhoneNumber, formatPhoneNumber } from './phone-number';

test.each([
  ['no number', ''],
  ['555', '555'],
  ['5550', '(555) 0'],
  ['555.010.0199', '(555) 010-0199'],
  ['55501001999', '(555) 010-01999'],
  [null, ''],
])('writes %j as %j', (value, written) => {
  expect(formatPhoneNumber(value)).toBe(written);
});

test.each([
  ['typed', '555010019', '(555) 010-0199', '5550100199'],
  ['an eleventh digit typed at the end', '5550100199', '(555) 010-01997', '5550100199'],
  ['an eleventh digit typed inside', '5550100199', '(555) 0710-0199', '5550100199'],
  ['pasted with the country code', '', '+1 555-010-0199', '5550100199'],
  ['pasted over another number', '5550100142', '1 (555) 010-0199', '5550100199'],
  ['typed with the country code', '1555010019', '(155) 501-00199', '5550100199'],
  ['pasted from another country', '', '+44 20 7946 0123', '442079460123'],
  ['pasted with an extension', '', '555-010-0199 x7', '55501001997'],
  ['too long and shortened', '442079460123', '(442) 079-46012', '44207946012'],
])('a number %s', (_, before, text, digits) => {
  expect(changePhoneNumber(before, text)).toBe(digits);
});
