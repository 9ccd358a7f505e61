import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { GodEquipAwardMsgVo } from '#items/godEquip/messages';
import { PropBaseMsgVo } from '#items/prop/messages';

/** The two types of prayer. */
export const PrayType = { FIRST: 1, SECOND: 2 } as const;
export const PRAY_TYPES = Object.values(PrayType);

/**
 * Ids of system parameters: the power that opens the second type, and for each type the item that pays for a prayer.
 */
export const PrayParam = { MIN_FIGHT: 889, [PrayType.FIRST]: 890, [PrayType.SECOND]: 891 } as const;

export type PrayType = (typeof PrayType)[keyof typeof PrayType];

/** The states of a stage's reward. */
export const StageStatus = { LOCKED: 0, READY: 1, TAKEN: 2 } as const;

class GodEquipPrayStageMsgVo extends BaseMsg {
  id = new Int8();
  /** How many prayers the stage takes. */
  condition = 0;
  /** 0: not reached, 1: can be claimed, 2: claimed. */
  status = new Int8();
  rewardList = [new PropBaseMsgVo()];
}

export class M_GOD_EQUIP_PRAY_INFO extends BaseMsg {
  static readonly MSG = 16210;
  /** The type of prayer, 1 or 2. */
  type = new Int8();
  allTimes = 0;
  /** The number of prayers that counts towards the stages. */
  times = 0;
  freeTimes = 0;
  /** How many of today's prayers were paid for with gold. */
  daliyTimes = new Int16();
  /** After this many more prayers, the player is sure to win a piece that he wishes for. */
  needTimes = new Int16();
  /** The id of the wish in each slot; 0 for an empty slot. */
  wishList = [new Int16()];
  stateList = [new GodEquipPrayStageMsgVo()];
}

export class C_GOD_EQUIP_PRAY_DO extends BaseCmd {
  static readonly CMD = 58610;
  /** The type of prayer, 1 or 2. */
  type = new Int8();
  /** The number of prayers: 1 or 10. */
  flag = new Int8();
}

export class M_GOD_EQUIP_PRAY_DO extends BaseMsg {
  static readonly MSG = 16212;
  /** The type of prayer, 1 or 2. */
  type = new Int8();
  /** The number of prayers: 1 or 10. */
  flag = new Int8();
  awardList = [new PropBaseMsgVo()];
  godEquipList = [new GodEquipAwardMsgVo()];
}

export class C_GOD_EQUIP_PRAY_SET_WISH extends BaseCmd {
  static readonly CMD = 58611;
  /** The type of prayer, 1 or 2. */
  type = new Int8();
  wishList: Int16[] = [];
}

export class M_GOD_EQUIP_PRAY_SET_WISH extends BaseMsg {
  static readonly MSG = 58611;
  /** The type of prayer, 1 or 2. */
  type = new Int8();
  wishList = [new Int16()];
}

export class C_GOD_EQUIP_PRAY_STAGE_AWARD extends SteadyCmd {
  static readonly CMD = 58612;
  /** The type of prayer, 1 or 2. */
  type = new Int8();
  id = new Int8();
}

export class M_GOD_EQUIP_PRAY_STAGE_AWARD extends BaseMsg {
  static readonly MSG = 58612;
  /** The type of prayer, 1 or 2. */
  type = new Int8();
  id = new Int8();
}
