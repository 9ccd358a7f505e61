import { LayerManager } from '#core/app/LayerManager';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { PropManager } from '#items/prop/PropManager';
import { PropVo } from '#items/prop/PropVo';
import { furnish } from '#test/game/furnish';
import { BagPropGrid } from '#ui/item/BagPropGrid';
import { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';

/** Milliseconds of script. */
export const limits = {
  'sixty items of all kinds, with their names': 100,
  'a frame of scrolling through a bag of 1,000 items': 4,
};

const ROUNDS = 15;
const FRAMES = 300;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const items = PropManager.getInstance()
    .props.all()
    .map(({ tid }, i) => {
      const prop = new PropVo();
      prop.parseRewardData({ tid, count: i + 1 });
      return prop;
    });
  return {
    'sixty items of all kinds, with their names': await showing(items.filter((_, i) => i % 4 === 0).slice(0, 60)),
    'a frame of scrolling through a bag of 1,000 items': await scrolling(
      Array.from({ length: 1000 }, (_, i) => items[i % items.length]),
    ),
  };
}

/** The quickest time from nothing to the drawn picture: what else the machine does is no matter here. */
async function showing(items: readonly PropVo[]): Promise<number> {
  let best = Number.POSITIVE_INFINITY;
  for (let round = 0; round < ROUNDS; round++) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    const row = new PropRow();
    row.perLine = 5;
    row.named = true;
    row.show(items);
    LayerManager.popLayer.addChild(row);
    // So many new objects are laid out in one frame and drawn in the next.
    for (let frame = 0; frame < 2; frame++) Engine.getInstance().frame(FRAME_TIME);
    best = Math.min(best, performance.now() - start);
    row.removeFromParent();
  }
  return best;
}

async function scrolling(items: readonly PropVo[]): Promise<number> {
  const engine = Engine.getInstance();
  const list = LayerManager.popLayer.addChild(new LumScroller(BagPropGrid, 640, 860, 40, 12, 20));
  list.setOrientation('rows', 4);
  list.dataProvider = items;
  const times: number[] = [];
  for (let n = 0; n < FRAMES; n++) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    list.scrollV += 40;
    engine.frame(FRAME_TIME);
    times.push(performance.now() - start);
  }
  list.removeFromParent();
  // Every fourth frame brings a line of cells into view, and those are the long ones.
  return times.sort((a, b) => a - b)[Math.floor(FRAMES * 0.75)];
}
