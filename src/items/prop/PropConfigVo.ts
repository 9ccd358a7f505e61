import { ColorUtil } from '#core/color/ColorUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';

/** What all items of a template have in common. */
export class PropConfigVo {
  tid = 0;
  name = '';
  /** One of `PropType`. */
  type = 0;
  /** What it means depends on the type: a slot, a jewel's colour, a kind of debris. */
  subtype = 0;
  /** One of `PropTabType`. */
  tabType = 0;
  /** Empty: the icon is found by the template id. */
  icon = '';
  /** The quality. */
  color = 0;
  /** 1: cells of the higher qualities shine. */
  isShowEffect = 0;
  sort = 0;
  maxNum = 0;
  cd = 0;
  destroyAble = 0;
  /** The player can use it from its tips, and many at once if `batchUse` says so. */
  useAll = 0;
  batchUse = 0;
  minLv = 0;
  des = '';
  canSell = 0;
  /** What selling one gives: an amount of a currency, and items of another template. */
  sellType = 0;
  sellprice = 0;
  sellTid = 0;
  sellNum = 0;
  /** Ways to get it. */
  linkIdArr: readonly number[] = [];
  /** What using it does, and with what. */
  effect = 0;
  effectParam: readonly number[] = [];
  /** How far equipment can be strengthened. */
  strengthMaxLv = 0;
  /** A jump and its parameters, separated by commas, which the player makes in place of using the item. */
  funId = '';

  /** The name as markup, in the colour of the quality. */
  get colorName(): string {
    return HtmlUtil.color(this.name, ColorUtil.getPropColor(this.color));
  }
}
