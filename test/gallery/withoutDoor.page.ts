/*
 * Opens each window named in a table with the data listed beside it, and shrinks them all into a
 * grid of four per row.
 */
import { GameUtil } from '#core/util/GameUtil';
import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';
import { withoutDoor } from '#test/tour/withoutDoor';
import type { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';

const PER_ROW = 4;
const SCALE = 0.24;

/** The windows that no tap in the game opens, side by side. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  GameUtil.init();
  // Entries that name no window are dropped here.
  const names = Object.values(withoutDoor).flatMap(({ window, with: data }) => (window ? [{ window, data }] : []));
  for (const [at, { window, data }] of names.entries()) {
    // Called through `Reflect.apply`, since the name is known only at run time.
    const view: PopPanel | null = Reflect.apply(PopPanelManager.creatPanel, null, [window]);
    if (!view) throw new Error(`there is no window "${window}"`);
    view.open(data);
    stage.addChild(view);
    view.scale.set(SCALE);
    // The sixth window, with index 5, stands at 166,298.
    view.position.set(8 + (at % PER_ROW) * 158, 8 + Math.floor(at / PER_ROW) * 290);
  }
}
