/*
 * Keeps the player's events in step with the clock. The runs begun for this player are remembered
 * in his state and compared with the present ones; a difference ends the old run, begins the new
 * one and is sent to the client. A new day renews the runs that go on, and entering the game sends
 * the current state once more.
 */
import { C_CAMPAIGN_HALL_INFO, M_CAMPAIGN_HALL_DATA } from '#activity/hall/messages';
import { M_ADMIN_ACTIVITY_INFO, M_ADMIN_ACTIVITY_STATE_UPDATE } from '#activity/operate/messages';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { midnightOf } from '../time';
import { FixedPrize } from './draws';
import { type Event, openServerTime, type Run, ServerDates } from './Event';
import { hallRecord, operateRecord, Schedule } from './schedule';

declare module '../deeds' {
  interface DeedKinds {
    loginDay: 'days on which the player was there';
  }
}

class Attendance {
  /** The runs that have been begun for this player. */
  readonly runs = new Map<Event, Run>();
  /**
   * The midnight with which the last counted day began.
   */
  lastDay = 0;
}

/** Sends the events of the halls, and when the server was opened and merged. */
export function sendHalls(game: Game): void {
  const { hall } = game.rules(Schedule);
  game.send(M_CAMPAIGN_HALL_DATA, {
    openServerTime: openServerTime(game),
    mergeServerTime: game.state(ServerDates).merged,
    campaignArr: [...hall].flatMap(([{ run }, plan]) => (run ? hallRecord(game, plan, run) : [])),
  });
}

export default function events(game: Game): void {
  const { hall, operate, other } = game.rules(Schedule);
  const all = () => [...hall.keys(), ...operate.keys(), ...other];

  /** Ends and begins the events that are due, and returns those that have begun. */
  const follow = (): Event[] => {
    const { runs } = game.state(Attendance);
    // Comparing the starts, and not just whether there is a run, also catches an event that went
    // from one run straight to the next. It is then both ended and begun.
    const changed = all().filter((event) => event.run?.start !== runs.get(event)?.start);
    if (changed.some((event) => hall.has(event))) sendHalls(game);
    for (const event of changed) {
      const [before, run, plan] = [runs.get(event), event.run, operate.get(event)];
      // An event that is over has no run any more, so its last record is made from the remembered
      // one.
      const told = run ?? before;
      if (run) runs.set(event, run);
      else runs.delete(event);
      if (before) event.plan.end?.(before);
      if (plan && told)
        game.send(M_ADMIN_ACTIVITY_STATE_UPDATE, { id: plan.type, adminActivity: operateRecord(game, plan, told) });
      if (run) event.plan.begin?.();
      event.tell();
    }
    return changed;
  };

  const attend = () => {
    const attendance = game.state(Attendance);
    const today = midnightOf(game.now());
    // Ticks come many times a day, but the deed may count only once.
    if (attendance.lastDay === today) return;
    attendance.lastDay = today;
    reportDeed(game, 'loginDay');
  };

  game.onChange(follow);
  game.onTick(attend);
  game.onNewDay(() => {
    const changed = follow();
    for (const event of all()) {
      // What has just begun has had its `begin`, so `renew` is left to runs that were there
      // before.
      if (!event.run || changed.includes(event)) continue;
      event.plan.renew?.();
      event.tell();
    }
  });
  game.onEnter(() => {
    sendHalls(game);
    game.send(M_ADMIN_ACTIVITY_INFO, {
      adminActivityList: [...operate].flatMap(([{ run }, plan]) => (run ? operateRecord(game, plan, run) : [])),
    });
    for (const event of all()) event.tell();
    attend();
  });
  game.on(C_CAMPAIGN_HALL_INFO, () => sendHalls(game));
  game.onGm(
    { module: '活动', desc: '指定下一次抽中的奖励', cmd: 'fix award 奖励编号', example: 'fix award 3' },
    (id) => {
      // The id stays set until a turn wins that prize. If the prize has run out, turns are drawn
      // as usual meanwhile.
      game.state(FixedPrize).id = id;
    },
  );
}
