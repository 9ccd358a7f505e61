import { Binary64 } from './Binary64';

const DIGITS = '0123456789abcdefghijklmnopqrstuvwxyz';

/** A whole number of 64 bits without a sign. */
export class UInt64 extends Binary64 {
  override get high(): number {
    return this.internalHigh >>> 0;
  }

  override set high(value: number) {
    super.high = value;
  }

  /** Reads a text; null if it isn't a number. Without a radix, a text that begins with "0x" is hexadecimal. */
  static parseUInt64(text: string, radix = 0): UInt64 | null {
    let digits = text;
    if (radix === 0) {
      radix = text.startsWith('0x') ? 16 : 10;
      if (radix === 16) digits = text.slice(2);
    }
    if (!isRadix(radix)) return null;
    const result = new UInt64();
    for (const character of digits.toLowerCase()) {
      const digit = DIGITS.indexOf(character);
      if (digit < 0 || digit >= radix) return null;
      result.mul(radix);
      result.add(digit);
    }
    return result;
  }

  /** The number as a text, in a radix from 2 to 36. Empty for any other radix. */
  override toString(radix = 10): string {
    if (!isRadix(radix)) return '';
    const rest = new UInt64(this.low, this.high);
    let digits = '';
    while (rest.high > 0) digits = DIGITS[rest.div(radix)] + digits;
    return rest.low.toString(radix) + digits;
  }
}

export function isRadix(radix: number): boolean {
  return radix >= 2 && radix <= 36;
}
