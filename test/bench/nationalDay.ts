/*
 * Fills the lantern board through the manager's two message handlers and times its frames. The
 * page is on the layer before the messages are handled, and the configuration has to come before
 * the player's progress, which is built from it.
 */
import { LineType, M_AA_NATIONAL_DAY_CFG, M_AA_NATIONAL_DAY_INFO, StageType } from '#activity/nationalDay/messages';
import { NationalDayMainView } from '#activity/nationalDay/NationalDayMainView';
import { NationalDayManager } from '#activity/nationalDay/NationalDayManager';
import { LayerManager } from '#core/app/LayerManager';
import { Engine } from '#engine/Engine';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { timeScene } from '#test/game/timeFrames';

const WOBBLING = '17 rewards wobbling around a board of 25 lanterns, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [WOBBLING]: 10 };

const SIDE = [1, 2, 3, 4, 5];
const awardList = [{ tid: 110055, count: 2 }];
const { ROW, COLUMN, TO_LEFT, TO_RIGHT } = LineType;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const lottery = NationalDayManager.getInstance();
  // Five rows, five columns and two diagonals make 12 lines. Row 1 gets id 1, column 1 gets id 2,
  // and the diagonals get 11 and 12. With the five line stages below, that gives the 17 rewards.
  const lines = [
    ...SIDE.flatMap((val) => [ROW, COLUMN].map((type) => ({ type, val }))),
    ...[TO_LEFT, TO_RIGHT].map((type) => ({ type, val: 0 })),
  ].map((line, at) => ({ ...line, id: at + 1, awardList }));
  const page = LayerManager.popLayer.addChild(new NationalDayMainView());
  // A lantern's id joins its row and column: row 3, column 4 is 34, with `num` 12.
  lottery.onNationalDayCfgHandler(
    make(M_AA_NATIONAL_DAY_CFG, {
      gridList: SIDE.flatMap((row) => SIDE.map((col) => ({ id: row * 10 + col, row, col, num: row * col }))),
      lineAwardList: lines,
      stageList: [{ id: 1, num: 50, awardList }],
      lineStageList: SIDE.map((id) => ({ id, num: id, type: id % 2 ? StageType.FIXED : StageType.CHOICE, awardList })),
      costTid: 110525,
      costNum: 1,
    }),
  );
  // Every lantern and every line is reported as done, using the ids that the configuration has
  // just set.
  lottery.onNationalDayInfoHandler(
    make(M_AA_NATIONAL_DAY_INFO, {
      gridList: lottery.getGridList().map(({ id }) => id),
      finishLineList: lines.map(({ id }) => id),
    }),
  );
  const time = await timeScene();
  page.removeFromParent();
  return { [WOBBLING]: time };
}
