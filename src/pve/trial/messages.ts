import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { AttMsgVo } from '#hero/att/messages';
import { Prop64BaseMsgVo, PropBaseMsgVo } from '#items/prop/messages';

export class HeroTrialMsgVo extends BaseMsg {
  floorId = new Int16();
  fight = 0;
}

export class HeroTrialSelfHeroMsgVo extends BaseMsg {
  heroId = 0;
  curHp = 0;
}

export class C_TRIAL_DATA extends SteadyCmd {
  static readonly CMD = 51400;
}

export class M_TRIAL_DATA extends BaseMsg {
  static readonly MSG = 26002;
  /** The floor to fight next. */
  curFloorId = new Int16();
  maxPassFloorId = new Int16();
  leftReset = new Int8();
  /** 1 if this run was swept. */
  isSweep = new Int8();
  floorList = [new HeroTrialMsgVo()];
  /** Only heroes whose troops aren't full. */
  heroList = [new HeroTrialSelfHeroMsgVo()];
  buffAttriList = [new AttMsgVo()];
}

export class C_TRIAL_VIEW extends SteadyCmd {
  static readonly CMD = 51401;
  floorId = new Int16();
}

export class HeroTrialNpcMsgVo extends BaseMsg {
  heroId = 0;
  totalHp = 0;
  curHp = 0;
  level = new Int16();
  fight = 0;
}

export class M_TRIAL_VIEW extends BaseMsg {
  static readonly MSG = 51401;
  floorId = new Int16();
  /** The enemies by place. */
  heroList = [new HeroTrialNpcMsgVo()];
  rewards = [new PropBaseMsgVo()];
}

export class C_TRIAL_FIGHT extends FightCmd {
  static readonly CMD = 51402;
  floorId = new Int16();
}

/** The awards for a win. The server sends this before the fight. */
export class M_TRIAL_REPORT extends BaseMsg {
  static readonly MSG = 51402;
  floorId = new Int16();
  itemList = [new Prop64BaseMsgVo()];
}

/** The heroes whose troops have changed. */
export class M_TRIAL_HERO_HP extends BaseMsg {
  static readonly MSG = 51403;
  list = [new HeroTrialSelfHeroMsgVo()];
}

/** Begins the trial anew. The server answers with `M_TRIAL_DATA`. */
export class C_TRIAL_RESET extends BaseCmd {
  static readonly CMD = 51404;
}

/**
 * Asks for the buffs. The server answers with `M_TRIAL_BUFF_ATTRI`, and also with `M_TRIAL_BUFF` if the player still
 * has to choose one.
 */
export class C_TRIAL_BUFF_DATA extends SteadyCmd {
  static readonly CMD = 51405;
}

export class HeroTrialBuffMsgVo extends BaseMsg {
  buffId = new Int8();
  /** One of `AttType`. */
  type = new Int16();
  value = 0;
}

export class M_TRIAL_BUFF extends BaseMsg {
  static readonly MSG = 51405;
  list = [new HeroTrialBuffMsgVo()];
}

export class C_TRIAL_SELECT_BUFF extends BaseCmd {
  static readonly CMD = 51406;
  buffId = new Int8();
}

export class M_TRIAL_BUFF_ATTRI extends BaseMsg {
  static readonly MSG = 51406;
  list = [new AttMsgVo()];
}

export class HeroTrialFloorAwardMsgVo extends BaseMsg {
  id = new Int16();
  /** 1: locked, 2: claimable, 3: claimed. */
  state = new Int8();
}

export class C_TRIAL_FLOOR_AWARD extends SteadyCmd {
  static readonly CMD = 51407;
}

export class M_TRIAL_FLOOR_AWARD extends BaseMsg {
  static readonly MSG = 51407;
  list = [new HeroTrialFloorAwardMsgVo()];
}

export class C_TRIAL_RECEIVE_FLOOR_AWARD extends SteadyCmd {
  static readonly CMD = 51408;
  id = new Int16();
}

export class M_TRIAL_FLOOR_AWARD_UPDATE extends BaseMsg {
  static readonly MSG = 51408;
  list = [new HeroTrialFloorAwardMsgVo()];
}

export class C_TRIAL_SWEEP extends BaseCmd {
  static readonly CMD = 51409;
}

export class M_TRIAL_SWEEP extends BaseMsg {
  static readonly MSG = 26018;
  /** 0 for success. Refuse with `M_SYSTEM_ERROR`, since the ids of texts don't fit in here. */
  result = new Int8();
  curFloorId = new Int16();
  isSweep = new Int8();
  awardList = [new PropBaseMsgVo()];
}
