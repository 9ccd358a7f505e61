/*
 * Measures how smoothly a four-column list of hero heads scrolls when the player owns each
 * configured hero at the top star of golden quality. The records are put in place before the list
 * asks for `heroAllIds`, and the list leaves the layer once the fling is timed.
 */
import { LayerManager } from '#core/app/LayerManager';
import { ColorType } from '#core/color/ColorType';
import { Engine } from '#engine/Engine';
import { HeroListHead } from '#hero/list/HeroListHead';
import { HeroManager } from '#hero/own/HeroManager';
import { furnish } from '#test/game/furnish';
import { ownHeroes } from '#test/game/heroRecords';
import { timeFling } from '#test/game/timeFrames';
import { LumScroller } from '#ui/list/LumScroller';

const SCROLLING = 'scrolling through sixty golden fly-up heads, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [SCROLLING]: 10 };

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const heroes = HeroManager.getInstance();
  const quality = ColorType.GOLDEN;
  const star = heroes.getHeroStarMaxLvByQuality(quality);
  // The bench stops here if the star table changes, as it would otherwise time other heads under
  // the same name.
  if (!heroes.getStarConfig(quality, star)?.isFlyUp) throw new Error('The top star is no fly-up any more');
  ownHeroes(heroes.heroWholeConfigList.map(({ id }) => ({ heroId: id, quality, star, level: 90 })));

  const list = LayerManager.popLayer.addChild(new LumScroller(HeroListHead, 640, 872, 0, 16, 4, 15));
  list.setOrientation('rows', 4);
  list.dataProvider = heroes.heroAllIds;
  const time = await timeFling(list);
  list.removeFromParent();
  return { [SCROLLING]: time };
}
