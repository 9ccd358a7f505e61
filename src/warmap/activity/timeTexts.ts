import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';

/** The time that is left, as markup. */
export const greenTime = (seconds: number): string =>
  HtmlUtil.color(TimeUtil.getTimeStrBySeconds(seconds), ColorUtil.GREEN_STR);
