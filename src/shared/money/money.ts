import {
  add,
  dinero,
  halfUp,
  multiply,
  subtract,
  toDecimal,
  toSnapshot,
  transformScale,
  USD,
  type Dinero,
} from 'dinero.js/bigint';

type Decimal = { amount: bigint; scale: bigint };

const readDecimal = (input: number | string): Decimal | undefined => {
  // The sixteenth digit of a number is noise of its binary form: 0.1 + 0.2 is 0.30000000000000004.
  const text = typeof input === 'number' ? input.toPrecision(15) : input.replace(/[$,\s]/g, '');
  const match = /^([+-]?)(\d*)\.?(\d*)(?:e-(\d+))?$/.exec(text);
  if (!match) return undefined;
  const [, sign, whole = '', fraction = '', exponent = '0'] = match;
  if (whole + fraction === '') return undefined;
  const digits = BigInt(whole + fraction);
  return {
    amount: sign === '-' ? -digits : digits,
    scale: BigInt(fraction.length + Number(exponent)),
  };
};

const toDecimalParts = (input: number | string) => {
  const decimal = readDecimal(input);
  if (!decimal) throw new RangeError('An amount must be a decimal number');
  return decimal;
};

const toDollars = (input: number | string) => dinero({ ...toDecimalParts(input), currency: USD });

const toCents = (dollars: Dinero<bigint>) => transformScale(dollars, 2n, halfUp);

type MoneyFormat = {
  /** Digits after the point, 2 by default. */
  precision?: number;
  /** "#" stands for the number, "!" for the dollar sign. */
  pattern?: string;
  negativePattern?: string;
};

/**
 * An amount of US dollars in whole cents; halves of a cent go up. All arithmetic is exact, and
 * amounts can be compared with `<` and `>`.
 */
export class Money {
  /** The amount in dollars, for comparisons and display. Calculate with the methods. */
  readonly value: number;

  /** Throws for a text that holds no number. For input that may be anything there is `Money.read`. */
  constructor(dollars: number | string) {
    this.value = Number(toDecimal(toCents(toDollars(dollars))));
  }

  /** The amount that a number or a text ("12.5", "$1,234.50") holds, undefined if it holds none. */
  static read(input: unknown): Money | undefined {
    if (typeof input !== 'number' && typeof input !== 'string') return undefined;
    return readDecimal(input) && new Money(input);
  }

  add(other: Money): Money {
    return new Money(toDecimal(add(toDollars(this.value), toDollars(other.value))));
  }

  subtract(other: Money): Money {
    return new Money(toDecimal(subtract(toDollars(this.value), toDollars(other.value))));
  }

  multiply(factor: number): Money {
    return new Money(toDecimal(multiply(toDollars(this.value), toDecimalParts(factor))));
  }

  divide(divisor: number): Money {
    const { amount, scale } = toDecimalParts(divisor);
    const dollars = toCents(toDollars(this.value));
    const cents = toSnapshot(dollars).amount * 10n ** scale;
    const quotient =
      amount < 0n
        ? halfUp(-cents, -amount, dollars.calculator)
        : halfUp(cents, amount, dollars.calculator);
    return new Money(toDecimal(dinero({ amount: quotient, currency: USD })));
  }

  /** The hundredths of the amount, from -99 to 99. */
  cents(): number {
    return Number(toSnapshot(toCents(toDollars(this.value))).amount % 100n);
  }

  equals(other: Money): boolean {
    return this.value === other.value;
  }

  /** "$1,234.50"; a negative amount has its minus before the dollar sign. */
  format({ precision = 2, pattern = '!#', negativePattern = `-${pattern}` }: MoneyFormat = {}) {
    const rounded = transformScale(toDollars(Math.abs(this.value)), BigInt(precision), halfUp);
    const [whole = '', fraction] = toDecimal(rounded).split('.');
    const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',');
    const digits = fraction ? `${grouped}.${fraction}` : grouped;
    return (this.value < 0 ? negativePattern : pattern).replace(/[!#]/g, (sign) =>
      sign === '!' ? '$' : digits,
    );
  }

  /** The decimal text that the API takes: "1234.50". */
  toString(): string {
    return toDecimal(toCents(toDollars(this.value)));
  }

  toJSON(): number {
    return this.value;
  }

  valueOf(): number {
    return this.value;
  }
}
