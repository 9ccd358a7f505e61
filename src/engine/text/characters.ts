/** Characters that never begin a line. */
const CLOSING = new Set('，。、；：？！）】》」』〉〕〗”’…—～·％℃,.;:?!)]}%>');
/** Characters that never end a line. */
const OPENING = new Set('（【《「『〈〔〖“‘([{<￥$#');
const WORD = /[\w\u00c0-\u024f'+\-/@&]/;

/** Whether a line can end between two characters. It can't within Latin words and numbers, or before a full stop. */
export function mayBreak(before: string, after: string): boolean {
  if (isHan(before) && isHan(after)) return true;
  if (after === ' ') return false;
  if (before === ' ') return true;
  if (CLOSING.has(after) || OPENING.has(before)) return false;
  if (before === '.' || before === ',' || before === ':') return !/\d/.test(after);
  return !(WORD.test(before) && WORD.test(after));
}

/** The end of the character that begins at `at`. Accents, skin tones and joined emojis belong to it. */
export function endOfCharacter(text: string, at: number): number {
  let end = at + unitsAt(text, at);
  for (;;) {
    const next = text.charCodeAt(end);
    if (next === 0x200d) end += 1 + unitsAt(text, end + 1);
    else if (isMark(next)) end++;
    else if (next === 0xd83c && joinsPair(text, at, end)) end += 2;
    else return Math.min(end, text.length);
  }
}

export function isHan(character: string): boolean {
  return character >= '\u4e00' && character <= '\u9fff';
}

function unitsAt(text: string, at: number): number {
  const high = text.charCodeAt(at) & 0xfc00;
  return high === 0xd800 && (text.charCodeAt(at + 1) & 0xfc00) === 0xdc00 ? 2 : 1;
}

function isMark(code: number): boolean {
  return (code >= 0x300 && code < 0x370) || (code >= 0xfe00 && code < 0xfe10) || code === 0x20e3;
}

/**
 * Whether a pair of code units belongs to the character before it. This is so for a skin tone after any emoji, and for
 * the second letter of a flag.
 */
function joinsPair(text: string, at: number, end: number): boolean {
  const low = text.charCodeAt(end + 1);
  const letter = (code: number) => code >= 0xdde6 && code <= 0xddff;
  return (
    low >= 0xdffb ||
    (letter(low) && end === at + 2 && text.charCodeAt(at) === 0xd83c && letter(text.charCodeAt(at + 1)))
  );
}
