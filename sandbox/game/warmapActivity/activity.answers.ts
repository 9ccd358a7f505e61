/*
 * Tells the client the phase of the war activities, in full on entering and afterwards only where
 * a tick finds a state or an end that differs from the one last told.
 */
import { CALLS, READY_FOR, RUNS_FOR } from '#content/features/worldNotice/times';
import { M_WAR_ACTIVITY_LIST } from '#warmap/activity/messages';
import type { Game } from '../Game';
import { beginWarActivity, warPhaseOf } from './phases';

class WarActivities {
  /** The state and the end that the client was last told, by activity. */
  readonly told = new Map<number, string>();
}

const keyOf = ({ state, endTime }: { state: number; endTime: number }) => `${state} ${endTime}`;

export default function warActivity(game: Game): void {
  const tellNews = () => {
    const { told } = game.state(WarActivities);
    const list = Object.keys(CALLS)
      .map((id) => ({ activityId: Number(id), ...warPhaseOf(game, Number(id)) }))
      .filter((phase) => told.get(phase.activityId) !== keyOf(phase));
    for (const phase of list) told.set(phase.activityId, keyOf(phase));
    if (list.length) game.send(M_WAR_ACTIVITY_LIST, { list });
  };

  game.onEnter(() => {
    // Forgetting what was told makes every activity count as news, so a client that enters again
    // gets the whole list.
    game.state(WarActivities).told.clear();
    tellNews();
  });
  game.onTick(tellNews);
  game.onGm(
    {
      module: '战争',
      desc: '跳到活动预告：1 皇城战，2 南蛮入侵，3 名将讨伐',
      cmd: 'war activity 编号',
      example: 'war activity 2',
    },
    (id) => {
      // With the whole event still left, the clock skips to the moment of the announcement, where
      // the activity is in its ready phase.
      beginWarActivity(game, id, READY_FOR + RUNS_FOR);
      tellNews();
    },
  );
}
