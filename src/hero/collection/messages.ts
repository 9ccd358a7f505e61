import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { AttMsgVo } from '../att/messages';

/** The number of active formations in a group. */
export class HeroFormationGroupMsgVo extends BaseMsg {
  groupId = new Int8();
  curNum = new Int16();
  totalNum = new Int16();
}

class HeroFormationMsgVo extends BaseMsg {
  id = 0;
  lv = new Int16();
  curNum = new Int16();
  totalNum = 0;
}

class HeroFormationAchieveMsgVo extends BaseMsg {
  id = 0;
  /** 0: open, 1: can be claimed, 2: claimed. */
  state = new Int8();
}

/** The server answers this command and the next two with `M_HERO_FORMATION_INFO` and `M_HERO_ACHIEVEMENT`. */
export class C_HERO_FORMATION_INFO extends SteadyCmd {
  static readonly CMD = 37400;
}

export class C_HERO_FORMATION_ACTIVATE extends BaseCmd {
  static readonly CMD = 37401;
  id = 0;
}

export class C_HERO_FORMATION_UPGRADE extends BaseCmd {
  static readonly CMD = 37402;
  id = 0;
}

export class C_HERO_ACHIEVEMENT_AWARD extends SteadyCmd {
  static readonly CMD = 37403;
  id = 0;
}

export class M_HERO_FORMATION_INFO extends BaseMsg {
  static readonly MSG = 37400;
  /** The power that the collection adds to each hero. */
  fight = 0;
  attList = [new AttMsgVo()];
  groupList = [new HeroFormationGroupMsgVo()];
  formationList = [new HeroFormationMsgVo()];
}

export class M_HERO_ACHIEVEMENT extends BaseMsg {
  static readonly MSG = 15070;
  activaNum = new Int16();
  levelNum = new Int16();
  achieveVoArr = [new HeroFormationAchieveMsgVo()];
}
