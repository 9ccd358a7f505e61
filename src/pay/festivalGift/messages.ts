/*
 * Describes the two messages of the festival gift activities: all packs, and the news of a
 * purchase. Both activities use the same fields under different numbers.
 */
import { RmbGoodsSocketVo } from '#activity/operate/messages';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';

export class GiftInfoMsg extends BaseMsg {
  rmbGoods = [new RmbGoodsSocketVo()];
}

export class GiftBoughtMsg extends BaseMsg {
  index = new Int16();
  /**
   * The new total and not an increase, as the manager assigns it.
   */
  buyTimes = new Int16();
}

export class M_FESTIVAL_GIFT_INFO extends GiftInfoMsg {
  static readonly MSG = 55320;
}

export class M_FESTIVAL_GIFT_BUY extends GiftBoughtMsg {
  static readonly MSG = 55321;
}

export class M_PREFERENTIAL_GIFT_INFO extends GiftInfoMsg {
  static readonly MSG = 55330;
}

export class M_PREFERENTIAL_GIFT_BUY extends GiftBoughtMsg {
  static readonly MSG = 55331;
}
