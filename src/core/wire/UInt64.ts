import { Binary64 } from './Binary64';

const DIGITS = '0123456789abcdefghijklmnopqrstuvwxyz';

/** A whole number of 64 bits from 0 up. */
export class UInt64 extends Binary64 {
  override get high(): number {
    return this.internalHigh >>> 0;
  }

  override set high(value: number) {
    super.high = value;
  }

  /** Reads a text; null when it is no number. Without a radix, "0x" in front means 16. */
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

  /** The digits in a radix from 2 to 36; the empty text for any other. */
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
