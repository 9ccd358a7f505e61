import { HallType } from '#core/const/HallType';
import type { Amount } from '../bag/Bag';

/** Where and when the races of a new server run. */
export const OPENING = { hall: HallType.OPEN_SERVER_ACTIVITY, days: [1, 7] } as const;

export const asAwards = (amounts: readonly Amount[]) =>
  amounts.map(({ tid, count }) => ({ awardId: tid, awardNum: count }));

export const asLevelAwards = (amounts: readonly Amount[]) => amounts.map(({ tid, count }) => ({ tid, num: count }));
