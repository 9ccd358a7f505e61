import { WarActivityId } from '#core/const/WarActivityId';
import { M_WAR_ACTIVITY_LIST } from '#warmap/activity/messages';
import { ActivtiyState } from '#warmap/activity/WarActivityVo';
import type { Game } from '../Game';

/** It divides an hour, so that skipping hours or days leaves every activity where it was. */
const CYCLE = 900;
const READY_FOR = 60;
const RUNS_FOR = 180;
/** The seconds from the player's first entering to each announcement: he begins in peace. */
const FIRST_CALLS = new Map<number, number>([
  [WarActivityId.NANBAN_INVASION, 120],
  [WarActivityId.FAMOUS_BOSS, 300],
  [WarActivityId.ROYAL_BATTLE, 480],
]);

class WarActivities {
  /** For each activity, a time at which it is announced. */
  readonly calls = new Map<number, number>();
  /** The end of the state that the player was last told. */
  readonly told = new Map<number, number>();
}

function phaseOf(call: number, now: number) {
  const began = call + Math.floor((now - call) / CYCLE) * CYCLE;
  if (now < began + READY_FOR) return { state: ActivtiyState.READY, endTime: began + READY_FOR };
  const end = began + READY_FOR + RUNS_FOR;
  return now < end
    ? { state: ActivtiyState.START, endTime: end }
    : { state: ActivtiyState.END, endTime: began + CYCLE };
}

export default function warActivity(game: Game): void {
  const tellNews = () => {
    const { calls, told } = game.state(WarActivities);
    const list = [...calls]
      .map(([activityId, call]) => ({ activityId, ...phaseOf(call, game.now()) }))
      .filter(({ activityId, endTime }) => told.get(activityId) !== endTime);
    for (const { activityId, endTime } of list) told.set(activityId, endTime);
    if (list.length) game.send(M_WAR_ACTIVITY_LIST, { list });
  };

  game.onEnter(() => {
    const { calls, told } = game.state(WarActivities);
    for (const [id, delay] of FIRST_CALLS) if (!calls.has(id)) calls.set(id, game.now() + delay);
    told.clear();
    tellNews();
  });
  game.onTick(tellNews);
  game.onGm(
    {
      module: '战争',
      desc: '预告活动：1 皇城战，2 南蛮入侵，3 名将讨伐',
      cmd: 'war activity 编号',
      example: 'war activity 2',
    },
    (id) => {
      game.state(WarActivities).calls.set(id, game.now());
      tellNews();
    },
  );
}
