import { ColorUtil } from '#core/color/ColorUtil';
import { parseMarkup } from '#engine/text/markup';
import type { TextRun } from '#engine/text/TextRun';

type Text = string | number;

/**
 * Writes the markup of rich texts. These functions escape nothing, since their texts may have markup too. So pass texts
 * that players have written through `escapeMarkup` first.
 */
export class HtmlUtil {
  static color(text: Text, color: Text): string {
    return `<font color='${colour(color)}'>${text}</font>`;
  }

  static sizeColor(text: Text, color: Text | null = null, size = 0): string {
    return `<font ${size ? `size='${size}' ` : ''}${color === null ? '' : `color='${colour(color)}' `}>${text}</font>`;
  }

  static bold(text: Text): string {
    return `<b>${text}</b>`;
  }

  static u(text: Text): string {
    return `<u>${text}</u>`;
  }

  /** Sets the space between the lines. */
  static leading(leading: number, text: Text): string {
    return `<textformat leading='${leading}'>${text}</textformat>`;
  }

  static MakeLeading(text: Text, leading = 5): string {
    return HtmlUtil.leading(leading, text);
  }

  static letterspacing(spacing: number, text: Text): string {
    return `<font LETTERSPACING='${spacing}'>${text}</font>`;
  }

  static br(text: Text): string {
    return `${text}\n`;
  }

  static pStr(text: Text, align = 'left'): string {
    return `<p align='${align}'>${text}</p>`;
  }

  static img(source: string, hspace = 0, vspace = 0, align = 'right', width = 65, height = 65): string {
    const place = `hspace = '${hspace}' vspace = '${vspace}' align = '${align}'`;
    return `<img src = '${source}' ${place} width = '${width}' height = '${height}'>`;
  }

  /** A link. When it is tapped, the text field sends `EngineEvent.LINK` with the text in `event`. */
  static href(text: Text, event: Text, color: Text = ColorUtil.RED_STR): string {
    return HtmlUtil.hrefNoColor(HtmlUtil.color(text, color), event);
  }

  static hrefNoColor(text: Text, event: Text): string {
    return `<a href="event:${event}">${text}</a>`;
  }

  static hrefAndUWithOutColor(text: Text, event: Text): string {
    return HtmlUtil.u(HtmlUtil.hrefNoColor(text, event));
  }

  static hrefAndU(text: Text, event: Text, color: Text = ColorUtil.RED_STR): string {
    return HtmlUtil.u(HtmlUtil.href(text, event, color));
  }

  static hrefAndUWithBold(text: Text, event: Text, color: Text = ColorUtil.RED_STR): string {
    return HtmlUtil.u(HtmlUtil.href(HtmlUtil.bold(text), event, color));
  }

  /** The text without its markup, on one line. */
  static removeHtml(markup: string): string {
    return HtmlUtil.parser(markup)
      .map(({ text }) => text)
      .join('')
      .replace(/\s*\n\s*/g, '');
  }

  /** The parts of a text with markup. Each part has its own format. */
  static parser(markup: string): TextRun[] {
    return parseMarkup(markup);
  }
}

/** A colour can also be a number, since some callers pass the colour of a label. */
function colour(value: Text): string {
  return typeof value === 'number' ? `#${value.toString(16).padStart(6, '0')}` : value;
}
