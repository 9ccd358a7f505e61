/*
 * Times the frames while the scroller of an opened talent panel is flung with the default settings
 * of `timeFling`; the stage has to be furnished before the panel is made.
 */
import { Engine } from '#engine/Engine';
import { TalentPanel } from '#player/talent/TalentPanel';
import { furnish } from '#test/game/furnish';
import { timeFling } from '#test/game/timeFrames';

const SCROLLING = 'a locked tree that scrolls, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [SCROLLING]: 10 };

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const panel = new TalentPanel();
  panel.showPanel(0);
  const time = await timeFling(panel.gScroller);
  panel.close();
  return { [SCROLLING]: time };
}
