/*
 * Runs the season's calendar and answers the commands about its knockout: brackets, match details,
 * replays, likes and the lists of honour. `awaitNext` keeps one timer for the nearest moment, does
 * what is due then, such as fixing the teams, mailing awards or starting a new season, and sets
 * the next timer. The answers read brackets by season and zone, and refuse what has not happened
 * yet. Season holds the state that the timer and the answers share.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import * as wire from '#pvp/totalWar/data/messages';
import { MatchState, TotalWarStage, ZONES } from '#pvp/totalWar/data/rules';
import { TEXT_LIKED_ALREADY } from '#pvp/totalWar/texts';
import { addItems } from '../bag/items';
import { replayFight } from '../battle/makeBattle';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { mailRankAward, type RankAwardRow } from '../mail/rankAward';
import { sendMail } from '../mail/sendMail';
import { placesOf } from '../pvp/series';
import { need, Refused } from '../refusal';
import { DAY, midnightOf } from '../time';
import { BATTLE_IDS, type Bracket, bracketOf, firstOfTier, forgetBrackets, matchTimes, tierOf } from './Bracket';
import {
  afterDays,
  CYCLE,
  cardOf,
  type Entrant,
  likesOf,
  PHASE_DAYS,
  playerEntrant,
  powerOf,
  SEASON_RULES,
  Season,
  seasonLadder,
  seasonStageOf,
  stepOf,
  summaryOf,
  teamsOf,
} from './Season';
import { ownZone, tellStanding } from './standing';

const RANK_AWARDS = rowsOf<RankAwardRow>('totalWarRankAward');
/**
 * A match has one round for each team, so this serves both as the number of teams shown and as the
 * number of rounds.
 */
const ROUNDS = SEASON_RULES.maxTopMatchStageTeamCount;
/** The places of these phases in `PHASE_DAYS`. */
const Phase = { KNOCKOUT: 2, TEAMS_FIXED: 3, RESULTS: 6 };
const HONOURED = { ofZone: 8, ofAll: 15, candidates: 40 };
/** Seconds that the GM command leaves for a countdown. */
const SUSPENSE = 6;

const season = (game: Game) => game.state(Season);
/**
 * Keeps the order of `PHASE_DAYS`, so the numbers in `Phase` are valid places here too.
 */
const phaseTimes = (game: Game) => PHASE_DAYS.map((days) => afterDays(season(game).beginTime, days));

/**
 * A past season has reached every phase and a future one none; the clock matters for the running
 * season alone.
 */
const hasReached = (game: Game, seasonId: number, phase: number) =>
  seasonId > 0 &&
  (seasonId < season(game).seasonId || (seasonId === season(game).seasonId && game.now() >= phaseTimes(game)[phase]));

/**
 * The answers about matches get their bracket here, so that a season or zone sent by the client is
 * checked before `bracketOf` sees it.
 */
function bracketFor(game: Game, seasonId: number, zoneId: number): Bracket {
  need(hasReached(game, seasonId, Phase.KNOCKOUT) && zoneId >= 1 && zoneId <= ZONES, Refused.TOO_EARLY);
  return bracketOf(game, seasonId, zoneId);
}

/** The two players of a match that has been fought. */
function sidesOf(game: Game, bracket: Bracket, battleId: number) {
  need(BATTLE_IDS.includes(battleId) && bracket.stateOf(battleId) !== MatchState.OPEN, Refused.TOO_EARLY);
  // The cast relies on the check above: an open match may still lack a player, a fought one has
  // both.
  return bracket.playersOf(battleId).map((one) => [summaryOf(game, one as Entrant)]);
}

/**
 * Must run before `renew`, which halves the score and clears `hasFought`. Whoever fought gets the
 * season's mail; the mail for a rank also takes a place in the standings of his zone.
 */
function mailAwards(game: Game): void {
  const { seasonId, score, hasFought } = season(game);
  if (!hasFought) return;
  const standings = ownZone(game) ? bracketOf(game, seasonId, ownZone(game)).standings : [];
  // The player is the entrant without a `rival`. If he is not found, -1 + 1 gives 0, and no mail
  // for a rank is sent.
  const rank = standings.findIndex(({ rival }) => !rival) + 1;
  if (rank) mailRankAward(game, '全面战争巅峰对决', rank, RANK_AWARDS);
  sendMail(game, {
    title: '全面战争赛季奖励',
    text: '第{0}赛季已经落幕，主公的积分为{1}，请收下赛季奖励。',
    values: [seasonId, score],
    gifts: stepOf(score).props,
  });
}

function renew(game: Game): void {
  const { seasonId, beginTime, score } = season(game);
  // The new beginning is reckoned from the old one, not from the clock, so the calendar cannot
  // drift. Half the score is carried over, rounded down: 1191 becomes 595.
  const next = { seasonId: seasonId + 1, beginTime: beginTime + CYCLE, score: Math.floor(score / 2) };
  Object.assign(season(game), next, { opponent: null, isSecret: false, hasFought: false, logs: [], fixedTeams: null });
  forgetBrackets(game);
}

/**
 * Sets a single timer, and its callback calls this function again. Without that call the calendar
 * would stop.
 */
function awaitNext(game: Game): void {
  const { beginTime } = season(game);
  const moments = [...phaseTimes(game), ...matchTimes(beginTime), beginTime + CYCLE + 1];
  // Leaves out the present moment too; otherwise the callback, which runs at one of these moments,
  // would set its timer for the same moment again.
  const time = Math.min(...moments.filter((moment) => moment > game.now()));
  game.at(time, () => {
    // Match times are listed by tier, so a place of 0 means tier 1, and 0 here means that no match
    // begins now. `beginTime` is the one from when the timer was set, which `renew` does not
    // touch.
    const tier = matchTimes(beginTime).indexOf(time) + 1;
    const phase = phaseTimes(game).indexOf(time);
    if (time > beginTime + CYCLE) renew(game);
    // `fixedTeams` is still null at this point, so `teamsOf` returns the teams as they stand now;
    // from here on it returns this copy. The count is that of the rounds, even if the score
    // unlocks fewer teams.
    if (phase === Phase.TEAMS_FIXED) season(game).fixedTeams = teamsOf(game, playerEntrant(game), ROUNDS);
    if (phase === Phase.RESULTS) mailAwards(game);
    // Comes after `renew`, because the next moments are reckoned from the season's new beginning.
    awaitNext(game);
    if (!tier) tellStanding(game);
    game.send(wire.M_TOTAL_WAR_TOP_UPDATE, { battleIdList: BATTLE_IDS.filter((id) => tierOf(id) === tier) });
  });
}

function answerBattleZoneInfo(
  game: Game,
  { season: { value: seasonId }, battleZone: { value: zoneId }, battleIdList }: wire.C_TOTAL_WAR_BATTLE_ZONE_INFO,
): void {
  const bracket = bracketFor(game, seasonId, zoneId);
  // An empty list from the client asks for all the matches.
  const groupList = BATTLE_IDS.filter((id) => !battleIdList.length || battleIdList.includes(id)).map((battleId) => {
    // A place whose player is not decided yet is sent as an empty object.
    const [attackPlayer, defencePlayer] = bracket
      .playersOf(battleId)
      .map((one) => (one ? cardOf(game, one, ROUNDS) : {}));
    const groupType = tierOf(battleId);
    // `groupId` counts from 1 within the tier: if a tier's first match is 9, match 10 has
    // `groupId` 2.
    const place = { battleId, zoneId, groupType, groupId: battleId - firstOfTier(groupType) + 1 };
    return {
      ...place,
      attackPlayer,
      defencePlayer,
      battleTime: bracket.timeOf(battleId),
      state: bracket.stateOf(battleId),
    };
  });
  game.send(wire.M_TOTAL_WAR_BATTLE_ZONE_INFO, { seasonId, zoneId, battleIdLlist: battleIdList, groupList });
}

function answerBattleDetail(
  game: Game,
  { season: { value: seasonId }, zoneId: { value: zoneId }, battleId }: wire.C_TOTAL_WAR_BATTLE_DETAIL,
): void {
  const bracket = bracketFor(game, seasonId, zoneId);
  // Refuses a match that is still open, so it has to come before the rounds are read.
  const [attacker, defender] = sidesOf(game, bracket, battleId);
  const battleList = Array.from({ length: ROUNDS }, (_, round) => {
    const { attackers, defenders, isWin } = bracket.roundOf(battleId, round);
    const teams = { attackerHeroList: placesOf(attackers.side), defenderHeroList: placesOf(defenders.side) };
    // The id is the round's number from 0, written as a string; `answerTopPlayback` turns it back
    // into a number.
    return { ...teams, state: Number(!isWin), playbackId: `${round}` };
  });
  const state = bracket.stateOf(battleId);
  game.send(wire.M_TOTAL_WAR_BATTLE_DETAIL, { seasonId, zoneId, battleId, attacker, defender, state, battleList });
}

function answerTopPlayback(
  game: Game,
  { seasonId: { value: seasonId }, zoneId: { value: zoneId }, battleId, playbackId }: wire.C_TOTAL_WAR_TOP_PLAYBACK,
): void {
  const bracket = bracketFor(game, seasonId, zoneId);
  const [attacker, defencer] = sidesOf(game, bracket, battleId);
  // The pattern is needed because `Number('')` is 0 and would pass as the first round. It also
  // refuses signs and fractions.
  need(/^\d+$/.test(playbackId) && Number(playbackId) < ROUNDS, Refused.GONE);
  const round = bracket.roundOf(battleId, Number(playbackId));
  const shown = { fightList: [replayFight(round)], result: Number(!round.isWin), attacker, defencer };
  game.send(wire.M_TOTAL_WAR_TOP_PLAYBACK, { seasonId, zoneId, battleId, playbackId, ...shown });
}

/**
 * One like a day for one player: `likedToday` is emptied on a new day, while the totals in `likes`
 * go on growing and count in the list of the most liked.
 */
function answerLike(game: Game, { playerId }: wire.C_TOTAL_WAR_LIKE): void {
  const { likedToday, likes } = season(game);
  const id = playerId.toString();
  need(seasonStageOf(game) === TotalWarStage.KNOCKOUT, Refused.TOO_EARLY);
  need(!likedToday.length, TEXT_LIKED_ALREADY);
  likedToday.push(id);
  likes.set(id, (likes.get(id) ?? 0) + 1);
  addItems(game, [{ tid: MoneyId.COPPER_COIN, count: SEASON_RULES.likeCoinNum }]);
  reportDeed(game, 'totalWarLike');
}

function answerTopList(
  game: Game,
  { season: { value: seasonId }, type: { value: type } }: wire.C_TOTAL_WAR_TOP_LIST,
): void {
  need(hasReached(game, seasonId, Phase.RESULTS), Refused.TOO_EARLY);
  // Takes the first 40 of that season's ladder, orders them anew by the measure and keeps 15. A
  // strong or well-liked player below place 40 therefore does not appear. The slice is a copy, so
  // sorting it is harmless to the ladder.
  const bestBy = (measure: (game: Game, one: Entrant) => number) => {
    const candidates = seasonLadder(game, seasonId).slice(0, HONOURED.candidates);
    return candidates.sort((a, b) => measure(game, b) - measure(game, a)).slice(0, HONOURED.ofAll);
  };
  // Functions, so that just the list asked for is worked out. Types count from 1, and a type
  // without an entry is refused. A player without a zone sees zone 1.
  const categories = [
    () => bracketOf(game, seasonId, ownZone(game) || 1).standings.slice(0, HONOURED.ofZone),
    () => bestBy((_, { score }) => score),
    () => bestBy(powerOf),
    () => bestBy(likesOf),
  ];
  game.send(wire.M_TOTAL_WAR_TOP_LIST, {
    list: need(categories[type - 1])().map((one) => cardOf(game, one, ROUNDS)),
  });
}

const module = '全面战争';
const skipTo = (game: Game, time: number) => game.skip(Math.max(0, time - game.now()));
/**
 * Searches this season and then the next, so a moment is found even after the last one of this
 * season. With a lead of 6, a match at 1000 is passed over from 994 on, so that repeating the
 * command moves on to the next match.
 */
const nextOf = (game: Game, times: (beginTime: number) => number[], lead = 0) =>
  [0, CYCLE].flatMap((later) => times(season(game).beginTime + later)).find((time) => time - lead > game.now()) ?? 0;

export default function knockout(game: Game): void {
  game.onSeed(() => {
    // The season starts at yesterday's midnight: at noon 1.5 days have passed, which counts as day
    // 2. `awaitNext` needs this value and so comes second.
    season(game).beginTime = midnightOf(game.now()) - DAY;
    awaitNext(game);
  });

  game.on(wire.C_TOTAL_WAR_BATTLE_ZONE_INFO, (command) => answerBattleZoneInfo(game, command), { battleIdList: [0] });

  game.on(wire.C_TOTAL_WAR_BATTLE_DETAIL, (command) => answerBattleDetail(game, command));

  game.on(wire.C_TOTAL_WAR_TOP_PLAYBACK, (command) => answerTopPlayback(game, command));

  game.on(wire.C_TOTAL_WAR_LIKE, (command) => answerLike(game, command));
  game.on(wire.C_TOTAL_WAR_TOP_LIST, (command) => answerTopList(game, command));
  game.onGm({ module, desc: '进入下一阶段', cmd: 'totalwar stage', example: 'totalwar stage' }, () =>
    skipTo(
      game,
      nextOf(game, (beginTime) => PHASE_DAYS.map((days) => afterDays(beginTime, days))),
    ),
  );
  game.onGm({ module, desc: '来到下一轮淘汰赛开战之前', cmd: 'totalwar match', example: 'totalwar match' }, () =>
    skipTo(game, nextOf(game, matchTimes, SUSPENSE) - SUSPENSE),
  );
}
