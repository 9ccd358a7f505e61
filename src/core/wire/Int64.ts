import { Binary64 } from './Binary64';
import { isRadix, UInt64 } from './UInt64';

/** A number that is sent with 64 bits, such as a player's id. The client stores ids as decimal texts. */
export class Int64 extends Binary64 {
  /** Reads a text; null if it isn't a number. Without a radix, a text that begins with "0x" or "-0x" is hexadecimal. */
  static parseInt64(text: string, radix = 0): Int64 | null {
    const negative = text.startsWith('-');
    const parsed = UInt64.parseUInt64(negative ? text.slice(1) : text, radix);
    if (!parsed) return null;
    if (negative) negate(parsed);
    return new Int64(parsed.low, parsed.high);
  }

  /** The number for an id that is stored as a text. Throws if the text isn't a number. */
  static of(id: string): Int64 {
    const parsed = Int64.parseInt64(id);
    if (!parsed) throw new TypeError(`"${id}" is no number`);
    return parsed;
  }

  /** The number as a text, in a radix from 2 to 36. Empty for any other radix. */
  override toString(radix = 10): string {
    if (!isRadix(radix)) return '';
    const value = this.value;
    // Nearly all ids and amounts are small enough for an ordinary number, which is converted much faster.
    if (Number.isSafeInteger(value)) return value.toString(radix);
    const size = new UInt64(this.low, this.high);
    if (value < 0) negate(size);
    return (value < 0 ? '-' : '') + size.toString(radix);
  }
}

/** Changes the sign, by two's complement. */
function negate(value: Binary64): void {
  value.bitwiseNot();
  value.add(1);
}
