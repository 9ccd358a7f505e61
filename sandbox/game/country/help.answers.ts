/*
 * Runs the exchange of help inside a nation. Allies and the player put requests into one shared
 * list. The player's requests carry the job that they shorten and are helped by a timer, while an
 * ally's request has no job and leaves the list once the player helps. The presence of a job is
 * what tells the two kinds apart everywhere below. Requests whose job has ended are swept out on
 * the next change of the game.
 */
import { rowsOf } from '#content/tables';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { TEXT_NOBODY } from '#country/help/texts';
import { HelpType } from '#country/nation/constants';
import * as wire from '#country/nation/messages';
import { City } from '../city/City';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { type Job, Jobs, shortenJob } from '../queue/jobs';
import { need, Refused } from '../refusal';
import { onRivalAct } from '../rivals';
import { Academy } from '../science/Academy';
import { campOf, type Member, membersOf, onNationInfo, playerAsMember } from './Nation';

const TEXT_ASKED = 7604003;
const SECONDS_BETWEEN_HELPS = 4;
const SHARE_SAVED = 0.02;
const LEAST_SAVED = 10;
const ALLOWED = rowsOf<{ help_num: number }>('countryConfig');
const WISHES = [
  [HelpType.BUILD, MainCityMapId.MAINCITY],
  [HelpType.RESEARCH, Number(Object.keys(rowsOf('science'))[0])],
  [HelpType.BUILD, MainCityMapId.WALL],
  [HelpType.BUILD, MainCityMapId.CAVALRY_CAMP],
] as const;

interface Request {
  readonly asker: Member;
  readonly helpType: number;
  readonly helpId: number;
  readonly helpLv: number;
  readonly maxHelpTimes: number;
  helpTimes: number;
  helpReduceTime: number;
  /** The job that the help shortens. Only the player's own requests have one. */
  readonly job?: Job;
}

class Requests {
  open: Request[] = [];
}

/**
 * Flattens the asker into plain fields and strips the job, which must stay out of the message.
 */
const recordOf = ({ asker, job: _, ...request }: Request) => ({
  ...request,
  userId: asker.id,
  userName: asker.name,
  headId: asker.headPic,
});

export default function help(game: Game): void {
  const requests = () => game.state(Requests);
  // Requests of allies from a nation that the player has left stay in the list but are hidden
  // here. His own are shown whatever his nation.
  const visible = () => requests().open.filter(({ asker, job }) => job || asker.camp === campOf(game));
  const tellList = () => game.send(wire.M_COUNTRY_HELP_LIST, { list: visible().map(recordOf) });
  // Ally requests have no job, so they are never over in this sense.
  const isOver = ({ job }: Request) => !!job && !game.state(Jobs).byId.has(job.queueId);

  function allyAsks(): void {
    const members = membersOf(game);
    // The first member without an open request asks, so each ally has at most one at a time. When
    // all of them are waiting, nothing happens.
    const i = members.findIndex(({ id }) => !requests().open.some(({ asker }) => asker.id === id));
    if (i < 0) return;
    const [helpType, helpId] = WISHES[i % WISHES.length];
    // A member of level 13 asks for help with level 3, since 13 / 6 is rounded up.
    const helpLv = Math.ceil(members[i].level / 6);
    // The starting helpTimes varies with the position: 2, 5, 1 for the first three members. The
    // remainder by 7 keeps it at 6 or less, below the maximum of 8.
    const request = {
      asker: members[i],
      helpType,
      helpId,
      helpLv,
      maxHelpTimes: 8,
      helpTimes: (2 + 3 * i) % 7,
      helpReduceTime: 0,
    };
    requests().open.push(request);
    game.send(wire.M_COUNTRY_HELP_UPDATE, recordOf(request));
  }

  // Gives one help after the pause and then schedules the next, so one chain of timers runs for
  // each request. The chain ends with the last help or when the job is over.
  function helpPlayer(request: Request, job: Job): void {
    game.at(game.now() + SECONDS_BETWEEN_HELPS, () => {
      // The job may have finished or been removed during the pause, so this is checked again when
      // the timer fires.
      if (isOver(request)) return;
      // A job of 3600 seconds loses 72 with each help. One of 300 seconds would lose 6, so the
      // least saving of 10 applies.
      const saved = Math.max(LEAST_SAVED, Math.ceil(job.seconds * SHARE_SAVED));
      request.helpTimes++;
      request.helpReduceTime += saved;
      shortenJob(game, job, saved);
      // With the last help the whole list is sent. An update would take the request off the list, and the client would
      // offer to ask again.
      if (request.helpTimes >= request.maxHelpTimes) return tellList();
      game.send(wire.M_COUNTRY_HELP_UPDATE, recordOf(request));
      helpPlayer(request, job);
    });
  }

  // Finds the queue entry and present level of a building or a science. An unknown building gives
  // an empty object, for which the caller falls back to 0.
  function workOn(helpType: number, id: number): { queueId?: number; level?: number } {
    if (helpType === HelpType.BUILD) return game.state(City).buildings.get(id) ?? {};
    return { queueId: game.state(Academy).running.get(id), level: game.state(Academy).levelOf(id) };
  }

  game.onSeed((start) => start === 'late' && WISHES.forEach(allyAsks));
  onRivalAct(game, 'askHelp', 120, allyAsks);
  onNationInfo(game, tellList);
  // The check comes first so that the list is sent only when a request has really ended, not at
  // each change.
  game.onChange(() => {
    if (!requests().open.some(isOver)) return;
    requests().open = requests().open.filter((request) => !isOver(request));
    tellList();
  });

  game.on(wire.C_COUNTRY_HELP_LIST, tellList);
  game.on(wire.C_COUNTRY_HELP_ASK, ({ helpType: { value: helpType }, helpId: { value: helpId } }) => {
    need(campOf(game), Refused.NO_RIGHT);
    const { queueId = 0, level = 0 } = workOn(helpType, helpId);
    const job = need(game.state(Jobs).byId.get(queueId), Refused.GONE);
    // A fully helped request stays in the list until its job ends, so the same job cannot be
    // submitted twice.
    need(!requests().open.some((request) => request.job === job), TEXT_ASKED);
    const maxHelpTimes = ALLOWED[game.state(City).buildings.get(MainCityMapId.MAINCITY)?.level ?? 1]?.help_num ?? 0;
    const asker = playerAsMember(game);
    // The request names the level being worked towards, one above the present one.
    const request = { asker, helpType, helpId, helpLv: level + 1, maxHelpTimes, helpTimes: 0, helpReduceTime: 0, job };
    requests().open.push(request);
    game.send(wire.M_COUNTRY_HELP_UPDATE, recordOf(request));
    helpPlayer(request, job);
  });

  game.on(wire.C_COUNTRY_HELP, ({ userId, helpId }) => {
    // A helpId of 0 means helping all visible allies at once; otherwise only the named user's
    // request is taken. The player's own requests are left out by their job.
    const helped = visible().filter(({ asker, job }) => !job && (!helpId.value || asker.id === userId.toString()));
    need(helped.length, TEXT_NOBODY);
    requests().open = requests().open.filter((request) => !helped.includes(request));
    // Helping five allies at once is one deed with a count of 5.
    reportDeed(game, 'helpAlly', { count: helped.length });
    tellList();
  });
}
