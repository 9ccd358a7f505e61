import { HeroCamp } from '../config/configs';

/** The types of the camps' summons have the numbers after these. */
export const SummonType = { FIRST: 0, COPPER: 1, GOLD: 2 } as const;
export const PoolType = { COPPER: 1, CAMP: 2, GOLD: 3 } as const;
export const SummonParam = { GOLD_FOR_ONE: 264, GOLD_FOR_EACH_OF_TEN: 265 } as const;
export const HeroPartyPanelTab = { PARTY_TAB: 0, CAMPCALL_TAB: 1 } as const;

/** The draws of a large summon. Every tenth draw is sure to be good. */
export const TEN = 10;

export interface Summon {
  readonly type: number;
  readonly count: number;
}

/** In the order of the carousel, which isn't that of `HeroCamp`. */
export const SUMMON_CAMPS = [
  { index: 1, type: 4, camp: HeroCamp.QUN, counter: 'use_camp_qun_count' },
  { index: 2, type: 5, camp: HeroCamp.WEI, counter: 'use_camp_wei_count' },
  { index: 3, type: 6, camp: HeroCamp.WU, counter: 'use_camp_wu_count' },
  { index: 4, type: 7, camp: HeroCamp.SHU, counter: 'use_camp_shu_count' },
] as const;

export type SummonCamp = (typeof SUMMON_CAMPS)[number];

export const campOfSummon = (type: number): SummonCamp | undefined => SUMMON_CAMPS.find((camp) => camp.type === type);

/** The id of the row with a summon's price. */
export function costIdOf({ type, count }: Summon): number {
  const camp = campOfSummon(type);
  const ofOne = camp ? 14 + 3 * camp.index : type === SummonType.COPPER ? 1 : 3;
  return count > 1 ? ofOne + 1 : ofOne;
}

/** The number of draws until the next one that is sure to be good. */
export const leftOfRun = (made: number): number => TEN - (made % TEN);
