// A zone's knockout. A match is fought when it is first asked for.
import { MatchState, Tier, ZONES } from '#pvp/totalWar/data/rules';
import { makeBattle, type Outcome } from '../battle/makeBattle';
import type { Side } from '../battle/Side';
import type { Game } from '../Game';
import { HOUR } from '../time';
import { afterDays, CYCLE, type Entrant, PHASE_DAYS, SEASON_RULES, Season, seasonLadder, teamsOf } from './Season';

const SEATS = 64;
/** For each tier the phase of the season, and the hour in it. */
const SCHEDULE = [
  [3, 2],
  [4, 2],
  [4, 4],
  [5, 2],
  [5, 4],
  [5, 6],
];

/**
 * The matches are numbered from 1, one tier after the other. The winners of two neighbouring matches meet in the next
 * one that is still free.
 */
export const BATTLE_IDS = Array.from({ length: SEATS - 1 }, (_, at) => at + 1);
export const tierOf = (battleId: number): number => Tier.FINAL - Math.floor(Math.log2(SEATS - battleId));
export const firstOfTier = (tier: number): number => SEATS + 1 - SEATS / 2 ** (tier - 1);

export const matchTimes = (beginTime: number): number[] =>
  SCHEDULE.map(([phase, hour]) => afterDays(beginTime, PHASE_DAYS[phase]) - 1 + hour * HOUR);

/** Seats the players so that the best meet last. */
const seeding = (seats: number): number[] =>
  seats === 1 ? [0] : seeding(seats / 2).flatMap((seed) => [seed, seats - 1 - seed]);

/** The zone in which a rank plays; 0 if it isn't among the best. */
export const zoneOfRank = (rank: number): number => (rank > 0 && rank <= SEATS * ZONES ? 1 + ((rank - 1) % ZONES) : 0);

export class Bracket {
  private readonly seats: Entrant[];
  private readonly states = new Map<number, number>();
  private readonly times: number[];

  constructor(
    private readonly game: Game,
    readonly seasonId: number,
    readonly zoneId: number,
  ) {
    const running = game.state(Season);
    const entrants = seasonLadder(game, seasonId).filter((_, at) => zoneOfRank(at + 1) === zoneId);
    this.seats = seeding(SEATS).map((seed) => entrants[seed]);
    this.times = matchTimes(running.beginTime - (running.seasonId - seasonId) * CYCLE);
  }

  timeOf(battleId: number): number {
    return this.times[tierOf(battleId) - 1];
  }

  /** The players of a match; null for one who isn't known yet. */
  playersOf(battleId: number): (Entrant | null)[] {
    return [2 * battleId - 2, 2 * battleId - 1].map((seat) => this.seats[seat] ?? this.winnerOf(seat - SEATS + 1));
  }

  stateOf(battleId: number): number {
    if (this.game.now() < this.timeOf(battleId)) return MatchState.OPEN;
    const state = this.states.get(battleId) ?? this.decide(battleId);
    this.states.set(battleId, state);
    return state;
  }

  winnerOf(battleId: number): Entrant | null {
    return this.playersOf(battleId)[this.stateOf(battleId)] ?? null;
  }

  /** One round of a match whose time has come. It is the same every time. */
  roundOf(battleId: number, round: number): Outcome {
    const [attacker, defender] = this.playersOf(battleId).map((one): Side => this.teamsOf(one as Entrant)[round]);
    return makeBattle(attacker, defender, ((this.seasonId * ZONES + this.zoneId) * SEATS + battleId) * 10 + round);
  }

  /** All players of a finished knockout, the champion first. */
  get standings(): Entrant[] {
    const losers = BATTLE_IDS.map((id) => this.playersOf(id)[1 - this.stateOf(id)]);
    return [...losers, this.winnerOf(SEATS - 1)].reverse().flatMap((one) => one ?? []);
  }

  private teamsOf(entrant: Entrant): Side[] {
    return teamsOf(this.game, entrant, SEASON_RULES.maxTopMatchStageTeamCount);
  }

  /** The rounds that can't change the result any more are fought only when somebody looks at them. */
  private decide(battleId: number): number {
    const rounds = SEASON_RULES.maxTopMatchStageTeamCount;
    const [attacker, defender] = this.playersOf(battleId) as Entrant[];
    let lead = 0;
    for (let round = 0; round < rounds && Math.abs(lead) <= rounds - round; round++) {
      lead += this.roundOf(battleId, round).isWin ? 1 : -1;
    }
    return (lead || attacker.score - defender.score) >= 0 ? MatchState.ATTACKER_WON : MatchState.DEFENDER_WON;
  }
}

class Brackets {
  readonly made = new Map<string, Bracket>();
}

export function bracketOf(game: Game, seasonId: number, zoneId: number): Bracket {
  const { made } = game.state(Brackets);
  const key = `${seasonId}/${zoneId}`;
  const bracket = made.get(key) ?? new Bracket(game, seasonId, zoneId);
  made.set(key, bracket);
  return bracket;
}

/** Brackets hold the player's score and teams of their own season, so a new season needs new ones. */
export const forgetBrackets = (game: Game): void => game.state(Brackets).made.clear();
