/*
 * Times the frames while `HeroNewTipsPanel_2` presents a golden hero, made from nothing but its
 * id.
 */
import { Engine } from '#engine/Engine';
import { HeroVo } from '#hero/own/HeroVo';
import { HeroNewTipsPanel_2 } from '#hero/show/HeroNewTipsPanel_2';
import { furnish } from '#test/game/furnish';
import { timeShow } from '#test/game/timeFrames';

const SHOW = 'the show of a golden hero, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [SHOW]: 10 };

const GOLDEN_HERO = 2003;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const hero = Object.assign(new HeroVo(), { heroId: GOLDEN_HERO });
  const panel = new HeroNewTipsPanel_2();
  // Closing comes first, so that a repeated call starts the show from the beginning. The last show
  // is closed after the timing.
  const time = await timeShow(() => {
    panel.close();
    panel.show(hero, 2000);
  });
  panel.close();
  return { [SHOW]: time };
}
