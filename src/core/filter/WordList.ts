import { ByteArray } from '#engine/bytes/ByteArray';
import { inflate } from '#engine/bytes/zlib';

const CHINESE = /[\u4e00-\u9fa5]/;
const LATIN = /[A-Za-z]/;
const NO_SEPARATOR = /[^`~!@#%_\-=:"<>;',*.?+$^[\](){}|/\\；‘《》？，。、“”：\s]/;

/** Words that are also found if other characters stand between theirs, as in "b-a-d". */
interface SplitWords {
  readonly words: string[];
  /** The characters that are compared. All others are ignored. */
  readonly counts: RegExp;
}

/** The words that players may not write. */
export class WordList {
  private readonly words: string[] = [];
  private readonly mixed: SplitWords = { words: [], counts: NO_SEPARATOR };
  private readonly chinese: SplitWords = { words: [], counts: CHINESE };
  private readonly latin: SplitWords = { words: [], counts: LATIN };

  /** Unpacks the list. Throws if it is damaged. */
  constructor(packed: Uint8Array) {
    const bytes = new ByteArray(inflate(packed));
    bytes.littleEndian = true;
    while (bytes.bytesAvailable) {
      const word = bytes.readText(bytes.readUnsignedShort());
      if (!word) continue;
      this.words.push(word);
      const allIn = (kind: RegExp) => [...word].every((character) => kind.test(character));
      (allIn(CHINESE) ? this.chinese : allIn(LATIN) ? this.latin : this.mixed).words.push(word);
    }
  }

  /** Replaces each character of a forbidden word by "*". */
  mask(text: string): string {
    let masked = text;
    for (const word of this.words) {
      if (masked.includes(word)) masked = masked.split(word).join('*'.repeat(word.length));
    }
    for (const split of [this.mixed, this.chinese, this.latin]) masked = maskSplit(masked, split);
    return masked;
  }
}

function maskSplit(text: string, { words, counts }: SplitWords): string {
  const characters = text.split('');
  for (;;) {
    const places = characters.flatMap((character, place) => (counts.test(character) ? place : []));
    // Each character is converted on its own and cut to one character, since some become two in lower case. That would
    // shift the positions.
    const reduced = places.map((place) => characters[place].toLowerCase()[0]).join('');
    const word = reduced && words.find((word) => reduced.includes(word));
    if (!word) return characters.join('');
    const start = reduced.indexOf(word);
    for (const place of places.slice(start, start + word.length)) characters[place] = '*';
  }
}
