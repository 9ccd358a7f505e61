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
  /** Those who have set out, the attacker's army first. */
  attackers: Force[];
  /** Who has come to defend the city in this war alone. */
  defenders: Force[];
  atkHelpTimes: number;
  defHelpTimes: number;
  /** The queues of the rivals' marches that it has on the map. */
  readonly marches: number[];
}

export class Wars {
  all: War[] = [];
  /** The tile that the player has last asked about: he hears of its changes. */
  watched: Spot | null = null;
  /** How many marches of rivals there have been. */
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

/** When a battle for a city has been fought; `isWin` is the attacker's. */
export function afterBattle(game: Game, act: WarRules['afterBattle'][number]): void {
  game.rules(WarRules).afterBattle.push(act);
}

/** When an enemy looks at the player's city, just before he declares his war. */
export function onEnemyScouts(game: Game, act: WarRules['scouts'][number]): void {
  game.rules(WarRules).scouts.push(act);
}
