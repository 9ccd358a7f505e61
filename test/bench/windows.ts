import { Engine, FRAME_TIME } from '#engine/Engine';
import { BagManager } from '#items/bag/BagManager';
import { BagView } from '#items/bag/BagView';
import { PropMsgVo } from '#items/prop/messages';
import { PropManager } from '#items/prop/PropManager';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { timeOnPhone } from '#test/game/phonePace';

const VISITS = 250;
/** In the first rounds the browser still stores data about the code, which looks like a leak. */
const ROUNDS = 8;
/**
 * Frames for each opening: one makes the window, the next draws it, and the others add the further rows of its list.
 */
const FRAMES = 6;

/** In milliseconds of script time. */
export const limits = {
  'opening a full bag': 100,
  'opening it again': 50,
  'kilobytes kept after 250 openings': 100,
  'textures kept after 1750 openings': 0,
};

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  const items = PropManager.getInstance().props.all();
  const messages = items.map(({ tid, color }, i) => make(PropMsgVo, { id: i + 1, tid, color, count: i + 1 }));
  BagManager.getInstance().parseBagMsgData(messages);
  let bag = new BagView();
  const openings = async (count: number, anew: boolean): Promise<number> => {
    const times: number[] = [];
    for (let i = 0; i < count; i++) {
      await new Promise(requestAnimationFrame);
      times.push(
        timeOnPhone(() => {
          if (anew) bag = new BagView();
          bag.open();
          for (let frame = 0; frame < FRAMES; frame++) engine.frame(FRAME_TIME);
        }),
      );
      bag.close();
      engine.frame(FRAME_TIME);
    }
    return times.sort((a, b) => a - b)[count >> 1]!;
  };
  await openings(5, true);
  const first = await openings(20, true);
  const again = await openings(VISITS, false);
  const rounds = [held()];
  while (rounds.length < ROUNDS) {
    await openings(VISITS, false);
    rounds.push(held());
  }
  // A leak shows in every round, so the median counts. What the renderer drops after a minute shows in only one round.
  const growths = rounds
    .slice(1)
    .map(({ bytes }, i) => bytes - rounds[i].bytes)
    .sort((a, b) => a - b);
  return {
    'opening a full bag': first,
    'opening it again': again,
    'kilobytes kept after 250 openings': growths[growths.length >> 1] / 1024,
    'textures kept after 1750 openings': rounds[ROUNDS - 1].textures - rounds[0].textures,
  };
}

function held(): { bytes: number; textures: number } {
  (globalThis as unknown as { gc(): void }).gc();
  const { memory } = performance as unknown as { memory: { usedJSHeapSize: number } };
  const { renderer } = Engine.getInstance() as unknown as { renderer: { texture: { managedTextures: unknown[] } } };
  return { bytes: memory.usedJSHeapSize, textures: renderer.texture.managedTextures.length };
}
