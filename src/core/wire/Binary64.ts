/** The number of values of one half. */
const HALF = 2 ** 32;

/** A whole number of 64 bits, stored in two halves, since a JavaScript number can't hold it exactly. */
export class Binary64 {
  /** The lower 32 bits, without a sign. */
  low: number;
  /** The upper 32 bits with their sign. */
  protected internalHigh: number;

  /** Makes the number from its halves. With one argument, that is the whole value. */
  constructor(low = 0, high = Math.trunc(low) / HALF) {
    this.low = low >>> 0;
    this.internalHigh = Math.floor(high) | 0;
  }

  /** The upper 32 bits. They have a sign, unless the class is unsigned. */
  get high(): number {
    return this.internalHigh;
  }

  set high(value: number) {
    this.internalHigh = Math.floor(value) | 0;
  }

  /** The value as an ordinary number, exact up to 2^53. */
  get value(): number {
    return this.high * HALF + this.low;
  }

  set value(value: number) {
    this.low = value >>> 0;
    this.high = Math.trunc(value) / HALF;
  }

  /** Divides by a small number and returns the remainder. */
  div(n: number): number {
    const carry = modulo(this.high, n);
    const rest = carry * HALF + this.low;
    this.high = (this.high - carry) / n;
    this.low = Math.floor(rest / n);
    return rest % n;
  }

  /** Multiplies by a small number. */
  mul(n: number): void {
    const low = this.low * n;
    this.high = this.high * n + Math.floor(low / HALF);
    this.low = modulo(low, HALF);
  }

  /** Adds a small number. */
  add(n: number): void {
    const low = this.low + n;
    this.high += Math.floor(low / HALF);
    this.low = modulo(low, HALF);
  }

  bitwiseNot(): void {
    this.low = ~this.low >>> 0;
    this.internalHigh = ~this.internalHigh;
  }
}

/** The remainder of a division that rounds down. It is never below 0. */
function modulo(value: number, n: number): number {
  return value - Math.floor(value / n) * n;
}
