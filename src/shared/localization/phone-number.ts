const notADigit = /\D/g;

/** The digits alone, as a phone number is kept. */
export const sanitizePhoneNumber = (value: unknown) =>
  String(value ?? '').replaceAll(notADigit, '');

/** "(555) 010-0199": as far as it is typed, and with whatever is too much at its end. */
export const formatPhoneNumber = (value: unknown) => {
  const digits = sanitizePhoneNumber(value);
  if (digits.length < 4) return digits;
  const area = `(${digits.slice(0, 3)}) `;
  if (digits.length < 7) return area + digits.slice(3);
  return `${area}${digits.slice(3, 6)}-${digits.slice(6)}`;
};
