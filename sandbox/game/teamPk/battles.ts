/*
 * Sends the battle views and runs a team's time in the battles. Each view is built from the state
 * when it is sent, so callers change the state first and tell afterwards. Entering sets the status
 * and the first score and leaves a timer that settles the team at the period's end.
 */
import { rowsOf } from '#content/tables';
import * as wire from '#pvp/teamPk/messages';
import type { Game } from '../Game';
import { mailRankAward, type RankAwardRow } from '../mail/rankAward';
import { sum } from '../sum';
import {
  Battles,
  FIRST_SCORE,
  type PlayersTeam,
  periodOf,
  rankOf,
  TeamPK,
  teamLadder,
  teamRecord,
  tellTeam,
} from './TeamPK';

const OPPONENTS = 5;
const RANK_AWARDS = rowsOf<RankAwardRow>('teamPKSeasonAward');

/** The team's neighbours in the ladder. */
export function opponentsOf(team: PlayersTeam, ladder: readonly PlayersTeam[]): PlayersTeam[] {
  const others = ladder.filter((other) => other !== team);
  const from = Math.max(0, Math.min(rankOf(team, ladder) - 3, others.length - OPPONENTS));
  return others.slice(from, from + OPPONENTS);
}

export function tellBattles(game: Game): void {
  const { team, battles } = game.state(TeamPK);
  if (team?.status !== wire.TeamStatus.FIGHTING) {
    game.send(wire.M_TEAM_PK_BATTLE_DATA, { teamList: [] });
    return;
  }
  const ladder = teamLadder(game);
  const { energy, nextEnergyAddTime, attackTimes } = battles;
  // Needs no ladder, since only the members' heroes are wanted for the total.
  const heroes = (teamRecord(game, team).memeberList ?? []).flatMap(({ heroList = [] }) => heroList);
  game.send(wire.M_TEAM_PK_BATTLE_DATA, {
    teamList: opponentsOf(team, ladder).map((other) => teamRecord(game, other, ladder)),
    rank: rankOf(team, ladder),
    fight: sum(heroes, ({ fight = 0 }) => fight),
    score: team.score,
    beginTime: periodOf(game).startTime,
    energy,
    nextEnergyAddTime,
    attackTimes,
  });
}

/**
 * `state` is 0 when the attackers won, whichever side the player was on.
 */
export function tellLog(game: Game): void {
  const { logs, readLogId } = game.state(TeamPK).battles;
  const list = logs.map(({ logId, time, attacker, defender, series }) => ({
    logId,
    time,
    state: Number(!series.isWin),
    attackPlayer: attacker,
    defencePlayer: defender,
  }));
  game.send(wire.M_TEAM_PK_LOG, { list, readLogId });
}

export function tellAwards(game: Game): void {
  const { awards, attackTimes } = game.state(TeamPK).battles;
  const list = awards.statesAt(attackTimes).map(({ id, state }) => ({ id, status: state }));
  game.send(wire.M_TEAM_PK_STAGE_LIST, { list });
}

export function tellAll(game: Game): void {
  for (const tell of [tellTeam, tellBattles, tellLog, tellAwards]) tell(game);
}

/** The team fights until the period ends, is paid by its rank, and breaks up. */
export function enterBattles(game: Game, team: PlayersTeam): void {
  Object.assign(team, { status: wire.TeamStatus.FIGHTING, score: FIRST_SCORE });
  tellAll(game);
  game.at(periodOf(game).endTime, () => {
    const own = game.state(TeamPK);
    // The team may have been replaced meanwhile; then this timer must not pay or clear the new
    // one.
    if (own.team !== team) return;
    // The rank has to be read while the team is still in the state, as the ladder takes it from
    // there.
    mailRankAward(game, '组队争锋排名', rankOf(team, teamLadder(game)), RANK_AWARDS);
    // The player counts as unknown again, so his next search brings new invitations.
    Object.assign(own, { team: null, battles: new Battles(), isKnown: false });
    own.shifts.clear();
    tellAll(game);
  });
}
