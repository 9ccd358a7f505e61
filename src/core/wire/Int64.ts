import { Binary64 } from './Binary64';
import { isRadix, UInt64 } from './UInt64';

/** A number that takes 64 bits on the wire, such as a player's id; the client keeps ids as its decimal text. */
export class Int64 extends Binary64 {
  /** Reads a text; null when it is no number. Without a radix, "0x" in front (after a minus) means 16. */
  static parseInt64(text: string, radix = 0): Int64 | null {
    const negative = text.startsWith('-');
    const parsed = UInt64.parseUInt64(negative ? text.slice(1) : text, radix);
    if (!parsed) return null;
    if (negative) negate(parsed);
    return new Int64(parsed.low, parsed.high);
  }

  /** The value of an id as the client keeps it; throws when the text is no number. */
  static of(id: string): Int64 {
    const parsed = Int64.parseInt64(id);
    if (!parsed) throw new TypeError(`"${id}" is no number`);
    return parsed;
  }

  /** The digits in a radix from 2 to 36, with a minus below 0; the empty text for any other radix. */
  override toString(radix = 10): string {
    if (!isRadix(radix)) return '';
    const value = this.value;
    // Nearly all ids and sums are that small, and the engine writes them much faster.
    if (Number.isSafeInteger(value)) return value.toString(radix);
    const size = new UInt64(this.low, this.high);
    if (value < 0) negate(size);
    return (value < 0 ? '-' : '') + size.toString(radix);
  }
}

/** Changes the sign in two's complement. */
function negate(value: Binary64): void {
  value.bitwiseNot();
  value.add(1);
}
