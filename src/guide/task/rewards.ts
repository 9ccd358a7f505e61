import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';

export function propsOf(rewards: readonly { tid: number; count: number }[]): PropVo[] {
  return rewards.map(awardOf);
}

/** The parameters of a jump, which are sent as one string. */
export const splitParams = (text = ''): string[] => (text ? text.split(',') : []);
