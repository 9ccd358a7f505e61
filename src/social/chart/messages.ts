import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';

/** The tabs of the rankings' window. `HEGEMONY` has none and travels as a rank type, so no `ChartRankType` has its number. */
export const ChartRankTabIndex = {
  CITY_RANK: 0,
  FIGHT_RANK: 1,
  ARENA_RANK: 2,
  PALACE_RANK: 3,
  COUNTRY_FIGHT_RANK: 4,
  HEGEMONY: 8,
} as const;

/** The rankings that the server keeps. */
export const ChartRankType = {
  /** Cities taken in the campaign. */
  CITY_RANK: 0,
  FIGHT_RANK: 1,
  ARENA_RANK: 2,
  /** The main-city level. */
  PALACE_RANK: 3,
  WEI_FIGHT_RANK: 4,
  WU_FIGHT_RANK: 5,
  SHU_FIGHT_RANK: 6,
} as const;

/** The ranking of each nation's power, by camp. */
export const NATION_RANK_TYPES: Readonly<Record<number, number>> = {
  1: ChartRankType.WEI_FIGHT_RANK,
  2: ChartRankType.WU_FIGHT_RANK,
  3: ChartRankType.SHU_FIGHT_RANK,
};

export class ChartMsgVo extends BaseMsg {
  id = new Int64();
  name = '';
  /** The portrait. */
  touxiang = 0;
  headFrameId = new Int16();
  vipLvl = new Int16();
  playerLvl = new Int16();
  campId = new Int16();
  /** What is ranked. */
  value_1 = 0;
  /** The player's power, where that isn't what is ranked. */
  value_2 = 0;
}

export class C_RANK_LIST extends BaseCmd {
  static readonly CMD = 46300;
  type = new Int8();
}

export class M_RANK_LIST extends BaseMsg {
  static readonly MSG = 46300;
  type = new Int8();
  list = [new ChartMsgVo()];
}
