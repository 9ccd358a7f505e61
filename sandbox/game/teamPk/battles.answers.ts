/*
 * Answers the commands around team battles. A challenge passes all its checks, costs energy, runs
 * through `fight` and ends with every view being sent again. `fight` serves both directions, the
 * player's challenge and the one a GM command provokes, and is where scores, shifts and the log
 * change. Energy comes back through a chain of hourly timers, of which only one runs for a set of
 * battles.
 */
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import { M_FIGHT_DATA_LIST } from '#fight/data/messages';
import * as wire from '#pvp/teamPk/messages';
import { TEXT_NO_ENERGY } from '#pvp/teamPk/texts';
import { replayFight, resultOf, seriesFight } from '../battle/makeBattle';
import type { Game } from '../Game';
import { offerDraw, scoreShift } from '../pvp/challenges';
import { drawSeed, fightSeries } from '../pvp/series';
import { need, Refused } from '../refusal';
import { HOUR } from '../time';
import { opponentsOf, tellAll, tellAwards, tellBattles, tellLog } from './battles';
import {
  type Log,
  ledTeam,
  memberRecord,
  type PlayersTeam,
  periodOf,
  RULES,
  rankOf,
  sideOfMember,
  TeamPK,
  teamLadder,
  teamRecord,
  tellTeam,
} from './TeamPK';

const KEPT_LOGS = 20;
const RANKED = 20;

const battles = (game: Game) => game.state(TeamPK).battles;

/** Fights, moves both scores and writes the log. */
function fight(game: Game, team: PlayersTeam, other: PlayersTeam, isAttacker: boolean): Log {
  // Attackers first, as the series and the log expect it, whichever side the player is on.
  const teams = isAttacker ? [team, other] : [other, team];
  const [attackers, defenders] = teams.map(({ members }) => members.map((member) => sideOfMember(game, member)));
  const series = fightSeries(attackers, defenders, drawSeed(game));
  // Must be read before the scores move, or old and new would be the same in the log.
  const before = teams.map((each) => ({ oldScore: each.score, oldRank: rankOf(each, teamLadder(game)) }));
  // Seen from the player's team. `isWin` means that the attackers won, so a defending team gains
  // when it is false. The winner's score goes first into `scoreShift`.
  const gain = series.isWin === isAttacker ? scoreShift(team.score, other.score) : -scoreShift(other.score, team.score);
  const { shifts } = game.state(TeamPK);
  team.score += gain;
  other.score -= gain;
  // `other` is a made team that is thrown away after the fight. Its lowered score serves the
  // record here; the shift makes the next ladder show it too. A gain of 12 leaves a shift of -12.
  shifts.set(other.teamId, (shifts.get(other.teamId) ?? 0) - gain);
  const [attacker, defender] = teams.map((each, at) => ({
    ...before[at],
    teamId: each.teamId,
    teamName: each.teamName,
    score: each.score,
    rank: rankOf(each, teamLadder(game)),
    memberList: each.members.map((member) => memberRecord(game, member, each)),
  }));
  const { logs } = battles(game);
  // Counts on from the newest log, so ids keep rising when old logs drop out.
  const log = { logId: (logs[0]?.logId ?? 0) + 1, time: game.now(), attacker, defender, series };
  battles(game).logs = [log, ...logs].slice(0, KEPT_LOGS);
  return log;
}

/**
 * A set time means that a timer is already running, so further challenges don't start a second
 * one. With two points missing, the first timer adds one and starts the next, and the second finds
 * the energy full and ends the chain.
 */
function regainEnergy(game: Game): void {
  const own = battles(game);
  if (own.nextEnergyAddTime || own.energy >= RULES.maxEnergy) return;
  own.nextEnergyAddTime = game.now() + HOUR;
  // The timer keeps the battles it was started for. If the team has broken up since, the point
  // goes to the discarded object, not to the new one.
  game.at(own.nextEnergyAddTime, () => {
    // Must be cleared before the call below, which would otherwise take the timer as still running
    // and stop the chain.
    own.nextEnergyAddTime = 0;
    own.energy = Math.min(RULES.maxEnergy, own.energy + 1);
    regainEnergy(game);
    tellBattles(game);
  });
}

function answerBattle(game: Game, { teamId }: wire.C_TEAM_PK_BATTLE): void {
  const team = ledTeam(game);
  need(team.status === wire.TeamStatus.FIGHTING, Refused.NOT_MET);
  // Looked up in the current ladder. A team that has moved out of the neighbourhood since the
  // client's last list is refused as gone.
  const opponents = opponentsOf(team, teamLadder(game));
  const other = need(
    opponents.find((each) => each.teamId === teamId.toString()),
    Refused.GONE,
  );
  need(battles(game).energy > 0, TEXT_NO_ENERGY);
  battles(game).energy--;
  battles(game).attackTimes++;
  // Comes after the energy was taken, since it does nothing while the energy is full.
  regainEnergy(game);
  const { attacker, defender, series } = fight(game, team, other, true);
  if (series.isWin) offerDraw(game, MoneyId.TEAM_PK_COIN);
  game.send(wire.M_TEAM_PK_REPORT, { result: resultOf(series), attacker, defender });
  game.send(M_FIGHT_DATA_LIST, { list: series.rounds.map((round) => seriesFight(round, FightType.FIGHT_TEAM_PK)) });
  tellAll(game);
}

/**
 * Replays the stored series instead of fighting again. Logs that dropped out of the kept 20 are
 * refused.
 */
function answerPlayback(game: Game, { logId }: wire.C_TEAM_PK_PLAYBACK): void {
  const log = battles(game).logs.find((each) => each.logId === logId);
  const { attacker, defender, series } = need(log, Refused.GONE);
  const fightList = series.rounds.map(replayFight);
  game.send(wire.M_TEAM_PK_PLAYBACK, {
    status: 1,
    fightList,
    result: resultOf(series),
    attacker,
    defencer: defender,
  });
}

const module = '竞技';

/**
 * The rank counts only the other teams, so 1 is the best of them. It costs no energy and does
 * nothing unless the player's team is fighting.
 */
function teamAttack(game: Game, rank: number): void {
  const { team } = game.state(TeamPK);
  const other = teamLadder(game).filter((each) => each !== team)[rank - 1];
  if (team?.status !== wire.TeamStatus.FIGHTING || !other) return;
  fight(game, team, other, false);
  tellAll(game);
}

export default function teamBattles(game: Game): void {
  game.onEnter(() => tellAll(game));
  game.on(wire.C_TEAM_PK_MY_TEAM_INFO, () => tellTeam(game));
  game.on(wire.C_TEAM_PK_LOG, () => tellLog(game));
  game.on(wire.C_TEAM_PK_STAGE_LIST, () => tellAwards(game));
  game.on(wire.C_TEAM_PK_LOG_TIME, () => {
    battles(game).readLogId = battles(game).logs[0]?.logId ?? 0;
  });
  game.on(wire.C_TEAM_PK_RANK, () => {
    // One ladder serves the list and all its ranks, instead of being built again for each team.
    const ladder = teamLadder(game);
    game.send(wire.M_TEAM_PK_RANK, { list: ladder.slice(0, RANKED).map((team) => teamRecord(game, team, ladder)) });
  });
  game.on(wire.C_TEAM_PK_STAGE_REWARD, ({ id }) => {
    battles(game).awards.claim(game, id.value, battles(game).attackTimes);
    tellAwards(game);
  });

  game.on(wire.C_TEAM_PK_BATTLE, (command) => answerBattle(game, command));
  game.on(wire.C_TEAM_PK_PLAYBACK, (command) => answerPlayback(game, command));
  game.onGm({ module, desc: '让别的队伍来挑战', cmd: 'team attack 名次', example: 'team attack 1' }, (rank = 1) =>
    teamAttack(game, rank),
  );
  game.onGm(
    { module, desc: '设置队伍积分', cmd: 'set team score 积分', example: 'set team score 1000' },
    (score = 0) => {
      const { team } = game.state(TeamPK);
      if (team) team.score = score;
      tellAll(game);
    },
  );
  game.onGm({ module, desc: '跳到组队争锋结束或开启', cmd: 'next team period', example: 'next team period' }, () => {
    const { startTime, endTime } = periodOf(game);
    // Goes one past the border. With a start at 1000 and now at 400 it skips 601; within a period
    // it passes the end, which also sets off the payout.
    game.skip((startTime > game.now() ? startTime : endTime) - game.now() + 1);
  });
}
