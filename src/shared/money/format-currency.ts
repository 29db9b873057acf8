import type { Money } from './money';

/** "$25,000", but "$12.50": cents only where there are any. The same in every language. */
export const formatCurrencyWithMinimalPrecision = (money: Money): string =>
  money.format({ precision: money.cents() === 0 ? 0 : 2 });
