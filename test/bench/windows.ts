import { Engine, FRAME_TIME } from '#engine/Engine';
import { BagManager } from '#items/bag/BagManager';
import { BagView } from '#items/bag/BagView';
import { PropMsgVo } from '#items/prop/messages';
import { PropManager } from '#items/prop/PropManager';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';

const VISITS = 500;
/** A window is made in one, drawn in the next, and its list's further rows come in the others. */
const FRAMES = 6;

/** Milliseconds of script. */
export const limits = {
  'opening a full bag': 100,
  'opening it again': 50,
  'kilobytes kept after 500 openings': 200,
  'textures kept after 500 openings': 0,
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
      const start = performance.now();
      if (anew) bag = new BagView();
      bag.open();
      for (let frame = 0; frame < FRAMES; frame++) engine.frame(FRAME_TIME);
      times.push(performance.now() - start);
      bag.close();
      engine.frame(FRAME_TIME);
    }
    return times.sort((a, b) => a - b)[count >> 1]!;
  };
  await openings(5, true);
  const first = await openings(20, true);
  // What the browser keeps of the code itself has settled by then.
  await openings(VISITS, false);
  const before = held();
  const again = await openings(VISITS, false);
  const after = held();
  return {
    'opening a full bag': first,
    'opening it again': again,
    'kilobytes kept after 500 openings': (after.bytes - before.bytes) / 1024,
    'textures kept after 500 openings': after.textures - before.textures,
  };
}

function held(): { bytes: number; textures: number } {
  (globalThis as unknown as { gc(): void }).gc();
  const { memory } = performance as unknown as { memory: { usedJSHeapSize: number } };
  const { renderer } = Engine.getInstance() as unknown as { renderer: { texture: { managedTextures: unknown[] } } };
  return { bytes: memory.usedJSHeapSize, textures: renderer.texture.managedTextures.length };
}
