import { Engine, FRAME_TIME } from '#engine/Engine';
import { PetHeadItem } from '#hero/pet/cells/PetHeadItem';
import { PetNewTipsView } from '#hero/pet/info/PetNewTipsView';
import { PetManager } from '#hero/pet/PetManager';
import { furnish } from '#test/game/furnish';
import { LumScroller } from '#ui/list/LumScroller';

const GOLDEN_PET = 8;
const PETS = 200;
const FRAMES = 100;

/** Milliseconds of script. */
export const limits = {
  '200 golden pets, scrolled, 95 of 100 frames': 10,
  'the show of a golden pet, 95 of 100 frames': 10,
};

/** Of the last of three runs: the first ones wait for pictures and clips. */
async function timeOf(begin: () => void, step?: (frame: number) => void): Promise<number> {
  const engine = Engine.getInstance();
  const times: number[] = [];
  for (let n = 0; n < 3 * FRAMES; n++) {
    if (n % FRAMES === 0) begin();
    engine.pause();
    await new Promise(requestAnimationFrame);
    engine.resume();
    const start = performance.now();
    step?.(n % FRAMES);
    engine.frame(FRAME_TIME);
    times.push(performance.now() - start);
  }
  return times.slice(-FRAMES).sort((a, b) => a - b)[FRAMES * 0.95 - 1];
}

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const { stage } = Engine.getInstance();
  await furnish(stage);
  const pets = Array.from({ length: PETS }, () => PetManager.getInstance().getShowPetVo(GOLDEN_PET, 5));
  const list = stage.addChild(new LumScroller(PetHeadItem, 600, 770, 10, 8));
  list.setOrientation('rows', 4);
  const scrolled = await timeOf(
    () => list.updateData(pets, true),
    (frame) => list.scrollToIndex(frame),
  );
  list.removeFromParent();
  const show = PetNewTipsView.getInstance();
  const shown = await timeOf(() => show.show(pets[0]));
  show.close();
  return {
    '200 golden pets, scrolled, 95 of 100 frames': scrolled,
    'the show of a golden pet, 95 of 100 frames': shown,
  };
}
