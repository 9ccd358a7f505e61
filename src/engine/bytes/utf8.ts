const decoder = new TextDecoder();

/** Up to this number of bytes, the code below is faster than the browser's decoder. */
const SHORT = 32;

/** Reads the UTF-8 text between two positions. */
export function readUtf8(bytes: Uint8Array, start: number, end: number): string {
  const short = end - start <= SHORT ? readShort(bytes, start, end) : null;
  return short ?? decoder.decode(bytes.subarray(start, end));
}

/** Reads a text of Latin and Chinese characters. Returns null if there are other ones. */
function readShort(bytes: Uint8Array, start: number, end: number): string | null {
  let text = '';
  for (let at = start; at < end; ) {
    const first = bytes[at++];
    if (first < 0x80) {
      text += String.fromCharCode(first);
    } else if (first > 0xe0 && first < 0xed && at + 1 < end) {
      const second = bytes[at++] ^ 0x80;
      const third = bytes[at++] ^ 0x80;
      if ((second | third) > 0x3f) return null;
      text += String.fromCharCode(((first & 0xf) << 12) | (second << 6) | third);
    } else {
      return null;
    }
  }
  return text;
}

/** The bits with which the first byte of a character begins, by the character's number of bytes. */
const LEADS = [0, 0, 0xc0, 0xe0, 0xf0];

/** Writes a text as UTF-8 and returns its end. There must be room for three bytes for each character. */
export function writeUtf8(text: string, bytes: Uint8Array, start: number): number {
  let at = start;
  for (const character of text) {
    let code = character.codePointAt(0) as number;
    // This is only half of a surrogate pair. Browsers replace it with U+FFFD.
    if (code >= 0xd800 && code < 0xe000) code = 0xfffd;
    const size = code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4;
    let shift = (size - 1) * 6;
    bytes[at++] = LEADS[size] | (code >> shift);
    while (shift > 0) {
      shift -= 6;
      bytes[at++] = 0x80 | ((code >> shift) & 0x3f);
    }
  }
  return at;
}
