import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';

/** An attack that is on its way to the player. */
export class MapWarningMsgVo extends BaseMsg {
  id = 0;
  name = '';
  enemyX = new Int16();
  enemyY = new Int16();
  targetX = new Int16();
  targetY = new Int16();
  arrivalTime = 0;
  headId = 0;
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int8();
  /** What the target is, one of `MapType`. */
  mapType = new Int8();
  mapName = '';
}

export class M_QUEUE_UPDATE_WARING extends BaseMsg {
  static readonly MSG = 42200;
  list = [new MapWarningMsgVo()];
}

export class M_QUEUE_DELETE_WARING extends BaseMsg {
  static readonly MSG = 42201;
  list = [0];
}
