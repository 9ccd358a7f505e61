import type { Game } from '../Game';
import { isPlayer } from '../player';
import type { Owner, Spot, Tile } from '../warmap/Tile';
import type { Force } from './cities';

export interface War {
  readonly attacker: Owner;
  readonly from: Spot;
  readonly defender: Owner;
  readonly city: Tile;
  readonly battleTime: number;
  /** The armies that have set out, with the attacker's own army first. */
  attackers: Force[];
  /** The armies that defend the city in this war only. */
  defenders: Force[];
  atkHelpTimes: number;
  defHelpTimes: number;
  /** The queue ids of the rivals' marches to this war. */
  readonly marches: number[];
}

export class Wars {
  all: War[] = [];
  /** The tile that the client has asked about last. The client is told of the tile's changes. */
  watched: Spot | null = null;
  /** Counts the rivals' marches, so that each gets a queue id of its own. */
  rides = 0;
}

export class WarRules {
  readonly afterBattle: ((war: War, isWin: boolean) => void)[] = [];
  readonly scouts: ((enemy: Owner) => void)[] = [];
}

export const warsOn = (game: Game, { x, y }: Spot): War[] =>
  game.state(Wars).all.filter(({ city }) => city.x === x && city.y === y);

/** The attacks that the player must expect. */
export const incomingWars = (game: Game): War[] =>
  game.state(Wars).all.filter(({ defender }) => isPlayer(game, defender.id));

/** Registers what happens after a battle for a city. `isWin` is true if the attacker has won. */
export function afterBattle(game: Game, act: WarRules['afterBattle'][number]): void {
  game.rules(WarRules).afterBattle.push(act);
}

/** Registers what happens when an enemy scouts the player's city, just before he declares his war. */
export function onEnemyScouts(game: Game, act: WarRules['scouts'][number]): void {
  game.rules(WarRules).scouts.push(act);
}
