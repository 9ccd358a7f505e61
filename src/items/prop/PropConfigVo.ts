import { ColorUtil } from '#core/color/ColorUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';

/** The row of a template in the items' table. */
export class PropConfigVo {
  tid = 0;
  name = '';
  /** One of `PropType`. */
  type = 0;
  /** Its meaning depends on the type: a slot, a jewel's colour, a kind of debris. */
  subtype = 0;
  /** One of `PropTabType`. */
  tabType = 0;
  /** The name of the picture. If it is empty, the picture has the template's id. */
  icon = '';
  /** The quality. */
  color = 0;
  /** 1 if cells show a shining frame around the item. Only the higher qualities have one. */
  isShowEffect = 0;
  sort = 0;
  maxNum = 0;
  cd = 0;
  destroyAble = 0;
  /** 1 if the player can use the item from its tips. With `batchUse`, he can use many at once. */
  useAll = 0;
  batchUse = 0;
  minLv = 0;
  des = '';
  canSell = 0;
  /** What the player gets for selling one: an amount of a currency, and items of another template. */
  sellType = 0;
  sellprice = 0;
  sellTid = 0;
  sellNum = 0;
  /** Ids of the ways to get the item. */
  linkIdArr: readonly number[] = [];
  /** The kind of effect that using the item has, and its parameters. */
  effect = 0;
  effectParam: readonly number[] = [];
  /** The highest level to which the equipment can be strengthened. */
  strengthMaxLv = 0;
  /** A jump with its parameters, separated by commas. The item's button makes the jump, and doesn't use the item. */
  funId = '';

  /** The name as markup, in the colour of the quality. */
  get colorName(): string {
    return HtmlUtil.color(this.name, ColorUtil.getPropColor(this.color));
  }
}
