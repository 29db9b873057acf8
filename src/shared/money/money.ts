/** A number without rounding: `amount` has `scale` digits after its point. */
type Decimal = { amount: bigint; scale: number };

/** The nearest whole number; from the middle it is the greater one. */
const divideHalfUp = (dividend: bigint, divisor: bigint): bigint => {
  const [numerator, denominator] = [2n * dividend + divisor, 2n * divisor];
  const rest = numerator % denominator;
  return numerator / denominator - (rest !== 0n && rest < 0n !== denominator < 0n ? 1n : 0n);
};

const withScale = ({ amount, scale }: Decimal, digits: number): bigint =>
  scale <= digits
    ? amount * 10n ** BigInt(digits - scale)
    : divideHalfUp(amount, 10n ** BigInt(scale - digits));

const writeDecimal = (amount: bigint, scale: number): string => {
  const digits = String(amount < 0n ? -amount : amount).padStart(scale + 1, '0');
  const point = digits.length - scale;
  const text = scale === 0 ? digits : `${digits.slice(0, point)}.${digits.slice(point)}`;
  return amount < 0n ? `-${text}` : text;
};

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
    scale: fraction.length + Number(exponent),
  };
};

const toDecimal = (input: number | string) => {
  const decimal = readDecimal(input);
  if (!decimal) throw new RangeError('An amount must be a decimal number');
  return decimal;
};

const toCents = (dollars: number | string): bigint => withScale(toDecimal(dollars), 2);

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
    this.value = Number(writeDecimal(toCents(dollars), 2));
  }

  /** The amount that a number or a text ("12.5", "$1,234.50") holds, undefined if it holds none. */
  static read(input: unknown): Money | undefined {
    if (typeof input !== 'number' && typeof input !== 'string') return undefined;
    return readDecimal(input) && new Money(input);
  }

  private static ofCents(cents: bigint): Money {
    return new Money(writeDecimal(cents, 2));
  }

  add(other: Money): Money {
    return Money.ofCents(toCents(this.value) + toCents(other.value));
  }

  subtract(other: Money): Money {
    return Money.ofCents(toCents(this.value) - toCents(other.value));
  }

  multiply(factor: number): Money {
    const { amount, scale } = toDecimal(factor);
    return Money.ofCents(withScale({ amount: toCents(this.value) * amount, scale }, 0));
  }

  divide(divisor: number): Money {
    const { amount, scale } = toDecimal(divisor);
    return Money.ofCents(divideHalfUp(toCents(this.value) * 10n ** BigInt(scale), amount));
  }

  /** The hundredths of the amount, from -99 to 99. */
  cents(): number {
    return Number(toCents(this.value) % 100n);
  }

  equals(other: Money): boolean {
    return this.value === other.value;
  }

  /** "$1,234.50"; a negative amount has its minus before the dollar sign. */
  format({ precision = 2, pattern = '!#', negativePattern = `-${pattern}` }: MoneyFormat = {}) {
    const rounded = withScale(toDecimal(Math.abs(this.value)), precision);
    const [whole = '', fraction] = writeDecimal(rounded, precision).split('.');
    const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',');
    const digits = fraction ? `${grouped}.${fraction}` : grouped;
    return (this.value < 0 ? negativePattern : pattern).replace(/[!#]/g, (sign) =>
      sign === '!' ? '$' : digits,
    );
  }

  /** The decimal text that the API takes: "1234.50". */
  toString(): string {
    return writeDecimal(toCents(this.value), 2);
  }

  toJSON(): number {
    return this.value;
  }

  valueOf(): number {
    return this.value;
  }
}
