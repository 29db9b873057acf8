import { Money } from '@/shared/money/money';

/** "300k": the texts around it have the dollar sign. */
export const writeThousands = ({ value }: Money): string =>
  new Money(Math.round(value / 1_000)).format({ precision: 0, pattern: '#k' });
