import { endOfCharacter, isHan, mayBreak } from './characters';
import { Font } from './Font';
import { PICTURE, SHARE_AHEAD, type TextAlign, type TextRun, type VerticalAlign } from './TextRun';

/** The text for `layOut`, with its look and the available space. */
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
  /** The available width and height. NaN for no limit. */
  readonly roomX: number;
  readonly roomY: number;
}

/** The part of a run that is on one line. */
export interface Span {
  readonly run: TextRun;
  readonly font: Font;
  readonly size: number;
  readonly characters: readonly string[];
  /** The distance from each character to the next one. */
  readonly widths: readonly number[];
  x: number;
  /** The base line of the characters. */
  y: number;
  readonly width: number;
}

interface Line {
  x: number;
  y: number;
  /** The width without spaces at the end. */
  readonly width: number;
  readonly height: number;
  readonly spans: readonly Span[];
}

export interface TextLayout {
  /** The lines that fit, and always the first one. */
  readonly lines: readonly Line[];
  /** The size of the whole text, including lines that don't fit. */
  readonly width: number;
  readonly height: number;
}

/** The look of a run, with the missing values taken from the text field. */
interface Style {
  readonly run: TextRun;
  readonly font: Font;
  /** The font size without `script`, which decides the height of the line. */
  readonly full: number;
  readonly size: number;
  /** How far the characters are above the others. Negative if they are below. */
  readonly raise: number;
}

/** The size of small characters, and how far they are moved up, relative to the full font size. */
const SCRIPT = { size: 0.6, super: 0.36, sub: -0.1 };
/** A tolerance for rounding errors, so that a text fits into a box of its own width. */
export const ROUNDING = 0.01;
const EMPTY: TextLayout = { lines: [], width: 0, height: 0 };

// The characters that `layOut` is working on. The arrays are used again for each text, since some labels change in
// every frame.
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
  // A line is shown if at least its upper half fits, since the heights in skins are seldom exact.
  const shown = lines.filter(({ y, height }, i) => !i || !(y + height / 2 > box.roomY));
  return { lines: shown, width, height };
}

/** Adds the characters of a run to the arrays above. */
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
    // Spaces can be beyond the edge, since they are invisible.
    if (wraps && x > roomX + ROUNDING && i > start && characters[i] !== ' ')
      return withCompany(start, lastBreak(start, i));
  }
  return count;
}

/** The last place before `end` at which the line can end. If a word is longer than the line, it is broken at `end`. */
function lastBreak(start: number, end: number): number {
  for (let at = end; at > start; at--) if (mayBreak(characters[at - 1], characters[at])) return at;
  return end;
}

/**
 * If a single character would be alone on the last line, the one before it is moved there too, since it looks better.
 */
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
  // The largest characters of a line decide its height and its base line.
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
      // If the text isn't wrapped, the line is cut off between two characters.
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

/** Aligns the lines within the available space, or within the width of the text. */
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
