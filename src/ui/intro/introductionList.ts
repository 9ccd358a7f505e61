import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { FunIntroduceItem } from './FunIntroduceItem';
import type { FunIntroduceVo } from './FunIntroducePanelVo';

const GAP = 15;

/** Fills a window's list from the top, with the entries that are there and as many more as it takes. */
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
