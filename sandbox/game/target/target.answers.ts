/*
 * Gives awards for reaching numbers of taken cities. Progress is read from the Campaign state, so
 * only the claims and what the client was last told are kept here. The full list goes out on
 * entry, and the change hook then sends just the differences, including the new state after a
 * claim.
 */
import { rowsOf } from '#content/tables';
import {
  C_GET_TASK_TARGET_AWARD,
  M_TASK_TARGET_AWARD,
  M_TASK_TARGET_INFO,
  M_TASK_TARGET_UPDATE,
  M_TASK_TARGET_UPDATE_NUM,
  TargetState,
} from '#guide/target/messages';
import type { TaskTargetRow } from '#guide/target/TaskTargetCfgVo';
import { amountsOf } from '#items/prop/amounts';
import { addItems } from '../bag/items';
import { Campaign } from '../campaign/Campaign';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { Told } from '../task/goals';

const TARGETS = rowsOf<TaskTargetRow>('taskTarget');
const IDS = Object.keys(TARGETS).map(Number);

class Targets {
  readonly claimed = new Set<number>();
  readonly told = new Told();
}

/** Targets count the cities that were taken in the campaign. */
export default function target(game: Game): void {
  const state = () => game.state(Targets);
  const count = () => game.state(Campaign).taken.size;

  // A claim outranks the count, so a claimed target stays claimed. With a task_count of 5, four
  // cities give AHEAD and five give CLAIMABLE.
  function recordOf(id: number) {
    const open = count() >= TARGETS[id]!.task_count ? TargetState.CLAIMABLE : TargetState.AHEAD;
    return { id, state: state().claimed.has(id) ? TargetState.CLAIMED : open };
  }

  game.onEnter(() => game.send(M_TASK_TARGET_INFO, { num: count(), task_list: IDS.map(recordOf) }));
  game.onChange(() => {
    const { told } = state();
    if (told.isNews('count', count())) game.send(M_TASK_TARGET_UPDATE_NUM, { num: count() });
    // Each record is compared under its target's id, while the city count uses the key 'count', so
    // the two cannot clash.
    const update_list = IDS.map(recordOf).filter((record) => told.isNews(record.id, record.state));
    if (update_list.length) game.send(M_TASK_TARGET_UPDATE, { update_list });
  });

  game.on(C_GET_TASK_TARGET_AWARD, ({ id: { value: id } }) => {
    const row = need(TARGETS[id], Refused.GONE);
    need(!state().claimed.has(id), Refused.CLAIMED);
    need(count() >= row.task_count, Refused.NOT_MET);
    // The claim is recorded before the items are added, and after all checks, so a refused request
    // leaves no trace.
    state().claimed.add(id);
    addItems(game, amountsOf(row.awards));
    game.send(M_TASK_TARGET_AWARD, { award_list: amountsOf(row.awards) });
  });
}
