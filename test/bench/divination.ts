/*
 * Times the frames of a `DivineView` that shows 36 generated awards. The manager gets these before
 * the view is made.
 */
import { DivineManager } from '#activity/divination/DivineManager';
import { DivineView } from '#activity/divination/DivineView';
import { LayerManager } from '#core/app/LayerManager';
import { Engine } from '#engine/Engine';
import { furnish } from '#test/game/furnish';
import { timeScene } from '#test/game/timeFrames';

const ROLLING = 'a strip of 36 awards rolling by, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [ROLLING]: 10 };

const AWARDS = 36;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const divine = DivineManager.getInstance();
  const known = divine.awardList;
  // The awards known so far are repeated in turn until there are 36, keyed from 1. If ten were
  // known, key 11 would copy the first one, with rate 11.
  divine.parseAwardConfig(
    Object.fromEntries(
      Array.from({ length: AWARDS }, (_, at) => [at + 1, { ...known[at % known.length], rate: at + 1 }]),
    ),
  );
  const page = LayerManager.popLayer.addChild(new DivineView());
  const time = await timeScene();
  page.removeFromParent();
  return { [ROLLING]: time };
}
