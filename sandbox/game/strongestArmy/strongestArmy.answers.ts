/*
 * Runs a five-day contest in which deeds earn points for the player and, at the same time, for the
 * player's server. Scores are not stored: they are worked out on demand from recorded deeds for
 * the player and from a daily share for rivals. Those scores feed the goals in Tiers, the prize
 * Race and three rankings, of servers, of all players and of the home server. The closures refer
 * to event, goals and race, which are created near the end, so none may run before the setup is
 * finished.
 */
import {
  C_STRONGEST_ARMY_DRAW,
  C_STRONGEST_ARMY_INFO,
  C_STRONGEST_ARMY_RANK,
  M_STRONGEST_ARMY_INFO,
  M_STRONGEST_ARMY_PRIVATE_GOAL_UPDATE,
  M_STRONGEST_ARMY_RANK,
  M_STRONGEST_ARMY_SERVER_GOAL_UPDATE,
} from '#activity/strongestArmy/messages';
import { GoalType, RankType, type StrongestArmyRankAwardVo } from '#activity/strongestArmy/records';
import { ARMY_SCORES } from '#content/features/strongestArmy/kinds';
import { rowsOf } from '#content/tables';
import type { Amount } from '../bag/Bag';
import { playerAsRival, shareOf } from '../chart/ranking';
import { awardsOfRows, placeRecord } from '../contest/ranking';
import { onDeed } from '../deeds';
import type { Run } from '../events/Event';
import { Race } from '../events/race';
import { ownEvent } from '../events/schedule';
import { deedsOf, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { isPlayer } from '../player';
import { makeRivals, type Rival } from '../rivals';
import { sum } from '../sum';

interface GoalRow {
  readonly type: number;
  readonly score: number;
  readonly award: readonly Amount[];
}

/** One of the players of all servers. */
interface Contender {
  readonly player: Rival;
  readonly server: number;
  readonly score: number;
}

const NAME = '最强军团';
const DAYS = [29, 33] as const;
/**
 * Both end days count: 33 - 29 + 1 = 5 days.
 */
const LENGTH = DAYS[1] - DAYS[0] + 1;
const BEST_RIVAL = 30_000;
const OTHER_SERVERS = 7;
/** This many players of each server are near the top, where no name and no face should come twice. */
const LEADERS = 6;
const SHOWN = 50;
/**
 * Ids without a row are dropped here, as flatMap flattens the empty list away.
 */
const GOALS = Object.entries(rowsOf<GoalRow>('strongestArmyGoal')).flatMap(([id, row]) =>
  row ? { id: Number(id), type: row.type, need: row.score, awards: row.award } : [],
);
const PLACES = Object.values(rowsOf<StrongestArmyRankAwardVo>('strongestArmyRankAward')).flatMap((row) => row ?? []);

export default function strongestArmy(game: Game): void {
  // Gives one entry per scored deed, keyed from 1 in the order of ARMY_SCORES. Without a run each
  // value is 0. The default is evaluated at call time, so a caller that is handed a finished run
  // should pass it on.
  const kinds = (run = event.run) =>
    ARMY_SCORES.map(({ deed, points }, i) => ({ key: i + 1, value: run ? points * deedsOf(game, deed, run) : 0 }));
  const ownScore = (run = event.run) => sum(kinds(run).map(({ value }) => value));
  /** Every rival gains the same number of points each day. */
  const rivalScore = (rival: Rival) =>
    Math.round((shareOf(game, rival, BEST_RIVAL) * Math.min(LENGTH, event.day || LENGTH)) / LENGTH);
  const here = () => game.player.serverId;

  const neighbours = (): Contender[] => [
    ...game.world.rivals.map((player) => ({ player, server: here(), score: rivalScore(player) })),
    { player: playerAsRival(game), server: here(), score: ownScore() },
  ];
  const strangers = (): Contender[] => {
    const { rivals } = game.world;
    // Servers are numbered upwards from the home server. Each starts LEADERS places further along
    // the list of home names and faces, so server 1 begins at index 6 and server 2 at 12, wrapping
    // at the end of the list.
    return Array.from({ length: OTHER_SERVERS }, (_, i) => i + 1).flatMap((away) =>
      makeRivals(here() + away).map((player, rank) => {
        const { name, sex, headPic } = rivals[(away * LEADERS + rank) % rivals.length];
        return {
          player: { ...player, name, sex, headPic },
          server: here() + away,
          score: Math.round(rivalScore(rivals[rank]) * (1.06 - away / 25)),
        };
      }),
    );
  };
  // Contenders without points are not ranked. The filter also makes a new array, so the sort
  // leaves the caller's list as it was.
  const best = (contenders: readonly Contender[]) =>
    contenders.filter(({ score }) => score > 0).sort((a, b) => b.score - a.score);

  /** A row for each server: its best player, with the score of all its players. */
  function servers(): Contender[] {
    // The order matters: since all players are sorted first, players[0] of each server is its best
    // one. The second sort is by the sums, so a server with 50 and 30 points comes before one
    // whose only player has 60.
    const all = best([...neighbours(), ...strangers()]);
    const ids = [...new Set(all.map(({ server }) => server))];
    const members = ids.map((id) => all.filter(({ server }) => server === id));
    return best(members.map((players) => ({ ...players[0], score: sum(players.map(({ score }) => score)) })));
  }

  function tellRank(type: number): void {
    // In the server ranking a row carries the server's best player, who may be a rival, so the own
    // row is found by server and not by player.
    const isOwn = ({ player, server }: Contender) =>
      type === RankType.SERVERS ? server === here() : isPlayer(game, player.id);
    const all =
      type === RankType.SERVERS
        ? servers()
        : best([...neighbours(), ...(type === RankType.PLAYERS ? strangers() : [])]);
    const record = ({ player, server, score }: Contender, rank: number) => ({
      ...placeRecord(game, player, rank, score),
      serverId: server,
    });
    // Someone without points is missing from the list. The row made here is not in it either, so
    // indexOf gives -1 and the rank is sent as 0. Ranks below the shown rows are still exact,
    // because the search covers the full list.
    const own = all.find(isOwn) ?? { player: playerAsRival(game), server: here(), score: ownScore() };
    game.send(M_STRONGEST_ARMY_RANK, {
      type,
      rankList: all.slice(0, SHOWN).map((row, i) => record(row, i + 1)),
      myRank: record(own, all.indexOf(own) + 1),
    });
  }

  const statesOf = (type: number) =>
    goals
      .list()
      .filter((goal) => goal.type === type)
      .map(({ id, state }) => ({ key: id, value: state }));
  const ownPart = () => ({ score: ownScore(), typeScoreList: kinds(), privateGoalList: statesOf(GoalType.OWN) });
  const serverPart = () => ({ serverScore: serverScore(), serverGoalList: statesOf(GoalType.SERVER) });
  // The player is one of the neighbours, so own points count towards the server goals too.
  const serverScore = () => sum(neighbours().map(({ score }) => score));
  /** Also sent at the contest's end, since the client removes the icon only then. */
  const tellInfo = ({ start, end, showEnd }: Run) =>
    game.send(M_STRONGEST_ARMY_INFO, {
      startTime: start,
      endTime: end,
      showEndTime: showEnd,
      ...ownPart(),
      ...serverPart(),
    });
  const tellGoals = () => {
    game.send(M_STRONGEST_ARMY_PRIVATE_GOAL_UPDATE, ownPart());
    game.send(M_STRONGEST_ARMY_SERVER_GOAL_UPDATE, serverPart());
  };

  const event = ownEvent(game, {
    days: DAYS,
    lingers: 1,
    tell: () => event.run && tellInfo(event.run),
    // Takes the finished run as an argument, for both the prizes and the last message.
    end(run) {
      race.mailPrize(NAME, run);
      tellInfo(run);
    },
  });
  const goals = new Tiers(game, event, {
    rows: GOALS,
    // One Tiers object serves both goal types, and the type of a row decides which score it is
    // measured against.
    progress: ({ type }) => (type === GoalType.OWN ? ownScore() : serverScore()),
  });
  const race = new Race(game, event, { awards: awardsOfRows(PLACES), own: ownScore, of: rivalScore });

  // Other deeds cannot change these scores, so they send nothing, and neither does a deed outside
  // the running days.
  onDeed(game, ({ kind }) => event.isRunning && ARMY_SCORES.some(({ deed }) => deed === kind) && tellGoals());
  event.on(C_STRONGEST_ARMY_INFO, () => event.tell());
  event.on(C_STRONGEST_ARMY_RANK, ({ type }) => tellRank(type.value));
  event.on(C_STRONGEST_ARMY_DRAW, ({ id }) => {
    // The claim comes first so that the goal states sent next are read after it.
    goals.claim(id);
    tellGoals();
  });
}
