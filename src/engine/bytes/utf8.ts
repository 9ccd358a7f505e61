const decoder = new TextDecoder();

/** Asking the browser's decoder costs more than reading so many bytes here. */
const SHORT = 32;

/** Reads the UTF-8 text between two places. */
export function readUtf8(bytes: Uint8Array, start: number, end: number): string {
  const short = end - start <= SHORT ? readShort(bytes, start, end) : null;
  return short ?? decoder.decode(bytes.subarray(start, end));
}

/** Knows Latin and Chinese characters; null when there is anything else. */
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

/** What the first of so many bytes begins with. */
const LEADS = [0, 0, 0xc0, 0xe0, 0xf0];

/** Writes a text as UTF-8, for which there must be room for three bytes a character; returns where it ends. */
export function writeUtf8(text: string, bytes: Uint8Array, start: number): number {
  let at = start;
  for (const character of text) {
    let code = character.codePointAt(0) as number;
    // Half of a pair is no character; browsers write this one for it.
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
