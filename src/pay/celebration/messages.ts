/*
 * Describes the shop's wire messages: packs on sale, running time, and the player's purchases.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { ComPropNumMsgVo } from '#items/prop/messages';

export class CelebrationStageMsgVo extends BaseMsg {
  /** The `innerId` of the good that buys the pack. */
  itemId = '';
  maxCount = new Int16();
  awardList = [new ComPropNumMsgVo()];
}

/**
 * Joined to its pack by `itemId`; a pack without an entry counts as never bought.
 */
export class CelebrationCountMsgVo extends BaseMsg {
  itemId = '';
  hadCount = new Int16();
}

export class M_CEREMONY_SHOP_CFG extends BaseMsg {
  static readonly MSG = 55550;
  stageList = [new CelebrationStageMsgVo()];
}

export class M_CEREMONY_SHOP_INFO extends BaseMsg {
  static readonly MSG = 55551;
  id = 0;
  beginTime = 0;
  /**
   * In seconds, as it is compared with the server's clock.
   */
  endTime = 0;
}

export class M_CEREMONY_SHOP_MY_INFO extends BaseMsg {
  static readonly MSG = 55552;
  hadBuyList = [new CelebrationCountMsgVo()];
}
