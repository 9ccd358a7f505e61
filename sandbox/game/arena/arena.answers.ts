import { rowsOf } from '#content/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import { MoneyId } from '#core/money/MoneyId';
import { FightResult, FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import * as wire from '#pvp/arena/messages';
import { ChartRankType } from '#social/chart/messages';
import { addItems } from '../bag/items';
import { liveFight, type Outcome, replayFight } from '../battle/makeBattle';
import { fightOut, sideOfRival, sideOfTeam } from '../battle/sides';
import { Charts } from '../chart/Charts';
import { lookOf, type Ranked } from '../chart/ranking';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { fieldTeam, lineUpOf, rivalLineUp } from '../heroes/teams';
import { mailRankAward, type RankAwardRow } from '../mail/rankAward';
import { offerDraw, payChallenge, scoreShift } from '../pvp/challenges';
import { need, Refused } from '../refusal';
import type { Rival } from '../rivals';
import { DAY, midnightOf } from '../time';
import { Arena, FREE_CHALLENGES, type Log, ladderOf, reachRewards } from './Arena';

declare module '../deeds' {
  interface DeedKinds {
    arenaChallenge: 'challenges';
    arenaWin: 'won challenges';
  }
}

const TEXT_NOBODY = 58021;
const SEASON_DAYS = 14;
const OPPONENTS = 4;
/** The opponents are drawn from so many neighbours in the ladder. */
const NEIGHBOURS = 12;
const KEPT_LOGS = 20;
const RANKED = 50;
const HONOUR = { won: 50, lost: 20 };

const resultOf = ({ isWin }: Outcome) => (isWin ? FightResult.WON : FightResult.LOST);

export default function arena(game: Game): void {
  const state = () => game.state(Arena);
  const ownId = () => game.player.id.toString();
  const rowOf = (id: string, ladder = ladderOf(game)) =>
    need(
      ladder.find((row) => row.id === id),
      Refused.GONE,
    );
  /** Until he has saved a defence team, his first team stands in. */
  const defenceId = () =>
    lineUpOf(game, EmbattleId.ARENA_DEFENCE).some(Boolean) ? EmbattleId.ARENA_DEFENCE : EmbattleId.NORMAL_ONE;

  const faceOf = (row: Ranked) => ({
    playerId: row.id,
    playerName: row.name,
    headPic: row.headPic,
    vipLv: row.vipLevel,
    lv: row.level,
    camp: row.camp,
    headFrame: lookOf(game, row, 'headFrame'),
    score: row.value,
    rank: row.place,
  });

  function recordOf(row: Ranked) {
    const { fighters, fight } = fieldTeam(game, row.id === ownId() ? lineUpOf(game, defenceId()) : rivalLineUp(row));
    const heroList = fighters.map(({ hero: { id, level, star, quality }, place, fight }) => ({
      id,
      level,
      star,
      quality,
      fight,
      pos: place,
    }));
    return { ...faceOf(row), fight, heroList };
  }

  function drawOpponents(): void {
    const ladder = ladderOf(game);
    const others = ladder.filter(({ id }) => id !== ownId());
    const from = Math.max(0, Math.min(rowOf(ownId(), ladder).place - 1 - NEIGHBOURS / 2, others.length - NEIGHBOURS));
    const band = NEIGHBOURS / OPPONENTS;
    // A draw at the login would change the luck of everything else.
    const pick = () => (state().opponentIds.length ? game.chance.between(0, band - 1) : band - 1);
    state().opponentIds = Array.from({ length: OPPONENTS }, (_, at) => others[from + at * band + pick()].id);
  }

  function tell(): void {
    const own = state();
    if (!own.opponentIds.length) drawOpponents();
    const ladder = ladderOf(game);
    const { place } = rowOf(ownId(), ladder);
    own.seasonEnd ||= midnightOf(game.now()) + SEASON_DAYS * DAY;
    own.higherRank = Math.min(own.higherRank || place, place);
    game.send(wire.M_ARENA_DATA, {
      topPlayerList: ladder.slice(0, 3).map(recordOf),
      playerList: ladder.filter(({ id }) => own.opponentIds.includes(id)).map(recordOf),
      rank: place,
      higherRank: own.higherRank,
      fight: fieldTeam(game, lineUpOf(game, defenceId())).fight,
      leftCount: own.leftCount,
      seasonEndTime: own.seasonEnd,
      myScore: own.score,
      attackCount: own.attackCount,
    });
  }

  function tellLog(): void {
    const battleLogs = state().logs.map(({ logId, time, attackPlayer, defencePlayer, outcome, canAttack }) => ({
      logId,
      time,
      attackPlayer,
      defencePlayer,
      state: resultOf(outcome),
      canAttack: Number(canAttack),
    }));
    game.send(wire.M_ARENA_LOG, { battleLogs, logTime: state().logTime });
  }

  function tellRewards(): void {
    const states = state().rewards.statesAt(state().attackCount);
    game.send(wire.M_ARENA_AWARD, { rewardStateArr: states.map(({ id, state }) => ({ id, receiveState: state })) });
  }

  /** Moves both scores, and writes the log. */
  function settle(rival: Rival, outcome: Outcome, isAttacker: boolean): Log {
    const own = state();
    const before = [rowOf(ownId()), rowOf(rival.id)];
    const [mine, his] = before.map(({ value }) => value);
    const gain = outcome.isWin === isAttacker ? scoreShift(mine, his) : -scoreShift(his, mine);
    own.score += gain;
    own.shifts.set(rival.id, (own.shifts.get(rival.id) ?? 0) - gain);
    const sides = before.map(({ id, value, place }) => ({ ...faceOf(rowOf(id)), oldScore: value, oldRank: place }));
    const [attackPlayer, defencePlayer] = isAttacker ? sides : sides.reverse();
    const logId = (own.logs[0]?.logId ?? 0) + 1;
    const canAttack = !isAttacker && outcome.isWin;
    const log = { logId, time: game.now(), rival, attackPlayer, defencePlayer, outcome, canAttack };
    own.logs = [log, ...own.logs].slice(0, KEPT_LOGS);
    return log;
  }

  const payRank = (table: string, ranking: string) =>
    mailRankAward(game, ranking, rowOf(ownId()).place, rowsOf<RankAwardRow>(table));

  game.rules(Charts).byType.set(ChartRankType.ARENA_RANK, () => ladderOf(game).slice(0, RANKED));

  game.onNewDay(() => {
    const own = state();
    own.leftCount = FREE_CHALLENGES;
    // Only those who have fought this season are paid.
    if (own.attackCount) payRank('arenaRankReward', '竞技场每日排名');
    if (own.seasonEnd && game.now() >= own.seasonEnd) {
      if (own.attackCount) payRank('arenaSeasonAward', '竞技场赛季排名');
      Object.assign(own, { seasonEnd: 0, attackCount: 0, rewards: reachRewards() });
      tellRewards();
    }
    tell();
  });

  game.on(wire.C_ARENA_DATA, tell);
  game.on(wire.C_ARENA_LOG, tellLog);
  game.on(wire.C_ARENA_AWARD, tellRewards);
  game.on(wire.C_ARENA_LOG_TIME, () => {
    state().logTime = game.now();
  });
  game.on(wire.C_ARENA_REFRESH, () => {
    drawOpponents();
    tell();
  });
  game.on(wire.C_ARENA_AWARD_GAINS, ({ id }) => {
    state().rewards.claim(game, id.value, state().attackCount);
    tellRewards();
  });
  game.on(wire.C_ARENA_PLAYER_INFO, ({ playerId }) =>
    game.send(wire.M_ARENA_PLAYER_INFO, { playerInfoList: [recordOf(rowOf(playerId.toString()))] }),
  );
  game.on(wire.C_ARENA_RANK, () => {
    const rankList = ladderOf(game)
      .slice(0, RANKED)
      .map((row) => {
        const { place, name, headPic, level, vipLevel } = row;
        return { rank: place, name, headPic, level, vipLvl: vipLevel, fight: recordOf(row).fight };
      });
    game.send(wire.M_ARENA_RANK, { rankList });
  });

  game.on(wire.C_ARENA_BATTLE, ({ logId, playerId }) => {
    const own = state();
    const rival = rowOf(playerId.toString());
    const avenged = own.logs.find((log) => log.logId === logId && log.canAttack && log.rival.id === rival.id);
    need(logId ? avenged : own.opponentIds.includes(rival.id), Refused.GONE);
    const side = sideOfTeam(game, EmbattleId.WAR_ARENA);
    need(side.fighters.length, TEXT_NOBODY);
    payChallenge(game, own);
    if (avenged) avenged.canAttack = false;
    own.attackCount++;
    const outcome = fightOut(game, side, sideOfRival(game, rival));
    const { attackPlayer: attacker, defencePlayer: defender } = settle(rival, outcome, true);
    const itemList = [{ tid: MoneyId.HONORINTEGRAL, count: outcome.isWin ? HONOUR.won : HONOUR.lost }];
    addItems(game, itemList);
    reportDeed(game, 'arenaChallenge');
    if (outcome.isWin) {
      reportDeed(game, 'arenaWin');
      offerDraw(game, MoneyId.HONORINTEGRAL);
      drawOpponents();
    }
    game.send(wire.M_ARENA_REPORT, { result: resultOf(outcome), attacker, defender, itemList });
    game.send(M_CITY_ATTACK, liveFight(outcome, FightType.FIGHT_ARENA));
    tell();
    tellLog();
    tellRewards();
  });

  game.on(wire.C_ARENA_REPLAY, ({ logId }) => {
    const log = state().logs.find((each) => each.logId === logId);
    const { outcome, attackPlayer, defencePlayer } = need(log, Refused.GONE);
    const fightList = [replayFight(outcome)];
    game.send(wire.M_ARENA_REPLAY, { status: 1, fightList, result: resultOf(outcome), attackPlayer, defencePlayer });
  });

  game.onGm(
    { module: '竞技', desc: '让对手进攻防守阵容', cmd: 'arena attack 名次', example: 'arena attack' },
    (place = 0) => {
      const { rivals } = game.world;
      const rival = rivals[(place || rowOf(ownId()).place - NEIGHBOURS) - 1] ?? rivals[0];
      settle(rival, fightOut(game, sideOfRival(game, rival), sideOfTeam(game, defenceId())), false);
      tell();
      tellLog();
    },
  );
  game.onGm(
    { module: '竞技', desc: '设置免费挑战次数', cmd: 'set arena 次数', example: 'set arena 0' },
    (count = 0) => {
      state().leftCount = count;
      tell();
    },
  );
}
