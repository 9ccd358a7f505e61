import { LayerManager } from '#core/app/LayerManager';
import { ColorType } from '#core/color/ColorType';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { HeroListHead } from '#hero/list/HeroListHead';
import { HeroManager } from '#hero/own/HeroManager';
import { furnish } from '#test/game/furnish';
import { ownHeroes } from '#test/game/heroRecords';
import { LumScroller } from '#ui/list/LumScroller';

const SCROLLING = 'scrolling through sixty golden fly-up heads, 95 of 100 frames';

/** Milliseconds of script. */
export const limits = { [SCROLLING]: 10 };

const FRAMES = 300;
/** Down and up once, in which the pictures and clips arrive. */
const WARM_UP = 120;
const SPEED = 40;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  const heroes = HeroManager.getInstance();
  const quality = ColorType.GOLDEN;
  const star = heroes.getHeroStarMaxLvByQuality(quality);
  if (!heroes.getStarConfig(quality, star)?.isFlyUp) throw new Error('The top star is no fly-up any more');
  ownHeroes(heroes.heroWholeConfigList.map(({ id }) => ({ heroId: id, quality, star, level: 90 })));

  const list = LayerManager.popLayer.addChild(new LumScroller(HeroListHead, 640, 872, 0, 16, 4, 15));
  list.setOrientation('rows', 4);
  list.dataProvider = heroes.heroAllIds;
  const way = Math.ceil(heroes.heroAllIds.length / 4) * 188 - list.height;
  const times: number[] = [];
  for (let n = 0; n < WARM_UP + FRAMES; n++) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    list.scrollV = way - Math.abs(way - ((n * SPEED) % (2 * way)));
    engine.frame(FRAME_TIME);
    if (n >= WARM_UP) times.push(performance.now() - start);
  }
  list.removeFromParent();
  return { [SCROLLING]: times.sort((a, b) => a - b)[Math.floor(FRAMES * 0.95)] };
}
