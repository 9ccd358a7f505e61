import type { PropVo } from '#items/prop/PropVo';
import { sampleOf } from '#items/prop/propOf';

/** So many of an item, as tables write it. */
export interface AwardRow {
  readonly tid: number;
  readonly num: number;
}

export const amountsOfAwards = (awards: readonly AwardRow[] = []) =>
  awards.map(({ tid, num }) => ({ tid, count: num }));

export function propsOf(rewards: readonly { tid: number; count: number }[]): PropVo[] {
  return rewards.map(({ tid, count }) => sampleOf(tid, { count }));
}

/** The parameters of a jump, which travel as one text. */
export const splitParams = (text = ''): string[] => (text ? text.split(',') : []);
