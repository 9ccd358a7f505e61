import { endOfCharacter, isHan, mayBreak } from './characters';
import { Font } from './Font';
import { PICTURE, SHARE_AHEAD, type TextAlign, type TextRun, type VerticalAlign } from './TextRun';

/** What is laid out, and into which room. */
export interface TextBox {
  readonly runs: readonly TextRun[];
  readonly size: number;
  readonly fontFamily: string;
  readonly bold: boolean;
  readonly italic: boolean;
  readonly lineSpacing: number;
  readonly textAlign: TextAlign;
  readonly verticalAlign: VerticalAlign;
  readonly multiline: boolean;
  readonly wordWrap: boolean;
  /** NaN when the text has all the room that it needs. */
  readonly roomX: number;
  readonly roomY: number;
}

/** The part of a run that stands on one line. */
export interface Span {
  readonly run: TextRun;
  readonly font: Font;
  readonly size: number;
  readonly characters: readonly string[];
  /** How far each character moves the next one on. */
  readonly widths: readonly number[];
  x: number;
  /** Where the characters stand. */
  y: number;
  readonly width: number;
}

interface Line {
  x: number;
  y: number;
  /** Without the blanks before a break. */
  readonly width: number;
  readonly height: number;
  readonly spans: readonly Span[];
}

export interface TextLayout {
  /** Those that have room, and always the first. */
  readonly lines: readonly Line[];
  /** The size of the whole text, whatever the room. */
  readonly width: number;
  readonly height: number;
}

/** A run as its field completes it. */
interface Style {
  readonly run: TextRun;
  readonly font: Font;
  /** The size that counts for the line. */
  readonly full: number;
  readonly size: number;
  /** How far the characters stand above the others, or below. */
  readonly raise: number;
}

/** Small characters against the full size: how large, and how far up or down. */
const SCRIPT = { size: 0.6, super: 0.36, sub: -0.1 };
/** Widths are sums of fractions, and a text must have room in a box of its own width. */
const ROUNDING = 0.01;
const EMPTY: TextLayout = { lines: [], width: 0, height: 0 };

// The characters in work. Kept, since some labels change in every frame.
const characters: string[] = [];
const widths: number[] = [];
const styles: Style[] = [];
let count = 0;

export function layOut(box: TextBox): TextLayout {
  count = 0;
  for (const run of box.runs) take(run, box);
  if (!count) return EMPTY;
  const lines: Line[] = [];
  let width = 0;
  let height = 0;
  let spacing = 0;
  for (let at = 0; at < count; ) {
    const end = endOfLine(at, box);
    const line = buildLine(at, end, height + spacing, box);
    lines.push(line);
    width = Math.max(width, line.width);
    height = line.y + line.height;
    spacing = styles[at].run.lineSpacing ?? box.lineSpacing;
    at = characters[end] === '\n' ? end + 1 : end;
  }
  align(lines, width, height, box);
  // A line has room when its middle has: sizes in skins are seldom exact.
  const shown = lines.filter(({ y, height }, i) => !i || !(y + height / 2 > box.roomY));
  return { lines: shown, width, height };
}

/** Adds the characters of a run to those in work. */
function take(run: TextRun, box: TextBox): void {
  const { picture, script, letterSpacing = 0 } = run;
  const full = run.size ?? box.size;
  const font = Font.get(run.face ?? box.fontFamily, run.bold ?? box.bold, run.italic ?? box.italic);
  const size = script ? full * SCRIPT.size : full;
  const style = { run, font, full, size, raise: script ? full * SCRIPT[script] : 0 };
  if (picture) add(PICTURE, picture.width + 2 * (picture.marginX ?? 0), style);
  const text = picture ? '' : run.text;
  for (let at = 0; at < text.length; ) {
    const end = endOfCharacter(text, at);
    const character = text.slice(at, end);
    at = end;
    if (character === '\n' && box.multiline) add(character, 0, style);
    // Other control characters would show as boxes.
    else if (character >= ' ') add(character, font.width(character) * size + letterSpacing, style);
  }
}

function add(character: string, width: number, style: Style): void {
  characters[count] = character;
  widths[count] = width;
  styles[count++] = style;
}

function endOfLine(start: number, { roomX, wordWrap, multiline }: TextBox): number {
  const wraps = wordWrap && multiline;
  let x = 0;
  for (let i = start; i < count; i++) {
    if (characters[i] === '\n') return i;
    x += widths[i];
    // Blanks may hang over the edge, nobody sees them.
    if (wraps && x > roomX + ROUNDING && i > start && characters[i] !== ' ')
      return withCompany(start, lastBreak(start, i));
  }
  return count;
}

/** The last place before `end` where the line may break; a word that fills the line breaks where it must. */
function lastBreak(start: number, end: number): number {
  for (let at = end; at > start; at--) if (mayBreak(characters[at - 1], characters[at])) return at;
  return end;
}

/** One character alone on the last line looks like a slip: the one before it goes along. */
function withCompany(start: number, at: number): number {
  if (at - start < 4 || !isHan(characters[at - 1]) || !isHan(characters[at])) return at;
  let end = at + 1;
  while (end < count && !mayBreak(characters[end - 1], characters[end])) end++;
  const isLast = end === count || characters[end] === '\n';
  return isLast && mayBreak(characters[at - 2], characters[at - 1]) ? at - 1 : at;
}

function buildLine(start: number, end: number, y: number, box: TextBox): Line {
  const goesOn = end < count && characters[end] !== '\n';
  let last = end;
  while (goesOn && last > start && characters[last - 1] === ' ') last--;
  // The largest characters decide where all of the line stand.
  let main = styles[start];
  let height = 0;
  for (let i = start; i < Math.max(last, start + 1); i++) {
    const { picture } = styles[i].run;
    if (picture) height = Math.max(height, picture.height + 2 * (picture.marginY ?? 0));
    else height = Math.max(height, styles[i].full);
    if (styles[i].full > main.full) main = styles[i];
  }
  const baseline = y + height / 2 + main.font.middle * main.full;
  const spans: Span[] = [];
  let width = 0;
  for (let from = start, to = start; from < last; from = to) {
    const style = styles[from];
    const x = width;
    let shown = from;
    for (; to < last && styles[to] === style; to++) {
      width += widths[to];
      // What doesn't wrap is cut off between two characters.
      if (!(width > box.roomX + ROUNDING) || to === start) shown = to + 1;
    }
    spans.push({
      run: style.run,
      font: style.font,
      size: style.size,
      characters: characters.slice(from, shown),
      widths: widths.slice(from, shown),
      x,
      y: baseline - style.raise,
      width: width - x,
    });
  }
  return { x: 0, y, width, height, spans };
}

/** Moves the lines to where they belong in the room, or in the text's own width. */
function align(lines: readonly Line[], width: number, height: number, box: TextBox): void {
  const roomX = Number.isNaN(box.roomX) ? width : box.roomX;
  const free = Number.isNaN(box.roomY) ? 0 : box.roomY - height;
  const down = Math.max(0, free) * SHARE_AHEAD[box.verticalAlign];
  for (const line of lines) {
    const across = Math.max(0, roomX - line.width) * SHARE_AHEAD[line.spans[0]?.run.align ?? box.textAlign];
    line.x = across;
    line.y += down;
    for (const span of line.spans) {
      span.x += across;
      span.y += down;
    }
  }
}
