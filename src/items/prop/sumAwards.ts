import type { PropVo } from './PropVo';
import { sampleOf } from './propOf';

/** One record for each kind of item, in the order of their ids. */
export function sumAwards(awards: readonly Pick<PropVo, 'tid' | 'count'>[]): PropVo[] {
  const counts = new Map<number, number>();
  for (const { tid, count } of awards) counts.set(tid, (counts.get(tid) ?? 0) + count);
  return [...counts].sort(([a], [b]) => a - b).map(([tid, count]) => sampleOf(tid, { count }));
}
