import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export class MonoployPosCfg extends BaseMsg {
  pos = new Int8();
  /** Chooses the square's picture. */
  type = new Int8();
  awardList = [new PropBaseMsgVo()];
}

export class MonoplyStageCfg extends BaseMsg {
  id = new Int8();
  /** How many throws open the box. */
  needCount = 0;
  awardList = [new PropBaseMsgVo()];
}

export class MonoployScoreCfg extends BaseMsg {
  cycle = new Int8();
  /** The score that ends the cycle. */
  score = 0;
}

export class M_AA_MONOPLOY_CFG extends BaseMsg {
  static readonly MSG = 24470;
  posList = [new MonoployPosCfg()];
  stageList = [new MonoplyStageCfg()];
  scoreList = [new MonoployScoreCfg()];
  /** The item that is used as a dice, and how many of it one throw costs. */
  tid = 0;
  count = 0;
}

export class M_AA_MONOPLOY_INFO extends BaseMsg {
  static readonly MSG = 24471;
  nowPos = new Int8();
  freeNum = new Int8();
  doublePosList = [new Int8()];
  score = 0;
  cycle = 0;
  count = 0;
  /** The ids of the boxes that have been opened. */
  stageList = [new Int8()];
}

export class C_AA_MONOPLOY_LOTTERY extends BaseCmd {
  static readonly CMD = 57300;
}

export class M_AA_MONOPLOY_LOTTERY extends BaseMsg {
  static readonly MSG = 57300;
  /** The number that the dice shows. */
  num = new Int8();
  awardList = [new PropBaseMsgVo()];
}

export class C_AA_MONOPLOY_DRWA extends SteadyCmd {
  static readonly CMD = 57301;
  id = new Int8();
}

export class M_AA_MONOPLOY_DRAW extends BaseMsg {
  static readonly MSG = 57301;
  id = new Int8();
}
