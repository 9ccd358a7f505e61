/*
 * The request adds no fields of its own; the reply holds a list of records, which
 * `wareHouseManager` turns into `WareHouseProtectVo` objects.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class C_STORE_HOUSE_INFO extends SteadyCmd {
  static readonly CMD = 39500;
}

export class StoreHouseMsgVo extends BaseMsg {
  /** One of `MoneyType`. */
  type = new Int8();
  val = 0;
  maxPlunderNum = 0;
}

export class M_STORE_HOUSE_INFO extends BaseMsg {
  static readonly MSG = 39501;
  data = [new StoreHouseMsgVo()];
}
