/*
 * Runs up to ten seasons of 30 days, counted from the time of the merge. The first change seen
 * after the merge begins season 1, and each season sets the timers for its stages, its settlement
 * and its successor. The score grows by claimed goals and by deeds on days with a buff, and
 * together with the rivals' shares it makes the rankings. Each change of the game compares goals
 * and score with what the client was last told and sends only news. Daily rankings are separate:
 * they count progress since midnight and are mailed in the evening.
 */
import type { Goal } from '#content/features/task/goals';
import { rowsOf } from '#content/tables';
import { TimeUtil } from '#core/date/TimeUtil';
import * as wire from '#country/season/messages';
import { addItems } from '../bag/items';
import { lookOf, playerAsRival, rankAmongRivals, shareOf } from '../chart/ranking';
import { officeOf } from '../country/offices';
import { type Deed, onDeed } from '../deeds';
import { ServerDates } from '../events/Event';
import type { Game } from '../Game';
import { mailRankAward, type RankAwardRow } from '../mail/rankAward';
import { need, Refused } from '../refusal';
import type { Rival } from '../rivals';
import { progressOf, Told } from '../task/goals';
import { DAY, HOUR, midnightOf } from '../time';

interface GoalRow {
  kind: number;
  stage: number;
  goal: Goal;
  head: number;
  award: { tid: number; count: number }[];
}

const GOALS = rowsOf<GoalRow>('mergeSeasonGoal');
const CALENDAR = rowsOf<{ name: string; weekList: number[]; counts?: string; best: number }>('mergeSeasonCalendar');
const AWARDS = {
  own: rowsOf<RankAwardRow & { season: number }>('mergeSeasonPrivateRank'),
  camp: rowsOf<RankAwardRow & { season: number; type: number }>('mergeSeasonCountryRank'),
  day: rowsOf<RankAwardRow & { type: number }>('mergeSeasonCalendarRank'),
};
const STAGES = [1, 2, 3];
const STAGE_LENGTH = 9 * DAY;
/** After its last stage a season goes on, so that the player can claim what is left. */
export const SEASON_LENGTH = 30 * DAY;
const LAST_SEASON = 10;
const RANKING_HOURS = 23;
const SCORE = { goal: 100, bestRival: 1500 };
/** For each entry of the calendar with a buff: a kind of deed, and what each such deed adds to the score. */
const BUFFS: Readonly<Record<number, readonly [Deed['kind'], number]>> = {
  1: ['gatherTrip', 10],
  2: ['recruitSoldiers', 0.01],
};
/** The client's numbers for the camps: its flags have 蜀 second and 吴 third. */
const CLIENT_CAMPS = [1, 3, 2];

/**
 * `season` is 0 until the first one begins. `score` can hold fractions, so it is rounded down
 * wherever it is shown or ranked.
 */
export class MergeSeason {
  season = 0;
  score = 0;
  taken = new Set<number>();
  readonly told = new Told();
}

const state = (game: Game) => game.state(MergeSeason);
const merged = (game: Game) => game.state(ServerDates).merged;
/**
 * Season 1 starts at the merge itself and season 2 starts 30 days later.
 */
const startOf = (game: Game, season = state(game).season) => merged(game) + (season - 1) * SEASON_LENGTH;
/**
 * Stage 3 starts 18 days into the season. Stage 4 doesn't exist, but its start, after 27 days,
 * serves as the end of stage 3.
 */
const stageStart = (game: Game, stage: number) => startOf(game) + (stage - 1) * STAGE_LENGTH;
/**
 * The first stage that hasn't ended yet, or 0 in the season's last three days.
 */
const stageNow = (game: Game) => STAGES.find((stage) => game.now() < stageStart(game, stage + 1)) ?? 0;
/**
 * The calendar numbers Sunday 7 where the day function gives 0. An entry that doesn't exist is
 * never today's.
 */
const isToday = (game: Game, type: number) =>
  CALENDAR[type]?.weekList.includes(TimeUtil.getTimezoneDayByTime(game.now() * 1000) || 7);

const goalsOf = (game: Game, kind: number) =>
  Object.entries(GOALS).flatMap(([key, row]) => {
    // After the last stage its goals stay listed, so that they can still be claimed.
    if (row?.kind !== kind || row.stage !== (stageNow(game) || STAGES.length)) return [];
    const id = Number(key);
    // `head` is a start that the goal gets for free: with a head of 4, a progress of 7 and a count
    // of 10, the value is min(10, 11) = 10, which is reached.
    const value = Math.min(row.goal.count, row.head + progressOf(game, row.goal, stageStart(game, row.stage)));
    const status = value < row.goal.count ? wire.GoalStatus.OPEN : wire.GoalStatus.REACHED;
    return [{ id, value, status: state(game).taken.has(id) ? wire.GoalStatus.TAKEN : status }];
  });

/**
 * The scale rises with the stage: 1500, 3000, then 4500, where it stays until the season ends.
 */
const rivalScore = (game: Game, rival: Rival) =>
  shareOf(game, rival, SCORE.bestRival * (stageNow(game) || STAGES.length));

const campRanks = (game: Game) =>
  CLIENT_CAMPS.map((clientCamp, at) => {
    // The position in `CLIENT_CAMPS` gives the camp's number here, and the entry gives the
    // client's: camp 2 is sent with `clientCamp` 3.
    const camp = at + 1;
    const own = game.player.camp.value === camp ? Math.floor(state(game).score) : 0;
    const score = game.world.rivals.reduce(
      (sum, rival) => sum + (rival.camp === camp ? rivalScore(game, rival) : 0),
      own,
    );
    return { camp, clientCamp, score };
  })
    .sort((a, b) => b.score - a.score)
    .map((row, at) => ({ ...row, rank: at + 1 }));

function ranking(game: Game, own: number, of: (rival: Rival) => number) {
  const { rows, ownPlace } = rankAmongRivals(game, { own, of });
  const recordOf = (player: Rival, rank: number, score: number) => ({
    rank,
    playerId: player.id,
    playerName: player.name,
    vip: player.vipLevel,
    level: player.level,
    camp: player.camp,
    avatar: player.headPic,
    headFrame: lookOf(game, player, 'headFrame'),
    score: `${score}`,
  });
  return {
    rankList: rows.map((row) => recordOf(row, row.place, row.value)),
    myRank: recordOf(playerAsRival(game), ownPlace, own),
  };
}

const seasonRanking = (game: Game) => ranking(game, Math.floor(state(game).score), (rival) => rivalScore(game, rival));

/**
 * Refuses an entry that is unknown or counts nothing. The huge `count` is there because only the
 * progress matters, not a goal to reach. Without a `best`, rivals are ranked by their `fight`.
 */
function dayRanking(game: Game, type: number) {
  const { counts, best } = need(CALENDAR[type], Refused.GONE);
  const own = progressOf(
    game,
    { kind: need(counts, Refused.GONE), count: Number.MAX_SAFE_INTEGER },
    midnightOf(game.now()),
  );
  return ranking(game, own, (rival) => (best ? shareOf(game, rival, best) : rival.fight));
}

function tell(game: Game): void {
  const { PRIVATE, CAMP, WORLD } = wire.GoalKind;
  game.send(wire.M_MERGE_SEASON_INFO, {
    seasonId: state(game).season,
    stageId: stageNow(game),
    startTime: startOf(game),
    endTime: startOf(game) + SEASON_LENGTH,
    stageList: STAGES.map((stageId) => ({
      stageId,
      startTime: stageStart(game, stageId),
      endTime: stageStart(game, stageId + 1),
    })),
    campRankList: campRanks(game),
    privateGoalList: goalsOf(game, PRIVATE),
    campGoalList: goalsOf(game, CAMP),
    worldGoalList: goalsOf(game, WORLD),
  });
}

/**
 * Runs when stage 3 ends, three days before the next season clears the score. Goals claimed after
 * that still add points, but the ranks are already mailed.
 */
function settle(game: Game): void {
  const { season } = state(game);
  const campRank = campRanks(game).find(({ camp }) => camp === game.player.camp.value)?.rank ?? 0;
  const office = officeOf(game);
  mailRankAward(game, '赛季个人排名', seasonRanking(game).myRank.rank, AWARDS.own, (row) => row.season === season);
  mailRankAward(game, '赛季国家排名', campRank, AWARDS.camp, (row) => row.season === season && row.type === office);
}

/**
 * The new season must be stored first, since `stageStart` reads it from the state. Later seasons
 * follow from the timer set here, up to the tenth.
 */
function begin(game: Game, season: number): void {
  Object.assign(state(game), { season, score: 0, taken: new Set() });
  for (const stage of STAGES) game.at(stageStart(game, stage + 1), () => tell(game));
  game.at(stageStart(game, STAGES.length + 1), () => settle(game));
  if (season < LAST_SEASON) game.at(startOf(game, season + 1), () => begin(game, season + 1));
  tell(game);
}

function closeDay(game: Game): void {
  for (const type of Object.keys(CALENDAR).map(Number)) {
    const { name, counts } = need(CALENDAR[type]);
    // Entries without `counts` have no ranking, and `dayRanking` would refuse them.
    if (counts && isToday(game, type))
      mailRankAward(game, name, dayRanking(game, type).myRank.rank, AWARDS.day, (row) => row.type === type);
  }
}

const awaitEvening = (game: Game) => game.at(midnightOf(game.now()) + RANKING_HOURS * HOUR, () => closeDay(game));

function follow(game: Game): void {
  if (!merged(game)) return;
  // True just once, as `begin` sets the season. Later evenings are scheduled by each new day.
  if (!state(game).season) {
    begin(game, 1);
    awaitEvening(game);
  }
  for (const kind of Object.values(wire.GoalKind)) {
    const goalList = goalsOf(game, kind);
    // The list is built anew each time, so it is compared by its text rather than as an object.
    if (state(game).told.isNews(kind, JSON.stringify(goalList)))
      game.send(wire.M_MERGE_SEASON_GOAL_UPDATE, { kind, goalList });
  }
  // Fractions of a point send nothing until the score reaches the next whole number.
  if (state(game).told.isNews('score', Math.floor(state(game).score)))
    game.send(wire.M_MERGE_SEASON_CAMP_RANK, { campRankList: campRanks(game) });
}

function answerGetAward(game: Game, { kind, id }: wire.C_MERGE_SEASON_GET_AWARD): void {
  // Looks only among the goals listed now, so those of an earlier stage are gone once the next one
  // starts.
  const { status } =
    need(state(game).season && goalsOf(game, kind.value).find((goal) => goal.id === id), Refused.GONE) || {};
  need(status !== wire.GoalStatus.TAKEN, Refused.CLAIMED);
  need(status === wire.GoalStatus.REACHED, Refused.NOT_MET);
  state(game).taken.add(id);
  state(game).score += SCORE.goal;
  addItems(game, need(GOALS[id]).award);
}

export default function mergeSeason(game: Game): void {
  game.onEnter(() => state(game).season && tell(game));
  game.onNewDay(() => {
    if (!state(game).season) return;
    awaitEvening(game);
    tell(game);
  });
  game.onChange(() => follow(game));
  onDeed(game, ({ kind, count }) => {
    for (const [type, [counted, points]] of Object.entries(BUFFS)) {
      // With a buff of 0.01, recruiting 250 soldiers adds 2.5 points, but only on the weekdays of
      // its calendar entry.
      if (state(game).season && kind === counted && isToday(game, Number(type))) state(game).score += count * points;
    }
  });

  game.on(wire.C_MERGE_SEASON_GET_AWARD, (command) => answerGetAward(game, command));
  game.on(wire.C_MERGE_SEASON_RANK, () => game.send(wire.M_MERGE_SEASON_RANK, seasonRanking(game)));
  game.on(wire.C_MERGE_SEASON_CALENDAR_RANK, ({ type: { value: type } }) =>
    game.send(wire.M_MERGE_SEASON_CALENDAR_RANK, { type, ...dayRanking(game, type) }),
  );
}
