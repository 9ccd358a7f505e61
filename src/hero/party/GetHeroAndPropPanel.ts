/*
 * Gives heroes their quality from the table and passes them on with the items to the inherited
 * `show`.
 */
import { single } from '#engine/base/single';
import type { PropVo } from '#items/prop/PropVo';
import { GetRewardAndHeroTipsPanel } from '#ui/reward/GetRewardAndHeroTipsPanel';
import { heroRows } from '../config/heroRows';
import type { SoulFromHeroVo } from './records';

/** Shows heroes and items from other features than the tavern, all at once. */
export class GetHeroAndPropPanel extends GetRewardAndHeroTipsPanel {
  static override getInstance(): GetHeroAndPropPanel {
    return single(GetHeroAndPropPanel);
  }

  showHeroAndItem(heroIds: readonly number[], items: readonly PropVo[], turned: readonly SoulFromHeroVo[]): void {
    // A hero without a row in the table counts as quality 0.
    const heroes = heroIds.map((heroId) => ({ heroId, quality: heroRows.table.get(heroId)?.quality ?? 0 }));
    // The items that came from heroes follow the other items in one flat list.
    this.show(heroes, [...items, ...turned.flatMap(({ rewardPropVoArr }) => rewardPropVoArr)]);
  }
}
