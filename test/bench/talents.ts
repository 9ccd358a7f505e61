import { Engine, FRAME_TIME } from '#engine/Engine';
import { EngineEvent } from '#engine/events/EngineEvent';
import { TalentPanel } from '#player/talent/TalentPanel';
import { furnish } from '#test/game/furnish';

const FRAMES = 100;
const SCROLL_A_FRAME = 9;

/** Milliseconds of script. */
export const limits = {
  'a locked tree that scrolls, 95 of 100 frames': 10,
};

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  const panel = new TalentPanel();
  const play = async (): Promise<number[]> => {
    const times: number[] = [];
    panel.showPanel(0);
    for (let n = 0; n < FRAMES; n++) {
      engine.pause();
      await new Promise(requestAnimationFrame);
      engine.resume();
      const start = performance.now();
      panel.gScroller.scrollV = n * SCROLL_A_FRAME;
      panel.gScroller.dispatchEventWith(EngineEvent.CHANGE);
      engine.frame(FRAME_TIME);
      times.push(performance.now() - start);
    }
    panel.close();
    return times.sort((a, b) => a - b);
  };
  // The first showing waits for pictures.
  await play();
  return { 'a locked tree that scrolls, 95 of 100 frames': (await play())[FRAMES * 0.95 - 1] };
}
