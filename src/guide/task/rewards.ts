import type { PropVo } from '#items/prop/PropVo';
import { sampleOf } from '#items/prop/propOf';

export function propsOf(rewards: readonly { tid: number; count: number }[]): PropVo[] {
  return rewards.map(({ tid, count }) => sampleOf(tid, { count }));
}

/** The parameters of a jump, which travel as one text. */
export const splitParams = (text = ''): string[] => (text ? text.split(',') : []);
