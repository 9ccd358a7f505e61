// The calendar of a season, and the ladder of all players.
import { rowsOf } from '#content/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import type { TotalWarPlayerInfoMsgVo } from '#pvp/totalWar/data/messages';
import { daysOf, periodOf, TotalWarGradeAwardVo, type TotalWarRules, TotalWarStage } from '#pvp/totalWar/data/rules';
import type { Start } from '../../Account';
import type { Side } from '../battle/Side';
import { lookOf, militaryRankOf, playerAsRival } from '../chart/ranking';
import type { Game } from '../Game';
import { rivalsOfAllServers } from '../pvp/farRivals';
import { placesOf, type Series, teamsOfPlayer, teamsOfRival } from '../pvp/series';
import type { Values } from '../records';
import type { Rival } from '../rivals';
import { sum } from '../sum';
import { DAY } from '../time';

export const SEASON_RULES = rowsOf<TotalWarRules>('totalWarRules')[1] as TotalWarRules;
const GRADES = Object.values(rowsOf<object>('totalWarGrade')).map((row) =>
  Object.assign(new TotalWarGradeAwardVo(), row),
);
/** From one season's beginning to the next. */
export const CYCLE = 14 * DAY;
const BEST_SCORE = 2000;

export interface Entrant {
  /** Null for the player. */
  readonly rival: Rival | null;
  readonly id: string;
  readonly score: number;
}

export interface SeasonLog {
  readonly time: number;
  readonly series: Series;
  readonly attacker: Values<TotalWarPlayerInfoMsgVo>;
  readonly defender: Values<TotalWarPlayerInfoMsgVo>;
}

export class Season {
  seasonId = 2;
  beginTime = 0;
  score: number;
  attackCount = 0;
  cd = 0;
  opponent: Entrant | null = null;
  isSecret = false;
  matchings = 0;
  hasFought = false;
  /** A log's id is its place here, from 1. */
  logs: SeasonLog[] = [];
  likedToday: string[] = [];
  readonly likes = new Map<string, number>();
  readonly claimed = new Set<number>();
  /** His teams as they stood when the knockout began. */
  fixedTeams: Side[] | null = null;

  constructor(start: Start) {
    // One victory below the grade that unlocks more teams.
    this.score = start === 'late' ? 590 : 0;
  }
}

export const stepOf = (score: number): TotalWarGradeAwardVo =>
  GRADES.find(({ maxGradeScore }) => score <= maxGradeScore) ?? GRADES[GRADES.length - 1];

/** The first moment after this many days of a season. */
export const afterDays = (beginTime: number, days: number): number => beginTime + days * DAY + 1;

export const seasonStageOf = (game: Game): number =>
  periodOf(Math.ceil((game.now() - game.state(Season).beginTime) / DAY), SEASON_RULES.stageDays);

/** The days after which each stage begins, the knockout by its sub-stages, and at last the pause. */
export const PHASE_DAYS: readonly number[] = [
  0,
  daysOf(SEASON_RULES.stageDays, TotalWarStage.EARLY),
  ...SEASON_RULES.topStageDays.map(
    (_, at) => daysOf(SEASON_RULES.stageDays, TotalWarStage.LATE) + daysOf(SEASON_RULES.topStageDays, at),
  ),
  daysOf(SEASON_RULES.stageDays, TotalWarStage.KNOCKOUT),
  daysOf(SEASON_RULES.stageDays),
];

export const playerEntrant = (game: Game): Entrant => ({
  rival: null,
  id: game.player.id.toString(),
  score: game.state(Season).score,
});

/** The ladder, the best first. The player stands on it once he has a score, and only in the running season. */
export function seasonLadder(game: Game, seasonId = game.state(Season).seasonId): Entrant[] {
  const { score, seasonId: running } = game.state(Season);
  const ladder: Entrant[] = rivalsOfAllServers(game).map((rival, at, { length }) => ({
    rival,
    id: rival.id,
    score: Math.round(BEST_SCORE * (1 - at / length) ** 1.5) + ((at * 37 + seasonId * 11) % 40),
  }));
  if (score && seasonId === running) ladder.unshift(playerEntrant(game));
  return ladder.sort((a, b) => b.score - a.score);
}

export const seasonRankOf = (game: Game, id: string): number =>
  seasonLadder(game).findIndex((one) => one.id === id) + 1;

class RivalTeams {
  readonly byId = new Map<string, Side[]>();
}

/** A player's teams: as many as his score unlocks, unless a count is given. */
export function teamsOf(game: Game, { rival, score }: Entrant, count = stepOf(score).teams): Side[] {
  if (!rival)
    return game.state(Season).fixedTeams?.slice(0, count) ?? teamsOfPlayer(game, EmbattleId.TOTAL_WAR_1, count);
  const { byId } = game.rules(RivalTeams);
  const known = byId.get(rival.id);
  const teams = known && known.length >= count ? known : teamsOfRival(game, rival, count);
  byId.set(rival.id, teams);
  return teams.slice(0, count);
}

export const powerOf = (game: Game, entrant: Entrant): number => sum(teamsOf(game, entrant), ({ fight = 0 }) => fight);

export function summaryOf(game: Game, entrant: Entrant) {
  const player = entrant.rival ?? playerAsRival(game);
  return {
    playerId: player.id,
    name: player.name,
    avatar: player.headPic,
    vip: player.vipLevel,
    level: player.level,
    camp: player.camp,
    militaryLv: militaryRankOf(game, player),
    headFrame: lookOf(game, player, 'headFrame'),
    fight: powerOf(game, entrant),
  };
}

export const likesOf = (game: Game, { id, rival }: Entrant): number =>
  (rival ? (rival.fight % 97) + rival.level : 0) + (game.state(Season).likes.get(id) ?? 0);

export function cardOf(game: Game, entrant: Entrant, teamCount?: number) {
  const deployList = teamsOf(game, entrant, teamCount).map((team, at) => ({
    id: EmbattleId.TOTAL_WAR_1 + at,
    heroList: placesOf(team),
  }));
  return { playerinfo: summaryOf(game, entrant), score: entrant.score, likeCount: likesOf(game, entrant), deployList };
}
