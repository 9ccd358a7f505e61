import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';

export class WarActivityMsgVo extends BaseMsg {
  /** One of `WarActivityId`. */
  activityId = new Int8();
  /** 1: announced, 2: running, 3: over. */
  state = new Int8();
  /** When the activity ends if it is running, else when it starts next. */
  endTime = 0;
}

/** The server sends all activities when the player enters the game, and later those that have changed. */
export class M_WAR_ACTIVITY_LIST extends BaseMsg {
  static readonly MSG = 42600;
  list = [new WarActivityMsgVo()];
}
