/*
 * Works out the phase of each war activity from the clock and sends the client those that have
 * changed. Entering gives an activity its first call if it has none; afterwards each tick compares
 * the phases with what `told` remembers.
 */
import { WarActivityId } from '#core/const/WarActivityId';
import { M_WAR_ACTIVITY_LIST } from '#warmap/activity/messages';
import type { Game } from '../Game';
import { phaseOf, WarActivities } from './phases';

/** The seconds from the player's first entering to each announcement: he begins in peace. */
const FIRST_CALLS = new Map<number, number>([
  [WarActivityId.NANBAN_INVASION, 120],
  [WarActivityId.FAMOUS_BOSS, 300],
  [WarActivityId.ROYAL_BATTLE, 480],
]);

export default function warActivity(game: Game): void {
  const tellNews = () => {
    const { calls, told } = game.state(WarActivities);
    // The end time stands for the state: a call at 1000 gives ends of 1060, 1240 and 1900, so each
    // change of state is news once.
    const list = [...calls]
      .map(([activityId, call]) => ({ activityId, ...phaseOf(call, game.now()) }))
      .filter(({ activityId, endTime }) => told.get(activityId) !== endTime);
    for (const { activityId, endTime } of list) told.set(activityId, endTime);
    if (list.length) game.send(M_WAR_ACTIVITY_LIST, { list });
  };

  game.onEnter(() => {
    const { calls, told } = game.state(WarActivities);
    for (const [id, delay] of FIRST_CALLS) if (!calls.has(id)) calls.set(id, game.now() + delay);
    // Without this, a player who enters again within the same phase would be sent nothing.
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
