/*
 * Runs a ranked contest in which the player's attack teams fight a series against a rival's
 * defence teams. The Hegemony state holds the score, the opponents, the free challenges and the
 * start of the current period; the ladder is computed from it on demand. A challenge is checked,
 * paid, fought and settled in that order, and then the fresh standing and log are sent. Each new
 * day restores the free challenges and, once a period is over, mails the award and moves the start
 * on.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_NOT_OPEN_YET } from '#core/text/words';
import { FightType } from '#fight/data/enums';
import { M_FIGHT_DATA_LIST } from '#fight/data/messages';
import { TEXT_NO_ATTACKER } from '#pvp/arena/texts';
import * as wire from '#pvp/hegemony/messages';
import { ATTACK_TEAMS, DEFENCE_TEAMS } from '#pvp/hegemony/teams';
import { ChartRankTabIndex } from '#social/chart/messages';
import { addItems } from '../bag/items';
import { replayFight, resultOf, seriesFight } from '../battle/makeBattle';
import type { Side } from '../battle/Side';
import { Charts } from '../chart/Charts';
import type { Ranked } from '../chart/ranking';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { tellTeams } from '../hero/owning';
import { PLACE_COUNT } from '../hero/teams';
import { mailRankAward, type RankAwardRow } from '../mail/rankAward';
import { parameter } from '../parameter';
import { isPlayer } from '../player';
import { offerDraw, payChallenge } from '../pvp/challenges';
import { duelsOf } from '../pvp/duels';
import { drawSeed, fightSeries, placesOf, teamsOfPlayer, teamsOfRival } from '../pvp/series';
import { need } from '../refusal';
import { sum } from '../sum';
import { DAY, midnightOf } from '../time';
import { FREE_DUELS, Hegemony, hegemonyLadder } from './Hegemony';

declare module '../deeds' {
  interface DeedKinds {
    hegemonyChallenge: 'challenges';
  }
}

const PARAM_COST = 426;
const PARAM_DAYS = 428;
const WEEK = 7 * DAY;
const TEAMS = DEFENCE_TEAMS.length;
const RANKED = 50;
const RANK_AWARDS = rowsOf<RankAwardRow>('hegemonyRankReward');
const COINS = { won: 60, lost: 25 };

const fightOf = (teams: readonly Side[]) => sum(teams, ({ fight = 0 }) => fight);

const state = (game: Game) => game.state(Hegemony);
/**
 * The ladder is passed as a function, so it can be rebuilt with the scores as they stand after a
 * duel.
 */
const duels = (game: Game) => duelsOf(game, { state: () => state(game), ladder: () => hegemonyLadder(game), band: 5 });
/**
 * The first call fixes the start one day before midnightOf(now), so the first period is already
 * running; later calls return the stored value.
 */
const startTime = (game: Game) => (state(game).startTime ||= midnightOf(game.now()) - DAY);
const endTime = (game: Game) => startTime(game) + parameter(PARAM_DAYS) * DAY;
/**
 * The start belongs to the period and the end doesn't: at exactly endTime a challenge is refused.
 */
const needPeriod = (game: Game) => need(startTime(game) <= game.now() && game.now() < endTime(game), TEXT_NOT_OPEN_YET);
/**
 * The player's defence comes from his own teams, that of a rival is made from his row on the
 * ladder.
 */
const defenceOf = (game: Game, row: Ranked) =>
  isPlayer(game, row.id) ? teamsOfPlayer(game, DEFENCE_TEAMS[0], TEAMS) : teamsOfRival(game, row, TEAMS);

/**
 * Teams are matched with DEFENCE_TEAMS by position, so their order must stay the same. Places
 * without a hero are left out, which is why each hero carries his pos.
 */
function recordOf(game: Game, row: Ranked) {
  const teams = defenceOf(game, row);
  const embattleList = teams.map((team, at) => ({
    embattleId: DEFENCE_TEAMS[at],
    heroList: placesOf(team).flatMap(({ heroId: id, level, pos, star, quality }) =>
      id ? { id, level, pos, star, quality } : [],
    ),
  }));
  return { ...duels(game).faceOf(row), fight: fightOf(teams), embattleList };
}

function tell(game: Game): void {
  const own = state(game);
  // Opponents are drawn only when there are none, so asking for the data again doesn't change
  // them.
  if (!own.opponentIds.length) duels(game).drawOpponents();
  // One ladder serves both the opponents' records and the player's rank, so the two agree within
  // the message.
  const ladder = hegemonyLadder(game);
  const row = duels(game).ownRow(ladder);
  game.send(wire.M_HEGEMONY_DATA, {
    playerList: ladder.filter(({ id }) => own.opponentIds.includes(id)).map((row) => recordOf(game, row)),
    rank: row.place,
    fight: fightOf(defenceOf(game, row)),
    leftCount: own.leftCount,
    myScore: own.score,
    startTime: startTime(game),
  });
}

const tellLog = (game: Game) => game.send(wire.M_HEGEMONY_LOG, duels(game).log());

function renew(game: Game): void {
  const own = state(game);
  own.leftCount = FREE_DUELS;
  // Calling endTime also fills a startTime that is still 0, so the shift by a week below starts
  // from a real date.
  if (game.now() >= endTime(game)) {
    // The place is read before the period moves on, and a player who hasn't challenged anyone in
    // it gets no mail.
    if (own.hasFought) mailRankAward(game, '群雄争霸排名', duels(game).ownRow().place, RANK_AWARDS);
    own.hasFought = false;
    // The next period starts a week after the start of the last one, not after its end. If the
    // period lasts fewer than 7 days, challenges are refused in between.
    own.startTime += WEEK;
  }
  tell(game);
}

/**
 * Fights one challenge, either against a listed rival or as revenge for an entry of the log. The
 * period, the rival and the teams are checked before payment, so these refusals cost the player
 * nothing.
 */
function answerBattle(game: Game, { logId, playerId }: wire.C_HEGEMONY_BATTLE): void {
  needPeriod(game);
  const own = state(game);
  const { rival, avenged } = duels(game).challenge(logId, playerId.toString());
  const teams = teamsOfPlayer(game, ATTACK_TEAMS[0], TEAMS);
  // One empty attack team is enough to refuse the challenge.
  need(
    teams.every(({ fighters }) => fighters.length),
    TEXT_NO_ATTACKER,
  );
  payChallenge(game, own, parameter(PARAM_COST));
  // A log entry allows one revenge, which is used up whether the series is won or lost.
  if (avenged) avenged.canAttack = false;
  own.hasFought = true;
  const series = fightSeries(teams, defenceOf(game, rival), drawSeed(game));
  // The series is settled before anything is drawn or told, since the ladder reads the score and
  // the shifts. The last argument says that the player was the attacker.
  const { attackPlayer: attacker, defencePlayer: defender } = duels(game).settle(rival.id, series, true);
  const itemList = [{ tid: MoneyId.HEGEMONY_COIN, count: series.isWin ? COINS.won : COINS.lost }];
  addItems(game, itemList);
  reportDeed(game, 'hegemonyChallenge');
  // A loss still earns coins, 25 instead of 60, but only a win brings the draw and new opponents.
  if (series.isWin) {
    offerDraw(game, MoneyId.HEGEMONY_COIN);
    duels(game).drawOpponents();
  }
  game.send(wire.M_HEGEMONY_REPORT, { result: resultOf(series), attacker, defender, itemList });
  game.send(M_FIGHT_DATA_LIST, { list: series.rounds.map((round) => seriesFight(round, FightType.FIGHT_HEGEMONY)) });
  tell(game);
  tellLog(game);
}

/**
 * Passes on just the first value and tells the new state after each command. A value left out
 * arrives as undefined, so the default of the act applies.
 */
const onGm = (game: Game, desc: string, cmd: string, example: string, act: (value?: number) => void) =>
  game.onGm({ module: '群雄争霸', desc, cmd, example }, (...values) => {
    act(values[0]);
    tell(game);
  });

export default function hegemony(game: Game): void {
  // The list is cut to the first 50 before the fights are summed, so teams are built only for the
  // rows shown.
  game.rules(Charts).byType.set(ChartRankTabIndex.HEGEMONY, () =>
    hegemonyLadder(game)
      .slice(0, RANKED)
      .map((row) => ({ ...row, fight: fightOf(defenceOf(game, row)) })),
  );

  game.onNewDay(() => renew(game));

  game.on(wire.C_HEGEMONY_DATA, () => tell(game));
  game.on(wire.C_HEGEMONY_LOG, () => tellLog(game));
  game.on(wire.C_HEGEMONY_LOG_TIME, () => {
    state(game).logTime = game.now();
  });
  game.on(wire.C_HEGEMONY_REFRESH, () => {
    needPeriod(game);
    duels(game).drawOpponents();
    tell(game);
  });
  game.on(wire.C_HEGEMONY_PLAYER_INFO, ({ playerId }) =>
    game.send(wire.M_HEGEMONY_PLAYER_INFO, {
      playerInfoList: [recordOf(game, duels(game).rowOf(playerId.toString()))],
    }),
  );

  game.on(wire.C_HEGEMONY_BATTLE, (command) => answerBattle(game, command));

  game.on(wire.C_HEGEMONY_REPLAY, ({ logId }) => {
    const { fight, ...replay } = duels(game).replay(logId);
    game.send(wire.M_HEGEMONY_REPLAY, { ...replay, fightList: fight.rounds.map(replayFight) });
  });
  onGm(game, '让对手进攻防守阵容', 'hegemony attack 名次', 'hegemony attack', (place = 1) => {
    const others = hegemonyLadder(game).filter(({ id }) => !isPlayer(game, id));
    // The place counts among the rivals without the player: 3 picks the third of them. A place
    // outside the list falls back to the first.
    const rival = others[place - 1] ?? others[0];
    // The rival comes first in the series because he attacks, here with his defence teams, and
    // false marks the player as the defender.
    duels(game).settle(
      rival.id,
      fightSeries(defenceOf(game, rival), defenceOf(game, duels(game).ownRow()), drawSeed(game)),
      false,
    );
    tellLog(game);
  });
  onGm(game, '设置免费挑战次数', 'set hegemony 次数', 'set hegemony 0', (count = 0) => {
    state(game).leftCount = count;
  });
  onGm(game, '设置积分', 'hegemony score 积分', 'hegemony score 2000', (score = 1) => {
    // Emptying the opponents makes the tell that follows draw new ones for the new score.
    Object.assign(state(game), { score, opponentIds: [] });
  });
  onGm(game, '填满攻守六队', 'hegemony teams', 'hegemony teams', () => {
    const { owned, teams } = game.state(Heroes);
    // The strongest heroes by level come first, so the first team gets the best of them.
    const ids = [...owned.values()].sort((a, b) => b.level - a.level).map(({ id }) => id);
    for (const group of [ATTACK_TEAMS, DEFENCE_TEAMS]) {
      group.forEach((id, team) => {
        // Each team takes the next PLACE_COUNT ids: team 0 starts at index 0, team 1 at
        // PLACE_COUNT. When the heroes run out, the places are filled with 0. Both groups count
        // from the start, so attack and defence teams hold the same heroes.
        const heroIds = Array.from({ length: PLACE_COUNT }, (_, at) => ids[team * PLACE_COUNT + at] ?? 0);
        teams.set(id, { heroIds, godWeaponId: 0, pets: [] });
      });
    }
    tellTeams(game);
  });
}
