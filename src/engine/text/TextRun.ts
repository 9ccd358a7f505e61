/** A part of a text with its own look. Values that are missing are taken from the text field. */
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
  /** Small characters above or below the line. */
  script?: 'super' | 'sub';
  /** Additional space between the characters. It can be negative. */
  letterSpacing?: number;
  /** Makes the run a link. When it is tapped, the field sends `EngineEvent.LINK` with this text. "" is a link too. */
  link?: string;
  /** A picture that is shown in place of the text. */
  picture?: InlinePicture;
  /** This and `align` are valid for each line that begins with the run. */
  lineSpacing?: number;
  align?: TextAlign;
}

export type TextAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

/** The share of the free space that is before an aligned text. */
export const SHARE_AHEAD = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

export interface InlinePicture {
  /** The name of the resource. */
  source: string;
  width: number;
  height: number;
  /** The space on both sides. */
  marginX?: number;
  marginY?: number;
}

/** The character that stands for a picture in a plain text. */
export const PICTURE = '\ufffc';

/** A colour as it is written in markup and CSS. */
export function fromColor(color: number): string {
  return `#${color.toString(16).padStart(6, '0')}`;
}

/** Converts a colour in any of the forms that texts use. Undefined if it isn't a colour. */
export function toColor(value: number | string | undefined): number | undefined {
  if (typeof value !== 'string') return value;
  const digits = /^\s*(?:#|0x)?([\da-f]{6})\s*$/i.exec(value);
  return digits ? Number.parseInt(digits[1], 16) : undefined;
}
