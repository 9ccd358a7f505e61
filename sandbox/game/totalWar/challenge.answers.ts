/*
 * Answers the client's commands for the scoring stages of the total war: drawing an opponent,
 * fighting him, and showing the ladder, the logs and the daily tasks. The shared state is the
 * game's Season. A refresh stores an opponent there, a battle uses him up, `fight` moves the
 * player's score and appends a log, and `tellStanding` sends the outcome, so a refresh has to come
 * before every battle. Task progress is not stored but counted from reported deeds; Season keeps
 * just the claims.
 */
import { rowsOf } from '#content/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import * as wire from '#pvp/totalWar/data/messages';
import { attackCost, TotalWarStage, type TotalWarTaskCfgVo } from '#pvp/totalWar/data/rules';
import { TEXT_NO_CHALLENGES, TEXT_TOO_SOON } from '#pvp/totalWar/texts';
import { addItems, charge } from '../bag/items';
import { replayFight } from '../battle/makeBattle';
import { countDeeds, type Deed, onDeed, reportDeed } from '../deeds';
import type { Game } from '../Game';
import { opensAt } from '../opensAt';
import { offerDraw, scoreShift } from '../pvp/challenges';
import { drawSeed, fightSeries } from '../pvp/series';
import { need, Refused } from '../refusal';
import { midnightOf } from '../time';
import { forgetBrackets } from './Bracket';
import {
  cardOf,
  type Entrant,
  playerEntrant,
  SEASON_RULES,
  Season,
  type SeasonLog,
  seasonLadder,
  seasonRankOf,
  seasonStageOf,
  stepOf,
  summaryOf,
  teamsOf,
} from './Season';
import { opponentOf, ownRank, tellStanding } from './standing';

/**
 * These kinds exist for the type checker alone. A task row names one of them in `kind`, and its
 * progress is the number of such deeds reported since midnight.
 */
declare module '../deeds' {
  interface DeedKinds {
    totalWarFight: 'challenges of the total war';
    totalWarWin: 'those that were won';
    totalWarLike: 'likes for players of the knockout';
  }
}
const TEXT_NO_TEAM = 7624122;
const TASKS = rowsOf<TotalWarTaskCfgVo & { kind: Deed['kind'] }>('totalWarTask');
const TaskStatus = { OPEN: 1, READY: 2, CLAIMED: 3 };
const COOL_DOWN = 10;
const NEIGHBOURS = 20;
const LISTED = 50;
const SECRET_EVERY = 3;
const COINS = { won: 30, lost: 10 };

/**
 * Rounds to whole points or coins: 30 raised by 25 percent is 37.5 and becomes 38.
 */
const raised = (amount: number, percent: number) => Math.round(amount * (1 + percent / 100));

const season = (game: Game) => game.state(Season);

/**
 * Both refreshing and fighting pass through here, because the stage can change between the two.
 */
function needChallengeStage(game: Game): void {
  need(game.player.mainCityLv.value >= opensAt(SystemIconID.TOTAL_WAR), Refused.LEVEL);
  need(
    [TotalWarStage.EARLY, TotalWarStage.LATE].some((stage) => stage === seasonStageOf(game)),
    TEXT_NO_CHALLENGES,
  );
}

/** An opponent with a similar score and the same number of teams. */
function drawOpponent(game: Game): Entrant {
  const { score } = season(game);
  // The player himself has no `rival` and drops out here. `filter` makes a new array, so the
  // sorting by distance below leaves the ladder's order alone. With a score of 600, a rival at 590
  // comes before one at 615.
  const equals = seasonLadder(game).filter((one) => one.rival && stepOf(one.score).teams === stepOf(score).teams);
  return game.chance.draw(
    equals.sort((a, b) => Math.abs(a.score - score) - Math.abs(b.score - score)).slice(0, NEIGHBOURS),
  );
}

/** Fights a challenge. Only the player's own score changes for good. */
function fight(game: Game, attacker: Entrant, defender: Entrant, bonus = 0): SeasonLog {
  const series = fightSeries(teamsOf(game, attacker), teamsOf(game, defender), drawSeed(game));
  const [winner, loser] = series.isWin ? [attacker, defender] : [defender, attacker];
  // Taken from the scores in the two entrants, which are snapshots from before the fight; writing
  // the player's new score below does not alter them.
  const shift = scoreShift(winner.score, loser.score);
  const sideOf = (entrant: Entrant) => {
    // Has to be read before the score is written, since `seasonRankOf` builds the ladder anew from
    // the current score.
    const oldRank = seasonRankOf(game, entrant.id);
    // The loser gives up half of what the winner gains, rounded up, and nobody falls below 0. With
    // a shift of 15 and a bonus of 20 percent, the winner gets 18 and the loser loses 8; a loser
    // with 5 points ends at 0.
    const score = Math.max(0, entrant.score + (entrant === winner ? raised(shift, bonus) : -Math.ceil(shift / 2)));
    if (!entrant.rival) season(game).score = score;
    // A rival's new score appears in the log but is not kept, so his rank is reported as
    // unchanged.
    const rank = entrant.rival ? oldRank : ownRank(game);
    return { playerInfo: summaryOf(game, entrant), score, oldScore: entrant.score, rank, oldRank };
  };
  const log = { time: game.now(), series, attacker: sideOf(attacker), defender: sideOf(defender) };
  season(game).logs.push(log);
  return log;
}

/**
 * Works from a log alone, so a fresh battle and an old one asked for by id are shown the same way.
 * A `result` of 0 means that the attacker won, which is not the player when he was the one
 * attacked.
 */
const play = (game: Game, { series, attacker, defender }: SeasonLog) =>
  game.send(wire.M_TOTAL_WAR_PLAYBACK, {
    status: 1,
    fightList: series.rounds.map(replayFight),
    result: Number(!series.isWin),
    attacker,
    defencer: defender,
  });

const tasks = (game: Game) =>
  Object.entries(TASKS).flatMap(([key, row]) => {
    if (!row) return [];
    // Counting from midnight makes the progress start at zero each day without any reset; the
    // claims do need one, in `onNewDay`.
    const num = countDeeds(game, row.kind, { since: midnightOf(game.now()) });
    const reached = num >= row.count ? TaskStatus.READY : TaskStatus.OPEN;
    return { id: Number(key), num, status: season(game).claimed.has(Number(key)) ? TaskStatus.CLAIMED : reached };
  });

function answerTaskGet(game: Game, { id: { value: id } }: wire.C_TOTAL_WAR_TASK_GET): void {
  const { status } = need(
    tasks(game).find((task) => task.id === id),
    Refused.GONE,
  );
  // Tells the two failures apart: a task still open is refused as not met, otherwise it has been
  // claimed.
  need(status === TaskStatus.READY, status === TaskStatus.OPEN ? Refused.NOT_MET : Refused.CLAIMED);
  season(game).claimed.add(id);
  addItems(game, TASKS[id]?.award ?? []);
  game.send(wire.M_TOTAL_WAR_TASK_UPDATE, { taskList: tasks(game).filter((task) => task.id === id) });
}

/**
 * Grade 0 stands for the whole ladder. Otherwise the ranks count within the grade, so its best
 * player is shown as 1 whatever his place among all.
 */
function answerRank(game: Game, { grade: { value: grade } }: wire.C_TOTAL_WAR_RANK): void {
  const ladder = seasonLadder(game).filter(({ score }) => !grade || stepOf(score).grade === grade);
  const list = ladder
    .slice(0, LISTED)
    .map((one, at) => ({ rank: at + 1, playerInfo: summaryOf(game, one), score: one.score }));
  game.send(wire.M_TOTAL_WAR_RANK, { list });
}

/**
 * Looks the player up on the ladder of the running season. Someone who is not on it is refused,
 * and that includes the player himself while his score is 0.
 */
function answerPlayerInfo(game: Game, { playerId }: wire.C_TOTAL_WAR_PLAYER_INFO): void {
  const entrant = need(
    seasonLadder(game).find(({ id }) => id === playerId.toString()),
    Refused.GONE,
  );
  game.send(wire.M_TOTAL_WAR_PLAYER_INFO, {
    player: { ...cardOf(game, entrant), rank: seasonRankOf(game, entrant.id) },
  });
}

function answerRefresh(game: Game): void {
  const state = season(game);
  needChallengeStage(game);
  // Allows one second less than the client was told: after a draw at 100, `cd` is 110 and the next
  // draw is accepted from 109.
  need(game.now() >= state.cd - 1, TEXT_TOO_SOON);
  state.opponent = drawOpponent(game);
  // The counter is raised first, so draws 2, 5, 8 and so on are secret. A new season does not
  // reset it.
  state.isSecret = ++state.matchings % SECRET_EVERY === 2;
  state.cd = game.now() + COOL_DOWN;
  game.send(wire.M_TOTAL_WAR_REFRESH, opponentOf(game));
}

/**
 * All demands are checked before anything is charged, so a refused battle costs nothing. The
 * opponent must come from an earlier refresh and is gone afterwards.
 */
function answerBattle(game: Game): void {
  const state = season(game);
  const player = playerEntrant(game);
  needChallengeStage(game);
  const opponent = need(state.opponent, Refused.GONE);
  need(
    teamsOf(game, player).some(({ fighters }) => fighters.length),
    TEXT_NO_TEAM,
  );
  // The price depends on the attacks made before this one, so it must be worked out before
  // `attackCount` is raised.
  if (state.attackCount >= SEASON_RULES.freeCount)
    charge(game, [{ tid: MoneyId.ARENA_COIN, count: attackCost(SEASON_RULES, state.attackCount) }]);
  const log = fight(game, player, opponent, state.isSecret ? SEASON_RULES.percent1 : 0);
  const { isWin } = log.series;
  // Reads `isSecret` before the reset below clears it. The secret bonus applies to the coins of a
  // victory; a defeat pays 10 either way.
  const count = isWin ? raised(COINS.won, state.isSecret ? SEASON_RULES.percent2 : 0) : COINS.lost;
  const awardList = [{ tid: MoneyId.TOTAL_WAR_COIN, count }];
  // Clearing `cd` lets the player draw again at once, and `hasFought` entitles him to the mails at
  // the season's end.
  Object.assign(state, {
    attackCount: state.attackCount + 1,
    opponent: null,
    isSecret: false,
    cd: 0,
    hasFought: true,
  });
  addItems(game, awardList);
  if (isWin) offerDraw(game, MoneyId.TOTAL_WAR_COIN);
  play(game, log);
  game.send(wire.M_TOTAL_WAR_REPORT, {
    result: Number(!isWin),
    attacker: log.attacker,
    defender: log.defender,
    awardList,
  });
  reportDeed(game, 'totalWarFight');
  // A defeat is reported with a count of 0, so it adds nothing to the tasks for victories.
  reportDeed(game, 'totalWarWin', { count: Number(isWin) });
  tellStanding(game);
}

/**
 * Ids are given before the list is reversed, so they keep matching the places in `logs`. Of 60
 * logs the client gets ids 60 down to 11.
 */
function answerLog(game: Game): void {
  const list = season(game).logs.map(({ time, series, attacker, defender }, at) => ({
    time,
    state: Number(!series.isWin),
    attackPlayer: attacker,
    defencePlayer: defender,
    logId: at + 1,
  }));
  game.send(wire.M_TOTAL_WAR_LOG, { list: list.reverse().slice(0, LISTED) });
}

const module = '全面战争';

export default function challenge(game: Game): void {
  game.onEnter(() => game.send(wire.M_TOTAL_WAR_TASK_LIST, { taskList: tasks(game) }));
  onDeed(game, ({ kind }) => {
    if (Object.values(TASKS).some((row) => row?.kind === kind))
      game.send(wire.M_TOTAL_WAR_TASK_UPDATE, { taskList: tasks(game) });
  });
  game.onNewDay(() => {
    // `Object.assign` returns the season itself, which is why `claimed` can be cleared in the same
    // chain.
    Object.assign(season(game), { attackCount: 0, likedToday: [] }).claimed.clear();
    game.send(wire.M_TOTAL_WAR_TASK_LIST, { taskList: tasks(game) });
    tellStanding(game);
  });

  game.on(wire.C_TOTAL_WAR_DATA, () => tellStanding(game));
  game.ignore(wire.C_TOTAL_WAR_LOG_TIME);

  game.on(wire.C_TOTAL_WAR_TASK_GET, (command) => answerTaskGet(game, command));
  game.on(wire.C_TOTAL_WAR_RANK, (command) => answerRank(game, command));
  game.on(wire.C_TOTAL_WAR_PLAYER_INFO, (command) => answerPlayerInfo(game, command));
  game.on(wire.C_TOTAL_WAR_REFRESH, () => answerRefresh(game));
  game.on(wire.C_TOTAL_WAR_BATTLE, () => answerBattle(game));
  game.on(wire.C_TOTAL_WAR_LOG, () => answerLog(game));
  // Ids start at 1. Any id without a log is refused, as are those of a past season, whose logs are
  // dropped when the next begins.
  game.on(wire.C_TOTAL_WAR_PLAYBACK, ({ logId }) => play(game, need(season(game).logs[logId - 1], Refused.GONE)));
  // The waiting opponent was drawn for the old score, perhaps with another number of teams, so he
  // is dropped as well.
  game.onGm({ module, desc: '设置积分', cmd: 'totalwar score 积分', example: 'totalwar score 1190' }, (score) => {
    Object.assign(season(game), { score, opponent: null, isSecret: false, cd: 0 });
    forgetBrackets(game);
    tellStanding(game);
  });
  // Here the rival is the attacker. The score and the logs change as in any fight, but no attack
  // is counted and no coins or deeds follow.
  game.onGm({ module, desc: '被对手挑战一次', cmd: 'totalwar attack', example: 'totalwar attack' }, () => {
    needChallengeStage(game);
    fight(game, drawOpponent(game), playerEntrant(game));
    tellStanding(game);
  });
}
