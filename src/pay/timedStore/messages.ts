/*
 * Describes the store's wire messages: the whole list of packs, and the new purchase count of a
 * single one.
 */
import { RmbGoodsSocketVo } from '#activity/operate/messages';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';

export class M_LIMITED_TIME_STORE_INFO extends BaseMsg {
  static readonly MSG = 55310;
  goodsInfoList = [new RmbGoodsSocketVo()];
}

export class M_LIMITED_TIME_STORE_BUY extends BaseMsg {
  static readonly MSG = 55311;
  index = new Int16();
  buyTimes = new Int16();
}
