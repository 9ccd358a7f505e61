import { ColorUtil } from '#core/color/ColorUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';

/** The text as markup: green if the player has enough, otherwise red. */
export const byEnough = (text: string | number, isEnough: boolean): string =>
  HtmlUtil.color(text, isEnough ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
