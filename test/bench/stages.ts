/*
 * Times the frames of two long lists while they are flung: the floors of a tower and a picker of
 * heroes. Each case first writes its data into the managers, then opens its view and hands it to
 * `fling`, which waits, finds the scroller and times it. The stage is furnished once for both, and
 * the tower is closed before the picker is built.
 */
import { LayerManager } from '#core/app/LayerManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { HeroSoulDecomposeManager } from '#hero/compose/HeroSoulDecomposeManager';
import { heroIdOfItem } from '#hero/config/materials';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroInfoMsgVo } from '#hero/own/records';
import { BagManager } from '#items/bag/BagManager';
import { PropMsgVo } from '#items/prop/messages';
import { ExpeditionHeroList } from '#pve/expedition/ExpeditionHeroList';
import { ThousandFloorsTowerManager } from '#pve/tower/ThousandFloorsTowerManager';
import { ThousandFloorsTowerPanel } from '#pve/tower/ThousandFloorsTowerPanel';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { timeFling } from '#test/game/timeFrames';
import { shown } from '#test/tour/screen';
import { LumScroller } from '#ui/list/LumScroller';

const TOWER = 'flinging a tower of 1,000 floors, 95 of 100 frames';
const PICKER = 'flinging a picker of 60 heroes and 100 cards, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [TOWER]: 10, [PICKER]: 10 };

const FLOORS = 1000;
const HEROES = 60;
const CARDS = 100;
const SETTLING_FRAMES = 120;
const SPEED = 80;
/** How many pixels the lists are scrolled down and then up again. Both lists are longer. */
const WAY = 3000;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  return { [TOWER]: await tower(), [PICKER]: await picker() };
}

async function tower(): Promise<number> {
  // The sample has awards only for the lower floors, so the list is scrolled there.
  Object.assign(ThousandFloorsTowerManager.getInstance(), { maxFloor: FLOORS, passFloor: 4 });
  const panel = new ThousandFloorsTowerPanel();
  panel.open();
  const time = await fling(panel);
  panel.close();
  return time;
}

async function picker(): Promise<number> {
  // Keeps the rows whose key differs from the hero id it leads to. Both the heroes and the cards
  // below are taken from these rows.
  const cards = HeroSoulDecomposeManager.getInstance()
    .rows.all()
    .filter(({ key }) => key !== heroIdOfItem(key));
  // Several cards can lead to the same hero, so the set removes duplicates before the list is cut
  // to 60.
  const heroIds = [...new Set(cards.map(({ key }) => heroIdOfItem(key)))].slice(0, HEROES);
  HeroManager.getInstance().updateHeroDictMsgVo(heroIds.map((heroId) => make(HeroInfoMsgVo, { heroId, level: 80 })));
  // The sample has fewer heroes than the list needs. Cards of heroes fill the rest.
  BagManager.getInstance().parseBagMsgData(
    Array.from({ length: CARDS + HEROES - heroIds.length }, (_, at) => {
      // Heroes and cards always add up to 160: 45 heroes, for example, would get 115 cards. When
      // the rows run out, they are used again from the start, while `id` still differs for each
      // card.
      const { key, color } = cards[at % cards.length];
      return make(PropMsgVo, { id: at + 1, tid: key, count: 1, color });
    }),
  );
  const list = LayerManager.popLayer.addChild(new ExpeditionHeroList());
  const time = await fling(list);
  list.removeFromParent();
  return time;
}

async function fling(view: DisplayObject): Promise<number> {
  // These frames pass before the scroller is looked up, and they aren't part of the measured time.
  for (let n = 0; n < SETTLING_FRAMES; n++) await new Promise(requestAnimationFrame);
  const list = shown(view).find((part) => part instanceof LumScroller);
  // Without this check, a view that shows no scroller would fail later, inside the timing.
  if (!list) throw new Error('there is no list to fling');
  return timeFling(list, { speed: SPEED, way: WAY });
}
