/*
 * Times a fling through a long list of cards, some of them chosen. `furnish` comes before any
 * manager is asked, and the bag is filled before the page is made, so that the page finds the
 * cards. The page is removed again once the time is taken.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Engine } from '#engine/Engine';
import { HeroSoulDecomposeManager } from '#hero/compose/HeroSoulDecomposeManager';
import { HeroSoulDecomposeTabView } from '#hero/compose/HeroSoulDecomposeTabView';
import { heroIdOfItem } from '#hero/config/materials';
import { BagManager } from '#items/bag/BagManager';
import { PropMsgVo } from '#items/prop/messages';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { timeFling } from '#test/game/timeFrames';

const SCROLLING = 'scrolling through 300 cards of which 15 are chosen, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [SCROLLING]: 10 };

const CARDS = 300;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const cards = HeroSoulDecomposeManager.getInstance()
    .rows.all()
    .filter(({ key }) => key !== heroIdOfItem(key));
  BagManager.getInstance().parseBagMsgData(
    Array.from({ length: CARDS }, (_, at) => {
      // The kinds repeat if there are fewer than 300: with 100 kinds, the card at 250 is like the
      // one at 50. The ids run from 1 to 300, so equal kinds are still separate cards. At least
      // one kind must be left by the filter, or there is nothing to take apart here.
      const { key, color } = cards[at % cards.length];
      return make(PropMsgVo, { id: at + 1, tid: key, count: 1, color });
    }),
  );
  const page = LayerManager.popLayer.addChild(new HeroSoulDecomposeTabView());
  const list = page.gList;
  // Chooses each third card from the first on, at 0, 3, 6 and so on up to 42.
  list.selectedIndices = Array.from({ length: 15 }, (_, at) => at * 3);
  const time = await timeFling(list);
  page.removeFromParent();
  return { [SCROLLING]: time };
}
