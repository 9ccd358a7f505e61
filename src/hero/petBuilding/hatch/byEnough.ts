import { ColorUtil } from '#core/color/ColorUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';

/** As markup: green for what is met, red for what isn't. */
export const byEnough = (text: string | number, isEnough: boolean): string =>
  HtmlUtil.color(text, isEnough ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
