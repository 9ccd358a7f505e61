/*
 * Takes two figures one after the other: a fling through a four-column list of pet heads, and the
 * presentation of a single pet. The list is gone before the second begins, so it adds nothing to
 * those frames.
 */
import { Engine } from '#engine/Engine';
import { PetHeadItem } from '#hero/pet/cells/PetHeadItem';
import { PetNewTipsView } from '#hero/pet/info/PetNewTipsView';
import { PetManager } from '#hero/pet/PetManager';
import { furnish } from '#test/game/furnish';
import { timeFling, timeShow } from '#test/game/timeFrames';
import { LumScroller } from '#ui/list/LumScroller';

const SCROLLING = '200 golden pets, scrolled, 95 of 100 frames';
const SHOW = 'the show of a golden pet, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [SCROLLING]: 10, [SHOW]: 10 };

const GOLDEN_PET = 8;
const PETS = 200;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const { stage } = Engine.getInstance();
  await furnish(stage);
  // Every entry comes from its own call with the same arguments, so all the heads show the same
  // kind of pet.
  const pets = Array.from({ length: PETS }, () => PetManager.getInstance().getShowPetVo(GOLDEN_PET, 5));
  const list = stage.addChild(new LumScroller(PetHeadItem, 600, 770, 10, 8));
  list.setOrientation('rows', 4);
  list.updateData(pets);
  const scrolling = await timeFling(list);
  list.removeFromParent();
  const view = PetNewTipsView.getInstance();
  // The first pet of the list serves again here, and the view stays open until the timing is over.
  const show = await timeShow(() => view.show(pets[0]));
  view.close();
  return { [SCROLLING]: scrolling, [SHOW]: show };
}
