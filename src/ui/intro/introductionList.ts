import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { FunIntroduceItem } from './FunIntroduceItem';
import type { FunIntroduceVo } from './FunIntroducePanelVo';

const GAP = 15;

/**
 * Fills a list with entries from top to bottom. Existing entries are used again, and new ones are created if they
 * aren't enough.
 */
export function fillIntroduction(
  scroller: Scroller,
  group: Group,
  items: FunIntroduceItem[],
  entries: readonly FunIntroduceVo[],
): void {
  scroller.stopAnimation();
  scroller.scrollV = 0;
  let height = 0;
  entries.forEach((entry, i) => {
    items[i] ??= group.addChild(FunIntroduceItem.getItem());
    items[i].setData(entry, i);
    items[i].y = height;
    height += items[i].height + GAP;
  });
  for (const item of items.splice(entries.length)) item.reset();
}
