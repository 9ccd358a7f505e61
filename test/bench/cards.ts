import { LayerManager } from '#core/app/LayerManager';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { HeroSoulDecomposeManager } from '#hero/compose/HeroSoulDecomposeManager';
import { HeroSoulDecomposeTabView } from '#hero/compose/HeroSoulDecomposeTabView';
import { heroIdOfItem } from '#hero/config/materials';
import { BagManager } from '#items/bag/BagManager';
import { PropMsgVo } from '#items/prop/messages';
import { make } from '#sandbox/game/records';
import { furnish } from '../game/furnish';

const SCROLLING = 'scrolling through 300 cards of which 15 are chosen, 95 of 100 frames';

/** Milliseconds of script. */
export const limits = { [SCROLLING]: 10 };

const CARDS = 300;
const FRAMES = 300;
const WARM_UP = 120;
const SPEED = 40;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  const cards = HeroSoulDecomposeManager.getInstance()
    .rows.all()
    .filter(({ key }) => key !== heroIdOfItem(key));
  BagManager.getInstance().parseBagMsgData(
    Array.from({ length: CARDS }, (_, at) => {
      const { key, color } = cards[at % cards.length];
      return make(PropMsgVo, { id: at + 1, tid: key, count: 1, color });
    }),
  );
  const page = LayerManager.popLayer.addChild(new HeroSoulDecomposeTabView());
  const list = page.gList;
  list.selectedIndices = Array.from({ length: 15 }, (_, at) => at * 3);
  const way = (CARDS / 5) * 140 - list.height;
  const times: number[] = [];
  for (let n = 0; n < WARM_UP + FRAMES; n++) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    list.scrollV = way - Math.abs(way - ((n * SPEED) % (2 * way)));
    engine.frame(FRAME_TIME);
    if (n >= WARM_UP) times.push(performance.now() - start);
  }
  page.removeFromParent();
  return { [SCROLLING]: times.sort((a, b) => a - b)[Math.floor(FRAMES * 0.95)] };
}
