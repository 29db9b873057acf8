import { i18n } from './i18n';

type Address = {
  address1?: string | null;
  address2?: string | null;
  city?: string | null;
  state?: string | null;
  postalCode?: string | null;
};

export const streetAddress = ({ address1, address2 }: Address, multiLine = true): string => {
  const street = address1?.trim();
  if (!street) return address2?.trim() || i18n.t('unitSelector.addressNotFound');
  return address2 ? `${street}${multiLine ? '\n' : ' '}${address2}` : street;
};

export const fullAddress = (address: Address, multiLine = true): string => {
  const { city, state, postalCode } = address;
  const street = streetAddress(address, multiLine);
  const place = `${city ?? ''}, ${[state, postalCode].filter(Boolean).join(' ')}`;
  return `${street}${multiLine ? '\n' : ', '}${place}`.trim();
};
