const weights = [3, 7, 1, 3, 7, 1, 3, 7, 1];

/** Whether a bank in the United States can have this number: its last digit follows from the others. */
export function isValidRoutingNumber(value: unknown = ''): boolean {
  const number = String(value);
  if (!/^\d{9}$/.test(number) || number === '000000000') return false;
  const sum = weights.reduce((total, weight, place) => total + weight * Number(number[place]), 0);
  return sum % 10 === 0;
}
