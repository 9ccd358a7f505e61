/*
 * Formats seconds as a time and wraps the text in a colour, green unless the caller passes
 * another.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';

/** A duration in colour, as markup. */
export function colouredTime(seconds: number, color: string = ColorUtil.GREEN_STR): string {
  return HtmlUtil.color(TimeUtil.getTimeStrBySeconds7(seconds), color);
}
