import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Prop64BaseMsgVo } from '#items/prop/messages';

export class C_MINE_BOSS_TIMES extends SteadyCmd {
  static readonly CMD = 51500;
}

export class M_MINE_BOSS_TIMES extends BaseMsg {
  static readonly MSG = 26031;
  leftTimes = new Int8();
  totalTimes = new Int8();
  curBuyTimes = new Int8();
  maxBuyTimes = new Int8();
  passBossList = [new Int16()];
}

export class C_MINE_BOSS_VIEW extends SteadyCmd {
  static readonly CMD = 51501;
  id = new Int16();
}

export class MineBossHeroMsgVo extends BaseMsg {
  heroId = 0;
  fighting = 0;
  lv = new Int16();
}

/** A boss's line-up by place: the answer to `C_MINE_BOSS_VIEW`. */
export class M_MINE_BOSS_BATTLE extends BaseMsg {
  static readonly MSG = 51501;
  bossId = new Int16();
  heroList = [new MineBossHeroMsgVo()];
}

export class C_MINE_BOSS_BATTLE extends FightCmd {
  static readonly CMD = 51502;
  bossId = new Int16();
  /** The id of the player's team. */
  battleId = new Int8();
  isSweep = new Int8();
}

/** The awards for a sweep or a win. The server sends this before the fight. */
export class M_MINE_BOSS_REPORT extends BaseMsg {
  static readonly MSG = 51502;
  isSweep = new Int8();
  /** The boss's id. */
  battleId = new Int16();
  prizeList = [new Prop64BaseMsgVo()];
}

/** Buys more attempts. The server answers with `M_MINE_BOSS_TIMES`. */
export class C_MINE_BOSS_BUY_TIMES extends BaseCmd {
  static readonly CMD = 51503;
  times = new Int8();
}
