import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo, PropBaseMsgVo } from '#items/prop/messages';

export class FamousBossMsgVo extends BaseMsg {
  posX = new Int16();
  posY = new Int16();
  leftHp = 0;
  totalHp = 0;
  /** The id of the hero who is the boss. */
  bossId = 0;
  areaId = new Int16();
  /** For the player who deals the last blow. */
  lastAward = [new PropBaseMsgVo()];
  level = new Int16();
}

export class FamousBossRankMsgVo extends BaseMsg {
  rank = new Int8();
  userId = new Int64();
  name = '';
  /** 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int8();
  vipLv = new Int8();
  headId = new Int16();
  hurt = 0;
  awardVoArray = [new ComPropNumMsgVo()];
}

/** The player's attacks on a boss. */
export class FamousBossInfoMsgVo extends BaseMsg {
  posX = new Int16();
  posY = new Int16();
  usedCount = new Int8();
  boughtCount = new Int8();
}

export class FamousBossRankAwardMsgVo extends BaseMsg {
  /** The best place that gets these awards, so this is the smaller number. */
  maxRank = new Int16();
  minRank = new Int16();
  awardList = [new ComPropNumMsgVo()];
}

class AtBoss extends BaseCmd {
  posX = new Int16();
  posY = new Int16();
}

/** Asks for the bosses and the player's attacks on them. */
export class C_FAMOUS_BOSS_LIST extends SteadyCmd {
  static readonly CMD = 51600;
}

export class M_FAMOUS_BOSS_LIST extends BaseMsg {
  static readonly MSG = 51601;
  bossVoArray = [new FamousBossMsgVo()];
}

export class M_FAMOUS_BOSS_INFO_LIST extends BaseMsg {
  static readonly MSG = 51602;
  bossInfoVoArray = [new FamousBossInfoMsgVo()];
}

export class M_FAMOUS_BOSS_INFO extends BaseMsg {
  static readonly MSG = 51603;
  bossInfoVo = new FamousBossInfoMsgVo();
}

export class C_FAMOUS_BOSS_RANK extends AtBoss {
  static readonly CMD = 51604;
}

export class M_FAMOUS_BOSS_RANK extends BaseMsg {
  static readonly MSG = 51605;
  lastHurtVo = new FamousBossRankMsgVo();
  myRankVo = new FamousBossRankMsgVo();
  rankVoArray = [new FamousBossRankMsgVo()];
}

export class C_FAMOUS_BOSS_RANK_AWARD extends AtBoss {
  static readonly CMD = 51606;
}

export class M_FAMOUS_BOSS_RANK_AWARD extends BaseMsg {
  static readonly MSG = 51607;
  lastAward = [new ComPropNumMsgVo()];
  rankAwaradList = [new FamousBossRankAwardMsgVo()];
}

export class C_FAMOUS_BOSS_BUY extends AtBoss {
  static readonly CMD = 51608;
}
