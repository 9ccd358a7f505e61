/** A stretch of text of one look. What it leaves out it takes from the field that shows it. */
export interface TextRun {
  text: string;
  /** A number, "#rrggbb" or "0xrrggbb". */
  color?: number | string;
  size?: number;
  /** The font family. */
  face?: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** Small characters, above the line or below. */
  script?: 'super' | 'sub';
  /** More room between the characters, or less. */
  letterSpacing?: number;
  /** What the field's link event tells when the run is tapped; "" is a link too. */
  link?: string;
  /** Takes the place of the text. */
  picture?: InlinePicture;
  /** The rest holds for every line that begins with the run. */
  lineSpacing?: number;
  align?: TextAlign;
}

export type TextAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

/** How much of the free room lies before what is aligned. */
export const SHARE_AHEAD = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

export interface InlinePicture {
  /** The name of the resource. */
  source: string;
  width: number;
  height: number;
  /** Room on either side. */
  marginX?: number;
  marginY?: number;
}

/** The character that stands for a picture in a plain text. */
export const PICTURE = '\ufffc';

/** A colour as markup and style sheets write it. */
export function fromColor(color: number): string {
  return `#${color.toString(16).padStart(6, '0')}`;
}

/** A colour in any of the forms that texts use; nothing for what isn't one. */
export function toColor(value: number | string | undefined): number | undefined {
  if (typeof value !== 'string') return value;
  const digits = /^\s*(?:#|0x)?([\da-f]{6})\s*$/i.exec(value);
  return digits ? Number.parseInt(digits[1], 16) : undefined;
}
