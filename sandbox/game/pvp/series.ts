// Team against team, as the tournaments fight.
import { makeBattle, type Outcome } from '../battle/makeBattle';
import type { Side } from '../battle/Side';
import { sideOfRival, sideOfTeam } from '../battle/sides';
import type { Game } from '../Game';
import { PLACE_COUNT } from '../hero/teams';
import type { Rival } from '../rivals';
import { sum } from '../sum';

export interface Series {
  readonly rounds: readonly Outcome[];
  /** The attacker's wins. `isWin` is the attacker's too, and false for a tie. */
  readonly wins: number;
  readonly isWin: boolean;
}

/** Fights all rounds, even when the winner is certain. An empty or missing team loses its round. */
export function fightSeries(attackers: readonly Side[], defenders: readonly Side[], seed: number): Series {
  const teamOf = (sides: readonly Side[], at: number): Side =>
    sides[at] ?? { leader: sides[0].leader, fight: 0, fighters: [] };
  const rounds = Array.from({ length: Math.max(attackers.length, defenders.length) }, (_, at) =>
    makeBattle(teamOf(attackers, at), teamOf(defenders, at), seed + at),
  );
  const wins = rounds.filter(({ isWin }) => isWin).length;
  return { rounds, wins, isWin: 2 * wins > rounds.length };
}

/** A seed from the player's own random numbers. */
export const drawSeed = (game: Game): number => game.chance.between(1, 2 ** 30);

export const teamsOfPlayer = (game: Game, firstId: number, count: number): Side[] =>
  Array.from({ length: count }, (_, at) => sideOfTeam(game, firstId + at));

export const teamsOfRival = (game: Game, rival: Rival, count: number): Side[] =>
  Array.from({ length: count }, (_, at) => sideOfRival(game, rival, at));

/** All six places of a team, as cards show them; the team's power is shared out by troops. */
export function placesOf({ fighters, fight = 0 }: Side) {
  const troops = sum(fighters, ({ maxTroops }) => maxTroops) || 1;
  return Array.from({ length: PLACE_COUNT }, (_, at) => {
    const fighter = fighters.find(({ place }) => place === at + 1);
    const { heroId = 0, level = 0, quality = 0, star = 0, maxTroops = 0 } = fighter ?? {};
    return { heroId, level, quality, star, pos: at + 1, fight: Math.round((fight * maxTroops) / troops) };
  });
}
