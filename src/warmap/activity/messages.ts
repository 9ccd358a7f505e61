import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';

export class WarActivityMsgVo extends BaseMsg {
  activityId = new Int8();
  state = new Int8();
  endTime = 0;
}

/** The server sends all activities when the player enters the game, and later those that have changed. */
export class M_WAR_ACTIVITY_LIST extends BaseMsg {
  static readonly MSG = 42600;
  list = [new WarActivityMsgVo()];
}
