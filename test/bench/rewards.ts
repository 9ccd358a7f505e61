import { Engine } from '#engine/Engine';
import { furnish } from '#test/game/furnish';
import { timeFling } from '#test/game/timeFrames';
import { GetRewardTipsPanel2 } from '#ui/reward/GetRewardTipsPanel2';

const SCROLLING = 'scrolling through a reward of 100 pieces, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [SCROLLING]: 10 };

/** Equipment of every slot and quality, as the player gets it by composing everything at once. */
const PIECES = Array.from({ length: 100 }, (_, i) => ({ tid: 115102 + 100 * (i % 4) + (i % 5), count: 1 }));

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const panel = GetRewardTipsPanel2.getInstance();
  panel.show(PIECES);
  const scrolling = await timeFling(panel.gScroll);
  panel.close();
  return { [SCROLLING]: scrolling };
}
