import { Engine, FRAME_TIME } from '#engine/Engine';
import { HeroVo } from '#hero/own/HeroVo';
import { HeroNewTipsPanel_2 } from '#hero/show/HeroNewTipsPanel_2';
import { furnish } from '#test/game/furnish';

const GOLDEN_HERO = 2003;
const FRAMES = 100;

/** Milliseconds of script. */
export const limits = {
  'the show of a golden hero, 95 of 100 frames': 10,
};

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  const hero = Object.assign(new HeroVo(), { heroId: GOLDEN_HERO });
  const panel = new HeroNewTipsPanel_2();
  const play = async (): Promise<number[]> => {
    const times: number[] = [];
    panel.show(hero, 2000);
    for (let n = 0; n < FRAMES; n++) {
      engine.pause();
      await new Promise(requestAnimationFrame);
      engine.resume();
      const start = performance.now();
      engine.frame(FRAME_TIME);
      times.push(performance.now() - start);
    }
    panel.close();
    return times.sort((a, b) => a - b);
  };
  // The first showings wait for pictures and clips.
  await play();
  await play();
  return { 'the show of a golden hero, 95 of 100 frames': (await play())[FRAMES * 0.95 - 1] };
}
