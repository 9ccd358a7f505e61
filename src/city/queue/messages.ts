import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** A kind of speed-up that was used on the queue, and how often. */
class QueueUseSpeedPropsMsgVo extends BaseMsg {
  /** 1 for items. */
  type = new Int8();
  /** The first `effectParam` of the item in the table `prop`. */
  value = 0;
  times = new Int16();
}

export class QueueMsgVo extends BaseMsg {
  queueId = 0;
  /** One of `QueueType`. 0 is a march, too. */
  state = new Int8();
  startTime = 0;
  endTime = 0;
  /** 1 if each item can shorten the queue only a few times. */
  battleType = new Int8();
  useSpeedPropList = [new QueueUseSpeedPropsMsgVo()];
  cityBattleId = new Int64();
}

export class C_QUEUE_SPEED extends SteadyCmd {
  static readonly CMD = 24001;
  queueId = 0;
  propId = 0;
  propCount = new Int16();
  /** One of `AddSpeedType`. */
  addSpeedType = new Int8();
}

/** All of the player's queues. The server sends this at the start, without being asked. */
export class M_QUEUE_LIST extends BaseMsg {
  static readonly MSG = 24001;
  queueList = [new QueueMsgVo()];
}

export class M_QUEUE_UPDATE extends BaseMsg {
  static readonly MSG = 24002;
  queueVo = new QueueMsgVo();
}

/** A queue has ended. The server also sends this when the queue's time has passed. */
export class M_QUEUE_DELETE extends BaseMsg {
  static readonly MSG = 24003;
  queueId = 0;
}
