import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { PropBaseMsgVo } from '#items/prop/messages';

export class OperateActivitySocketVo extends BaseMsg {
  id = 0;
  /** One of `OPERATE_ACTIVITY_TYPE`. */
  activityType = new Int16();
  name = '';
  state = new Int8();
  startTime = 0;
  endTime = 0;
  /** The activity is listed from this time until `showEndTime`. */
  showStartTime = 0;
  showEndTime = 0;
  /** A JSON object, which is a `ViewParames` of `src/activity/operate/OperateActivityVo.ts`, or an empty text. */
  viewParames = '';
}

/** A pack that is sold for money. */
export class RmbGoodsSocketVo extends BaseMsg {
  index = new Int16();
  itemId = '';
  price = 0;
  originPrice = 0;
  buyLimit = new Int16();
  buyTimes = new Int16();
  rewardList = [new PropBaseMsgVo()];
}

export class M_ADMIN_ACTIVITY_INFO extends BaseMsg {
  static readonly MSG = 44310;
  adminActivityList = [new OperateActivitySocketVo()];
}

export class M_ADMIN_ACTIVITY_STATE_UPDATE extends BaseMsg {
  static readonly MSG = 44311;
  id = 0;
  adminActivity = new OperateActivitySocketVo();
}
