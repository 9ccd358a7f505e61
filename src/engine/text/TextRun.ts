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

/** A colour in any of the forms that texts use; what isn't one leaves the other. */
export function toColor(value: number | string | undefined, other: number): number {
  if (typeof value === 'number') return value;
  const digits = /^\s*(?:#|0x)?([\da-f]{6})\s*$/i.exec(value ?? '');
  return digits ? Number.parseInt(digits[1], 16) : other;
}
