import { single } from '#engine/base/single';
import { escapeMarkup } from '#engine/text/markup';
import { ColorUtil } from '../color/ColorUtil';

type TagHandler = (name: string, closing: boolean, value: string | null) => string | null;

/** Converts texts with tags in square brackets to markup: "[b]bold[/b]", "[color=#ff0000]red[/color]". */
export class UBBParser {
  smallFontSize = 12;
  normalFontSize = 14;
  largeFontSize = 16;
  /** The size of every picture. With a width of 0, pictures keep their own size. */
  defaultImgWidth = 0;
  defaultImgHeight = 0;

  private text = '';
  private readPosition = 0;
  private readonly handlers = new Map<string, TagHandler>([
    ['url', this.onTag_URL],
    ['img', this.onTag_IMG],
    ['b', this.onTag_Simple],
    ['i', this.onTag_Simple],
    ['u', this.onTag_Simple],
    ['sup', this.onTag_Simple],
    ['sub', this.onTag_Simple],
    ['color', this.onTag_COLOR],
    ['font', this.onTag_FONT],
    ['size', this.onTag_SIZE],
  ]);

  static get inst(): UBBParser {
    return single(UBBParser);
  }

  parse(text: string): string {
    this.text = text;
    let at = 0;
    for (;;) {
      const start = this.text.indexOf('[', at);
      const end = start < 0 ? -1 : this.text.indexOf(']', start);
      if (end < 0) return this.text;
      const closing = this.text[start + 1] === '/';
      const body = this.text.slice(start + (closing ? 2 : 1), end);
      const name = body.split('=', 1)[0].toLowerCase().trim();
      const value = body.includes('=') ? body.slice(body.indexOf('=') + 1) : null;
      this.readPosition = end + 1;
      const handler = this.handlers.get(name);
      if (!handler) {
        at = this.readPosition;
        continue;
      }
      const markup = handler.call(this, name, closing, value) ?? '';
      this.text = this.text.slice(0, start) + markup + this.text.slice(this.readPosition);
      // Reading goes on after the value. A bracket inside the value must not be read as a tag.
      at = start + markup.length;
    }
  }

  /** The text up to the next tag; null if there is no other tag. With `consume`, the text is skipped and not shown. */
  getTagText(consume = false): string | null {
    const end = this.text.indexOf('[', this.readPosition);
    if (end < 0) return null;
    const text = this.text.slice(this.readPosition, end);
    if (consume) this.readPosition = end;
    return text;
  }

  onTag_URL(_name: string, closing: boolean, value: string | null): string | null {
    return closing ? '</a>' : `<a href="${quoted(value ?? this.getTagText() ?? '')}" target="_blank">`;
  }

  onTag_IMG(_name: string, closing: boolean, _value: string | null): string | null {
    const source = closing ? null : this.getTagText(true);
    if (!source) return null;
    const size = this.defaultImgWidth ? ` width="${this.defaultImgWidth}" height="${this.defaultImgHeight}"` : '';
    return `<img src="${quoted(source)}"${size}/>`;
  }

  onTag_Simple(name: string, closing: boolean, _value: string | null): string | null {
    return closing ? `</${name}>` : `<${name}>`;
  }

  onTag_COLOR(_name: string, closing: boolean, value: string | null): string | null {
    if (closing) return '</font>';
    const quality = Number(value);
    const isQuality = quality >= 0 && quality <= 7;
    return `<font color="${isQuality ? ColorUtil.getPropColorStr(quality) : quoted(value ?? '')}">`;
  }

  onTag_FONT(_name: string, closing: boolean, value: string | null): string | null {
    return closing ? '</font>' : `<font face="${quoted(value ?? '')}">`;
  }

  onTag_SIZE(_name: string, closing: boolean, value: string | null): string | null {
    return closing ? '</font>' : `<font size="${quoted(this.toSize(value ?? 'normal'))}">`;
  }

  private toSize(value: string): string {
    if (value === 'normal') return String(this.normalFontSize);
    if (value === 'small') return String(this.smallFontSize);
    if (value === 'large') return String(this.largeFontSize);
    return /^[+-]/.test(value) ? String(this.smallFontSize + (Number.parseInt(value, 10) || 0)) : value;
  }
}

/** Escapes quotation marks and angle brackets in an attribute's value. Entities in it stay as they are. */
function quoted(value: string): string {
  return value.replace(/["<>]/g, escapeMarkup);
}
