import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Prop64BaseMsgVo } from '#items/prop/messages';
import { RankedPlayerMsgVo } from '#social/chart/RankedPlayerMsgVo';
import { ThousandFloorsTowerDeployMonsterMsgVo } from '../stage/messages';

export class CampBattleRankMsgVo extends RankedPlayerMsgVo {
  /** The number of dungeons that the player has passed. */
  floor = new Int16();
}

export class CampBattleStageAwardMsgVo extends BaseMsg {
  id = new Int16();
  /** 0: locked, 1: claimable, 2: claimed. */
  state = new Int8();
}

export class M_CAMP_BATTLE_INFO extends BaseMsg {
  static readonly MSG = 50200;
  freeCount = new Int8();
  buyCount = new Int8();
  useCount = new Int8();
  maxBuyCount = new Int8();
  /** The price of the first purchase in gold, of the second, and so on. */
  buyCost = [0];
  passIdList = [new Int16()];
}

export class M_CAMP_BATTLE_UPDATE extends BaseMsg {
  static readonly MSG = 50201;
  useCount = new Int8();
}

export class M_CAMP_BATTLE_PASS_UPDATE extends BaseMsg {
  static readonly MSG = 50202;
  battleId = new Int16();
}

export class C_CAMP_BATTLE_DATA extends SteadyCmd {
  static readonly CMD = 13123;
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  battleType = new Int8();
  battleId = new Int16();
}

export class M_CAMP_BATTLE_DATA extends BaseMsg {
  static readonly MSG = 13123;
  battleType = new Int8();
  battleId = new Int16();
  heroList = [new ThousandFloorsTowerDeployMonsterMsgVo()];
}

export class C_CAMP_BATTLE_ATTACK extends FightCmd {
  static readonly CMD = 50203;
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  battleType = new Int8();
  battleId = new Int16();
}

/** The awards for a win. The server sends this before the fight. */
export class M_CAMP_BATTLE_REPORT extends BaseMsg {
  static readonly MSG = 50203;
  battleId = new Int16();
  awardList = [new Prop64BaseMsgVo()];
}

export class C_CAMP_BATTLE_SWEEP extends BaseCmd {
  static readonly CMD = 13127;
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  battleType = new Int8();
  battleId = new Int16();
}

export class M_CAMP_BATTLE_SWEEP extends BaseMsg {
  static readonly MSG = 13127;
  battleType = new Int8();
  battleId = new Int16();
  num = new Int8();
  /** 0 for success, else the id of the text that says why not. */
  result = 0;
  awardList = [new Prop64BaseMsgVo()];
}

export class C_CAMP_BATTLE_BUY_COUNT extends BaseCmd {
  static readonly CMD = 50204;
  times = new Int8();
}

export class M_CAMP_BATTLE_BUY_COUNT extends BaseMsg {
  static readonly MSG = 50204;
  buyCount = new Int8();
}

export class C_CAMP_BATTLE_RANK extends SteadyCmd {
  static readonly CMD = 50205;
}

export class M_CAMP_BATTLE_RANK extends BaseMsg {
  static readonly MSG = 50205;
  /** The player's rank; 0 if he has none. */
  myRank = new Int16();
  rankList = [new CampBattleRankMsgVo()];
}

export class C_CAMP_BATTLE_STAGE_AWARD_GET extends SteadyCmd {
  static readonly CMD = 50206;
  id = new Int16();
}

/** The states of all stage awards. */
export class M_CAMP_BATTLE_STAGE_AWARD extends BaseMsg {
  static readonly MSG = 50206;
  list = [new CampBattleStageAwardMsgVo()];
}
