import { fullAddress, streetAddress } from './address-formatters';
import { initializeLocalization } from './i18n';
import { en } from './texts/en';
import { es } from './texts/es';

beforeAll(() => initializeLocalization({ common: { en: () => en, es: () => es } }));

const springfield = { city: 'Springfield', state: 'IL', postalCode: '62704' };

test.each([
  ['123 Main St', 'Apt 4', '123 Main St\nApt 4', '123 Main St Apt 4, Springfield, IL 62704'],
  ['123 Main St', undefined, '123 Main St', '123 Main St, Springfield, IL 62704'],
  [' 123 Main St ', ' 4 ', '123 Main St\n 4 ', '123 Main St  4 , Springfield, IL 62704'],
  ['', ' Unit 9 ', 'Unit 9', 'Unit 9, Springfield, IL 62704'],
  [null, '  ', 'Address not found', 'Address not found, Springfield, IL 62704'],
])('writes the address "%s", "%s"', (address1, address2, street, full) => {
  const address = { ...springfield, address1, address2 };
  expect(streetAddress(address)).toBe(street);
  expect(fullAddress(address, false)).toBe(full);
  expect(fullAddress(address)).toBe(`${street}\nSpringfield, IL 62704`);
});

test('leaves no gap where a state or postal code is missing', () => {
  const address = { ...springfield, address1: '123 Main St' };
  expect(fullAddress({ ...address, postalCode: null }, false)).toBe('123 Main St, Springfield, IL');
  expect(fullAddress({ ...address, state: '' }, false)).toBe('123 Main St, Springfield, 62704');
});
