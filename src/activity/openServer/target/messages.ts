import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import type { ClaimCodes } from '../../shared/ClaimState';

/** The states of power targets as the server numbers them. The other targets use the numbers of `ClaimState`. */
export const FIGHT_TARGET_CODES: ClaimCodes = [3, 1, 2];

export class AwardMsgVo extends BaseMsg {
  /** The item's id. */
  awardId = 0;
  awardNum = 0;
}

export class LevelAwardMsgVo extends BaseMsg {
  tid = 0;
  num = 0;
}

export class FightAwardMsgVo extends BaseMsg {
  /** The target's id. */
  awardId = new Int16();
  /** The power, or the number of heroes, that the target takes. */
  fight = 0;
  awardList = [new AwardMsgVo()];
}

export class AwardGettedMsgVo extends BaseMsg {
  /** The target's `awardId` or `lv`. */
  idGetted = new Int16();
  /** Levels: 1 not reached, 2 can be claimed, 3 claimed. Power: 3 not reached, 1 can be claimed, 2 claimed. */
  state = new Int8();
}

class HeroNumStateMsgVo extends BaseMsg {
  id = new Int16();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
}

export class OpActLevelMsgVo extends BaseMsg {
  lv = new Int16();
  opActLevelAward = [new LevelAwardMsgVo()];
}

export class M_ACTIVITY_QM_FIGHT_CFG extends BaseMsg {
  static readonly MSG = 54400;
  fightAward = [new FightAwardMsgVo()];
}

export class M_ACTIVITY_QM_FIGHT_INFO extends BaseMsg {
  static readonly MSG = 54401;
  idGetted = [new AwardGettedMsgVo()];
}

export class C_ACTIVITY_QM_FIGHT_AWARD extends SteadyCmd {
  static readonly CMD = 54402;
  awardId = new Int16();
}

export class M_ACTIVITY_HERONUM_TARGET_CFG extends BaseMsg {
  static readonly MSG = 54410;
  numAward = [new FightAwardMsgVo()];
}

export class M_ACTIVITY_HERONUM_TARGET_INFO extends BaseMsg {
  static readonly MSG = 54411;
  idGetted = [new HeroNumStateMsgVo()];
}

export class C_ACTIVITY_HERONUM_TARGET_GET extends SteadyCmd {
  static readonly CMD = 54412;
  awardId = new Int16();
}

export class M_ACTIVITY_HERONUM_TARGET_GET extends HeroNumStateMsgVo {
  static readonly MSG = 54412;
}

export class M_OP_ACT_LEVELING_CFG extends BaseMsg {
  static readonly MSG = 54420;
  cfg = [new OpActLevelMsgVo()];
}

export class M_OP_ACT_LEVELING_INFO extends BaseMsg {
  static readonly MSG = 54421;
  idGetted = [new AwardGettedMsgVo()];
}

export class C_OP_ACT_LEVELING_AWARD extends SteadyCmd {
  static readonly CMD = 54422;
  Lv = new Int16();
}
