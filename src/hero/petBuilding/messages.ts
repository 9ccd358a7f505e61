/*
 * Defines the commands that the building sends and the messages that it receives, for the base,
 * recruiting, hatching and release. A command has its number in `CMD`, a message in `MSG`. Fields
 * made with `Int8` or `Int16` are read through `value`, as `PetHatchNestVo` does, while plain
 * numbers are read directly. Records such as `PetHatchNestMsgVo` have no number of their own and
 * travel inside messages. The hatching views wait for an answer by passing its class to `until`.
 */
import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/**
 * Brings level and step together, while the answers to the two upgrades bring just the one
 * concerned.
 */
export class M_PET_BASE_INFO extends BaseMsg {
  static readonly MSG = 48600;
  level = new Int16();
  step = new Int16();
}

export class C_PET_BASE_LEVEL_UP extends BaseCmd {
  static readonly CMD = 48601;
}

export class M_PET_BASE_LEVEL_UP extends BaseMsg {
  static readonly MSG = 48602;
  level = new Int16();
}

export class C_PET_BASE_STEP_UP extends BaseCmd {
  static readonly CMD = 48603;
}

export class M_PET_BASE_STEP_UP extends BaseMsg {
  static readonly MSG = 48604;
  step = new Int16();
}

/**
 * The values of `status` in `PetRecruitStageMsgVo`. `as const` keeps the literal types 0, 1 and 2
 * instead of a plain number.
 */
export const RecruitStageStatus = { AHEAD: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;

export class PetRecruitStageMsgVo extends BaseMsg {
  id = new Int8();
  /** How many recruits the stage takes. */
  condition = new Int16();
  /** 0: not reached, 1: can be claimed, 2: claimed. */
  status = new Int8();
  rewardList = [new PropBaseMsgVo()];
}

export class M_PET_RECRUIT_INFO extends BaseMsg {
  static readonly MSG = 24300;
  wishItemId = 0;
  todayTimes = new Int16();
  /** How many of today's recruits were paid for with gold. */
  goldTimes = new Int16();
  stageInfoList = [new PetRecruitStageMsgVo()];
  /** The server's second from which a recruit is free. */
  freeTime = 0;
}

/**
 * Repeats the counters of the day, the stages and the free time of `M_PET_RECRUIT_INFO` beside the
 * rewards, but not the wish item.
 */
export class M_PET_RECRUIT extends BaseMsg {
  static readonly MSG = 24304;
  times = new Int8();
  rewardList = [new PropBaseMsgVo()];
  todayTimes = new Int16();
  goldTimes = new Int16();
  stageInfoList = [new PetRecruitStageMsgVo()];
  freeTime = 0;
}

export class C_PET_RECRUIT extends BaseCmd {
  static readonly CMD = 48610;
  /** 1 or 10. */
  times = new Int8();
}

export class C_PET_RECRUIT_CHOOSE_ITEM extends SteadyCmd {
  static readonly CMD = 48611;
  tid = 0;
}

export class M_PET_RECRUIT_CHOOSE_ITEM extends BaseMsg {
  static readonly MSG = 48612;
  tid = 0;
}

export class C_PET_RECRUIT_GET_STAGE_REWARD extends SteadyCmd {
  static readonly CMD = 48613;
  id = new Int8();
}

export class M_PET_RECRUIT_GET_STAGE_REWARD extends BaseMsg {
  static readonly MSG = 48614;
  stageInfoList = [new PetRecruitStageMsgVo()];
}

export class PetHatchNestMsgVo extends BaseMsg {
  id = new Int8();
  /** Above 0 if the player can unlock the nest. */
  complete = new Int8();
  /**
   * Above 0 if the nest is open. It is separate from `complete`: with `complete` at 1 and this at
   * 0, the player can unlock the nest but has not done so yet.
   */
  unlocked = new Int8();
  /** The template of the egg; 0 if the nest is empty. */
  eggId = 0;
  /**
   * The egg is ready once the client's clock reaches this moment; the record has no field that
   * says so.
   */
  endTime = 0;
}

export class M_PET_HATCH_INFO extends BaseMsg {
  static readonly MSG = 48700;
  list = [new PetHatchNestMsgVo()];
}

/**
 * Can carry several nests, whereas the answers to adding, collecting and unlocking carry one.
 */
export class M_PET_HATCH_UPDATE extends BaseMsg {
  static readonly MSG = 48701;
  list = [new PetHatchNestMsgVo()];
}

export class C_PET_HATCH_ADD_EGG extends BaseCmd {
  static readonly CMD = 48702;
  id = new Int8();
  eggId = 0;
}

export class M_PET_HATCH_ADD_EGG extends BaseMsg {
  static readonly MSG = 48703;
  nest = new PetHatchNestMsgVo();
}

export class C_PET_HATCH_TAKE_AWARD extends SteadyCmd {
  static readonly CMD = 48704;
  id = new Int8();
}

export class M_PET_HATCH_TAKE_AWARD extends BaseMsg {
  static readonly MSG = 48705;
  nest = new PetHatchNestMsgVo();
  /** The kind of pet that has hatched. */
  petId = new Int16();
}

export class C_PET_HATCH_UNLOCK extends SteadyCmd {
  static readonly CMD = 48706;
  id = new Int8();
}

export class M_PET_HATCH_UNLOCK extends BaseMsg {
  static readonly MSG = 48707;
  nest = new PetHatchNestMsgVo();
}

/**
 * `tid` is the template of the egg, not of the item that is used up, and `num` counts eggs. At 3
 * items for each egg, a `num` of 2 needs 6 items.
 */
export class C_PET_HATCH_COMPOSE extends BaseCmd {
  static readonly CMD = 48708;
  tid = 0;
  num = 0;
}

export class M_PET_HATCH_COMPOSE extends BaseMsg {
  static readonly MSG = 48709;
  tid = 0;
  num = 0;
}

export class C_PET_RELEASE extends BaseCmd {
  static readonly CMD = 48720;
  list: number[] = [];
}

export class M_PET_RELEASE extends BaseMsg {
  static readonly MSG = 48721;
  awardList = [new PropBaseMsgVo()];
}
