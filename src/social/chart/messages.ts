import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/**
 * The tabs of the window with rankings. `HEGEMONY` has no tab. It is sent as a ranking's type, so no `ChartRankType`
 * may have its number.
 */
export const ChartRankTabIndex = {
  CITY_RANK: 0,
  FIGHT_RANK: 1,
  ARENA_RANK: 2,
  PALACE_RANK: 3,
  COUNTRY_FIGHT_RANK: 4,
  HEGEMONY: 8,
} as const;

/** The rankings on the server. */
export const ChartRankType = {
  /** The cities that players have conquered in the campaign. */
  CITY_RANK: 0,
  FIGHT_RANK: 1,
  ARENA_RANK: 2,
  /** The level of the main city. */
  PALACE_RANK: 3,
  WEI_FIGHT_RANK: 4,
  WU_FIGHT_RANK: 5,
  SHU_FIGHT_RANK: 6,
} as const;

/** The ranking by power for each nation. */
export const NATION_RANK_TYPES: Readonly<Record<number, number>> = {
  1: ChartRankType.WEI_FIGHT_RANK,
  2: ChartRankType.WU_FIGHT_RANK,
  3: ChartRankType.SHU_FIGHT_RANK,
};

export class ChartMsgVo extends BaseMsg {
  id = new Int64();
  name = '';
  /** The player's portrait. */
  touxiang = 0;
  headFrameId = new Int16();
  vipLvl = new Int16();
  playerLvl = new Int16();
  /** The nation. 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int16();
  /** The value by which players are ranked. */
  value_1 = 0;
  /** The player's power, if players are ranked by something else. */
  value_2 = 0;
}

export class C_RANK_LIST extends SteadyCmd {
  static readonly CMD = 46300;
  /** One of `ChartRankType`, or `HEGEMONY` of `ChartRankTabIndex`. */
  type = new Int8();
}

export class M_RANK_LIST extends BaseMsg {
  static readonly MSG = 46300;
  /** One of `ChartRankType`, or `HEGEMONY` of `ChartRankTabIndex`. */
  type = new Int8();
  list = [new ChartMsgVo()];
}
