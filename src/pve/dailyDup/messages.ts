import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Prop64BaseMsgVo } from '#items/prop/messages';
import { ThousandFloorsTowerDeployMonsterMsgVo } from '../stage/messages';

export class DailyDupMsgVo extends BaseMsg {
  /** The row of the table `dailyDupCost`. */
  dupType = new Int8();
  useTimes = new Int16();
  buyTimes = new Int16();
  passIdList = [new Int16()];
}

export class M_DAILY_DUP_LIST extends BaseMsg {
  static readonly MSG = 50100;
  list = [new DailyDupMsgVo()];
}

/** Buys one more attempt. The server answers with `M_DAILY_DUP_UPDATE`. */
export class C_DAILY_DUP_BUY extends BaseCmd {
  static readonly CMD = 50101;
  /** The row of the table `dailyDupCost`. */
  dupType = new Int8();
}

export class M_DAILY_DUP_UPDATE extends BaseMsg {
  static readonly MSG = 50101;
  info = new DailyDupMsgVo();
}

export class C_DAILY_DUP_DATA extends SteadyCmd {
  static readonly CMD = 50102;
  /** The row of the table `dailyDupCost`. */
  dupType = new Int8();
  dupId = new Int16();
}

export class M_DAILY_DUP_DATA extends BaseMsg {
  static readonly MSG = 50102;
  dupId = new Int16();
  heroList = [new ThousandFloorsTowerDeployMonsterMsgVo()];
}

export class C_DAILY_DUP_ATTACK extends FightCmd {
  static readonly CMD = 50103;
  dupId = new Int16();
}

/** The awards for a win. The server sends this before the fight. */
export class M_DAILY_DUP_REPORT extends BaseMsg {
  static readonly MSG = 50103;
  dupId = new Int16();
  awardList = [new Prop64BaseMsgVo()];
}

export class C_DAILY_DUP_SWEEP extends BaseCmd {
  static readonly CMD = 13107;
  dupId = new Int16();
}

export class M_DAILY_DUP_SWEEP extends BaseMsg {
  static readonly MSG = 13107;
  dupType = new Int8();
  dupId = new Int16();
  num = new Int8();
  /** 0 for success, else the id of the text that says why not. */
  result = 0;
  awardList = [new Prop64BaseMsgVo()];
}
