import { BaseMsg } from '#core/wire/BaseMsg';
import { Kv32_32MsgVo } from '#core/wire/messages';

/** A good of an event's shop. */
export class EventGoodMsgVo extends BaseMsg {
  id = 0;
  tid = 0;
  count = 0;
  price = 0;
  /** One of `MoneyType`. */
  payType = 0;
  /** How often the good can be bought; 0 for no limit. */
  limit = 0;
}

/** The base for the answers to purchases in event shops. */
export class EventPurchaseMsg extends BaseMsg {
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  id = 0;
  /** For each good how often the player has bought it by now. */
  updateList = [new Kv32_32MsgVo()];
}

/** How many draws a request asks for. */
export const DrawKind = { ONE: 1, TEN: 2 } as const;
