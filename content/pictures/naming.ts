// What a picture's name says about it: its words, its number, and the character that stands for it.
import words from '../words.json';

const SPEECH = new Map(
  Object.entries(words as Record<string, string>).map(([word, text]) => [word.toLowerCase(), text]),
);

/** "mapItem_equipMakeTip_2" is map, item, equip, make, tip. */
export function wordsOf(name: string): string[] {
  return name
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .split(/[^A-Za-z]+/)
    .filter(Boolean)
    .map((word) => word.toLowerCase());
}

export function numberOf(name: string): number | null {
  const found = /(\d+)(?!.*\d)/.exec(name);
  return found ? Number(found[1]) : null;
}

/** The longest run of the name's words that has a text of its own; of equals, the last. */
export function textOf(name: string): string {
  const parts = name.match(/[A-Z]?[a-z]+|[A-Z]+(?![a-z])|\d+/g) ?? [];
  for (let length = parts.length; length; length--) {
    for (let from = parts.length - length; from >= 0; from--) {
      const run = parts.slice(from, from + length);
      for (const joint of ['', '_']) {
        const text = SPEECH.get(run.join(joint).toLowerCase());
        if (text) return text;
      }
    }
  }
  const first = wordsOf(name)[0] ?? '物';
  return first.slice(0, 1).toUpperCase();
}
