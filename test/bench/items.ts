import { LayerManager } from '#core/app/LayerManager';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { PropManager } from '#items/prop/PropManager';
import { PropVo } from '#items/prop/PropVo';
import { furnish } from '#test/game/furnish';
import { timeRuns } from '#test/game/phonePace';
import { timeStage } from '#test/game/timeFrames';
import { BagPropGrid } from '#ui/item/BagPropGrid';
import { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';

/** In milliseconds of script time. */
export const limits = {
  'sixty items of all kinds, with their names': 100,
  'a frame of scrolling through a bag of 1,000 items': 4,
};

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
    'sixty items of all kinds, with their names': showing(items.filter((_, i) => i % 4 === 0).slice(0, 60)),
    'a frame of scrolling through a bag of 1,000 items': await scrolling(
      Array.from({ length: 1000 }, (_, i) => items[i % items.length]),
    ),
  };
}

/** How long it takes to create the items, lay them out and draw them. */
function showing(items: readonly PropVo[]): number {
  const { popLayer } = LayerManager;
  const time = timeRuns(1, () => {
    popLayer.removeChildren();
    const row = new PropRow();
    row.perLine = 5;
    row.named = true;
    row.show(items);
    popLayer.addChild(row);
    // This many new objects are laid out in one frame and drawn in the next.
    for (let frame = 0; frame < 2; frame++) Engine.getInstance().frame(FRAME_TIME);
  });
  popLayer.removeChildren();
  return time;
}

async function scrolling(items: readonly PropVo[]): Promise<number> {
  const list = LayerManager.popLayer.addChild(new LumScroller(BagPropGrid, 640, 860, 40, 12, 20));
  list.setOrientation('rows', 4);
  list.dataProvider = items;
  const times = await timeStage(() => {
    list.scrollV += 40;
  });
  list.removeFromParent();
  // Every fourth frame brings a new line of cells into view and takes longest, so the figure is for these frames.
  return times.sort((a, b) => a - b)[Math.floor(times.length * 0.75)];
}
