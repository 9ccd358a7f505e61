import type { PropVo } from './PropVo';
import { sampleOf } from './propOf';

/** Adds up the counts of equal items, and sorts the items by template. */
export function sumAwards(awards: readonly Pick<PropVo, 'tid' | 'count'>[]): PropVo[] {
  const counts = new Map<number, number>();
  for (const { tid, count } of awards) counts.set(tid, (counts.get(tid) ?? 0) + count);
  return [...counts].sort(([a], [b]) => a - b).map(([tid, count]) => sampleOf(tid, { count }));
}
