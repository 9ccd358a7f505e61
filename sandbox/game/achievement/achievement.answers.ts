/*
 * Lets the player claim the achievements of each series step by step. What he has claimed is
 * stored as one count per series; the record for the client is worked out anew from that count and
 * the progress of the goal. After each change the records are compared with what was told before,
 * and those that are news go out.
 */
import type { Goal } from '#content/features/task/goals';
import { rowsOf } from '#content/tables';
import { type AchievementRow, achievementId } from '#guide/achievement/AchievementVo';
import {
  AchievementState,
  C_ACHIEVEMENT,
  C_ACHIEVEMENT_TAKE_AWARD,
  M_ACHIEVEMENT,
  M_ACHIEVEMENT_UPDATE,
} from '#guide/achievement/messages';
import { amountsOf } from '#items/prop/amounts';
import { addItems } from '../bag/items';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { isReached, progressOf, Told } from '../task/goals';

const ROWS = rowsOf<AchievementRow & { goal: Goal }>('achievement');
const SERIES = [...new Set(Object.values(ROWS).map((row) => row!.type))];

class Achievements {
  /** How many of each series have been claimed. */
  readonly claimed = new Map<number, number>();
  readonly told = new Told();
}

export default function achievement(game: Game): void {
  const state = () => game.state(Achievements);
  const claimedOf = (type: number) => state().claimed.get(type) ?? 0;
  // With two steps claimed this looks up step 3. After the last step there is no such row and the
  // result is undefined.
  const nextOf = (type: number) => ROWS[achievementId(type, claimedOf(type) + 1)];

  // A finished series falls back on its last claimed row, so there is still a goal to show, and
  // its state is COMPLETED whatever the progress. Otherwise, with a goal of 10, a progress of 9 is
  // IN_PROGRESS and 10 is REACHED.
  function recordOf(type: number) {
    const next = nextOf(type);
    const { sub_id, goal } = next ?? ROWS[achievementId(type, claimedOf(type))]!;
    const currentProgress = progressOf(game, goal);
    const open = currentProgress < goal.count ? AchievementState.IN_PROGRESS : AchievementState.REACHED;
    return {
      type,
      id: sub_id,
      currentProgress,
      totalProgress: goal.count,
      state: next ? open : AchievementState.COMPLETED,
    };
  }

  game.on(C_ACHIEVEMENT, () => game.send(M_ACHIEVEMENT, { achievementList: SERIES.map(recordOf) }));
  game.onChange(() => {
    for (const record of SERIES.map(recordOf)) {
      // The record is compared as text, so a difference in a single field is enough to make it
      // news.
      if (state().told.isNews(record.type, JSON.stringify(record))) game.send(M_ACHIEVEMENT_UPDATE, record);
    }
  });

  // Sends no update itself: the `onChange` function above runs after this answer and finds the
  // record changed. Storing `sub_id` as the count works because the steps of a series are looked
  // up by consecutive numbers.
  game.on(C_ACHIEVEMENT_TAKE_AWARD, ({ type: { value: type } }) => {
    const row = need(nextOf(type), Refused.CLAIMED);
    need(isReached(game, row.goal), Refused.NOT_MET);
    state().claimed.set(type, row.sub_id);
    addItems(game, amountsOf(row.award));
  });
}
