import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** The first three mean the same as in `ClaimState`. */
export const MonarchRoadTaskState = { UNABLE: 1, REACH: 2, HAVEGET: 3, WAITGET: 4 } as const;

class TaskAwardListMsgVo extends BaseMsg {
  actId = new Int16();
  /** The day of the event on which the task is done, from 1. */
  actStartDate = new Int16();
  actEndDate = new Int16();
  /** 13: the task asks for a place in a ranking, so a smaller number is better. */
  actType = new Int16();
  actCondition = 0;
  liveCond = 0;
  /** One of `HandlerType`, or 0. */
  jumpLink = 0;
  /** The title of the tab on which the task is listed. */
  actTitle = '';
  /** The text is markup. */
  actDescription = '';
  actDailyAward = [new PropBaseMsgVo()];
  /** The day from 1, like `actStartDate`. */
  actPage = new Int8();
}

class KingBoxMsgVo extends BaseMsg {
  index = new Int16();
  canGetDay = new Int16();
  boxAward = [new PropBaseMsgVo()];
  /** How many tasks have to be finished to open the box. */
  num = new Int16();
}

export class DaliyActInfoMsgVo extends BaseMsg {
  actId = new Int16();
  reachNumber = 0;
  /** One of `MonarchRoadTaskState`. */
  AwarState = new Int8();
}

export class M_ACTIVITY_KING_ROAD_CFG extends BaseMsg {
  static readonly MSG = 56650;
  taskAwardList = [new TaskAwardListMsgVo()];
  kingBoxCfgList = [new KingBoxMsgVo()];
}

export class M_ACTIVITY_KING_ROAD_INFO extends BaseMsg {
  static readonly MSG = 24064;
  /** How many tasks are finished. */
  getTaskNum = new Int16();
  maxTaskNum = new Int16();
  dailyActState = [new DaliyActInfoMsgVo()];
  /** The ids of the boxes that have been opened. */
  stageList = [new Int16()];
}

export class M_ACTIVITY_KING_ROAD_UPDATE extends BaseMsg {
  static readonly MSG = 24069;
  /** How many tasks are finished. */
  taskNum = new Int16();
  maxTaskNum = new Int16();
  dailActState = [new DaliyActInfoMsgVo()];
}

export class C_ACTIVITY_KING_ROAD_GET extends SteadyCmd {
  static readonly CMD = 56651;
  actId = new Int16();
}

export class M_ACTIVITY_KING_ROAD_GET extends BaseMsg {
  static readonly MSG = 56651;
  id = new Int16();
  /** 3: the awards have been claimed. */
  state = new Int8();
}

export class C_ACTIVITY_KING_ROAD_GET_BOX extends SteadyCmd {
  static readonly CMD = 56652;
  id = new Int16();
}

export class M_ACTIVITY_KING_ROAD_GET_BOX extends BaseMsg {
  static readonly MSG = 56652;
  /** 0 when the box has been opened. */
  succ = 0;
  id = new Int16();
}
