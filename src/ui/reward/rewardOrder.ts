import { PropType } from '#core/const/PropType';
import { PropManager } from '#items/prop/PropManager';
import type { PropLike } from '../item/PropRow';

const FIRST: readonly number[] = [PropType.EQUIP, PropType.JEWEL];

/**
 * Returns the items in the order in which rewards are shown: equipment, jewels, and then everything else. Within each
 * group, higher template ids come first.
 */
export function inRewardOrder(items: readonly PropLike[]): PropLike[] {
  const rank = ({ tid }: PropLike) => {
    const at = FIRST.indexOf(PropManager.getInstance().getPropConfigData(tid)?.type ?? 0);
    return at < 0 ? FIRST.length : at;
  };
  return [...items].sort((a, b) => rank(a) - rank(b) || b.tid - a.tid);
}
