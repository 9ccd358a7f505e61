import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { FightResult, FightType } from '#fight/data/enums';
import { M_FIGHT_DATA_LIST } from '#fight/data/messages';
import * as wire from '#pvp/hegemony/messages';
import { ATTACK_TEAMS, DEFENCE_TEAMS } from '#pvp/hegemony/teams';
import { ChartRankTabIndex } from '#social/chart/messages';
import { addItems } from '../bag/items';
import { replayFight, seriesFight } from '../battle/makeBattle';
import type { Side } from '../battle/Side';
import { Charts } from '../chart/Charts';
import { lookOf, militaryRankOf, type Ranked } from '../chart/ranking';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { Heroes } from '../heroes/Heroes';
import { tellTeams } from '../heroes/owning';
import { PLACE_COUNT } from '../heroes/teams';
import { mailRankAward, type RankAwardRow } from '../mail/rankAward';
import { parameter } from '../parameter';
import { offerDraw, payChallenge, scoreShift } from '../pvp/challenges';
import { drawSeed, fightSeries, placesOf, type Series, teamsOfPlayer, teamsOfRival } from '../pvp/series';
import { need, Refused } from '../refusal';
import { DAY, midnightOf } from '../time';
import { FREE_CHALLENGES, Hegemony, type Log, ladderOf } from './Hegemony';

declare module '../deeds' {
  interface DeedKinds {
    hegemonyChallenge: 'challenges';
  }
}

const TEXT_CLOSED = 32444;
const TEXT_NOBODY = 58021;
const PARAM_COST = 426;
const PARAM_DAYS = 428;
const WEEK = 7 * DAY;
const TEAMS = DEFENCE_TEAMS.length;
const OPPONENTS = 4;
/** Each opponent is drawn from so many neighbours in the ladder. */
const BAND = 5;
const KEPT_LOGS = 20;
const RANKED = 50;
const RANK_AWARDS = rowsOf<RankAwardRow>('hegemonyRankReward');
const COINS = { won: 60, lost: 25 };

const resultOf = ({ isWin }: Series) => (isWin ? FightResult.WON : FightResult.LOST);
const fightOf = (teams: readonly Side[]) => teams.reduce((sum, { fight = 0 }) => sum + fight, 0);

export default function hegemony(game: Game): void {
  const state = () => game.state(Hegemony);
  const ownId = () => game.player.id.toString();
  const rowOf = (id: string, ladder = ladderOf(game)) =>
    need(
      ladder.find((row) => row.id === id),
      Refused.GONE,
    );
  const startTime = () => (state().startTime ||= midnightOf(game.now()) - DAY);
  const endTime = () => startTime() + parameter(PARAM_DAYS) * DAY;
  const needPeriod = () => need(startTime() <= game.now() && game.now() < endTime(), TEXT_CLOSED);
  const defenceOf = (row: Ranked) =>
    row.id === ownId() ? teamsOfPlayer(game, DEFENCE_TEAMS[0], TEAMS) : teamsOfRival(game, row, TEAMS);

  const faceOf = (row: Ranked) => ({
    playerId: row.id,
    playerName: row.name,
    headPic: row.headPic,
    vipLv: row.vipLevel,
    lv: row.level,
    camp: row.camp,
    headFrame: lookOf(game, row, 'headFrame'),
    militaryLv: militaryRankOf(game, row),
    score: row.value,
    rank: row.place,
  });

  function recordOf(row: Ranked) {
    const teams = defenceOf(row);
    const embattleList = teams.map((team, at) => ({
      embattleId: DEFENCE_TEAMS[at],
      heroList: placesOf(team).flatMap(({ heroId: id, level, pos, star, quality }) =>
        id ? { id, level, pos, star, quality } : [],
      ),
    }));
    return { ...faceOf(row), fight: fightOf(teams), embattleList };
  }

  function drawOpponents(): void {
    const ladder = ladderOf(game);
    const others = ladder.filter(({ id }) => id !== ownId());
    const reach = OPPONENTS * BAND;
    const from = Math.max(0, Math.min(rowOf(ownId(), ladder).place - 1 - reach / 2, others.length - reach));
    // A draw at the login would change the luck of everything else.
    const pick = () => (state().opponentIds.length ? game.chance.between(0, BAND - 1) : 0);
    state().opponentIds = Array.from({ length: OPPONENTS }, (_, at) => others[from + at * BAND + pick()].id);
  }

  function tell(): void {
    const own = state();
    if (!own.opponentIds.length) drawOpponents();
    const ladder = ladderOf(game);
    const row = rowOf(ownId(), ladder);
    game.send(wire.M_HEGEMONY_DATA, {
      playerList: ladder.filter(({ id }) => own.opponentIds.includes(id)).map(recordOf),
      rank: row.place,
      fight: fightOf(defenceOf(row)),
      leftCount: own.leftCount,
      myScore: own.score,
      startTime: startTime(),
    });
  }

  function tellLog(): void {
    const battleLogs = state().logs.map(({ logId, time, attackPlayer, defencePlayer, series, canAttack }) => ({
      ...{ logId, time, attackPlayer, defencePlayer },
      ...{ state: resultOf(series), canAttack: Number(canAttack) },
    }));
    game.send(wire.M_HEGEMONY_LOG, { battleLogs, logTime: state().logTime });
  }

  /** Moves both scores, and writes the log. */
  function settle(rival: Ranked, series: Series, isAttacker: boolean): Log {
    const own = state();
    const before = [rowOf(ownId()), rival];
    const gain = series.isWin === isAttacker ? scoreShift(own.score, rival.value) : -scoreShift(rival.value, own.score);
    own.score += gain;
    own.shifts.set(rival.id, (own.shifts.get(rival.id) ?? 0) - gain);
    const sides = before.map(({ id, value, place }) => ({ ...faceOf(rowOf(id)), oldScore: value, oldRank: place }));
    const [attackPlayer, defencePlayer] = isAttacker ? sides : sides.reverse();
    const logId = (own.logs[0]?.logId ?? 0) + 1;
    const canAttack = !isAttacker && series.isWin;
    const log = { logId, time: game.now(), rivalId: rival.id, attackPlayer, defencePlayer, series, canAttack };
    own.logs = [log, ...own.logs].slice(0, KEPT_LOGS);
    return log;
  }

  game.rules(Charts).byType.set(ChartRankTabIndex.HEGEMONY, () =>
    ladderOf(game)
      .slice(0, RANKED)
      .map((row) => ({ ...row, fight: fightOf(defenceOf(row)) })),
  );

  game.onNewDay(() => {
    const own = state();
    own.leftCount = FREE_CHALLENGES;
    if (game.now() >= endTime()) {
      if (own.hasFought) mailRankAward(game, '群雄争霸排名', rowOf(ownId()).place, RANK_AWARDS);
      own.hasFought = false;
      own.startTime += WEEK;
    }
    tell();
  });

  game.on(wire.C_HEGEMONY_DATA, tell);
  game.on(wire.C_HEGEMONY_LOG, tellLog);
  game.on(wire.C_HEGEMONY_LOG_TIME, () => {
    state().logTime = game.now();
  });
  game.on(wire.C_HEGEMONY_REFRESH, () => {
    needPeriod();
    drawOpponents();
    tell();
  });
  game.on(wire.C_HEGEMONY_PLAYER_INFO, ({ playerId }) =>
    game.send(wire.M_HEGEMONY_PLAYER_INFO, { playerInfoList: [recordOf(rowOf(playerId.toString()))] }),
  );

  game.on(wire.C_HEGEMONY_BATTLE, ({ logId, playerId }) => {
    needPeriod();
    const own = state();
    const rival = rowOf(playerId.toString());
    const avenged = own.logs.find((log) => log.logId === logId && log.canAttack && log.rivalId === rival.id);
    need(logId ? avenged : own.opponentIds.includes(rival.id), Refused.GONE);
    const teams = teamsOfPlayer(game, ATTACK_TEAMS[0], TEAMS);
    need(
      teams.every(({ fighters }) => fighters.length),
      TEXT_NOBODY,
    );
    payChallenge(game, own, parameter(PARAM_COST));
    if (avenged) avenged.canAttack = false;
    own.hasFought = true;
    const series = fightSeries(teams, defenceOf(rival), drawSeed(game));
    const { attackPlayer: attacker, defencePlayer: defender } = settle(rival, series, true);
    const itemList = [{ tid: MoneyId.HEGEMONY_COIN, count: series.isWin ? COINS.won : COINS.lost }];
    addItems(game, itemList);
    reportDeed(game, 'hegemonyChallenge');
    if (series.isWin) {
      offerDraw(game, MoneyId.HEGEMONY_COIN);
      drawOpponents();
    }
    game.send(wire.M_HEGEMONY_REPORT, { result: resultOf(series), attacker, defender, itemList });
    game.send(M_FIGHT_DATA_LIST, { list: series.rounds.map((round) => seriesFight(round, FightType.FIGHT_HEGEMONY)) });
    tell();
    tellLog();
  });

  game.on(wire.C_HEGEMONY_REPLAY, ({ logId }) => {
    const log = state().logs.find((each) => each.logId === logId);
    const { series, attackPlayer, defencePlayer } = need(log, Refused.GONE);
    const fightList = series.rounds.map(replayFight);
    game.send(wire.M_HEGEMONY_REPLAY, { status: 1, fightList, result: resultOf(series), attackPlayer, defencePlayer });
  });

  const onGm = (desc: string, cmd: string, example: string, act: (value?: number) => void) =>
    game.onGm({ module: '群雄争霸', desc, cmd, example }, (...values) => {
      act(values[0]);
      tell();
    });
  onGm('让对手进攻防守阵容', 'hegemony attack 名次', 'hegemony attack', (place = 1) => {
    const others = ladderOf(game).filter(({ id }) => id !== ownId());
    const rival = others[place - 1] ?? others[0];
    settle(rival, fightSeries(defenceOf(rival), defenceOf(rowOf(ownId())), drawSeed(game)), false);
    tellLog();
  });
  onGm('设置免费挑战次数', 'set hegemony 次数', 'set hegemony 0', (count = 0) => {
    state().leftCount = count;
  });
  onGm('设置积分', 'hegemony score 积分', 'hegemony score 2000', (score = 1) => {
    Object.assign(state(), { score, opponentIds: [] });
  });
  onGm('填满攻守六队', 'hegemony teams', 'hegemony teams', () => {
    const { owned, teams } = game.state(Heroes);
    const ids = [...owned.values()].sort((a, b) => b.level - a.level).map(({ id }) => id);
    for (const group of [ATTACK_TEAMS, DEFENCE_TEAMS]) {
      group.forEach((id, team) => {
        const heroIds = Array.from({ length: PLACE_COUNT }, (_, at) => ids[team * PLACE_COUNT + at] ?? 0);
        teams.set(id, { heroIds, godWeaponId: 0, pets: [] });
      });
    }
    tellTeams(game);
  });
}
