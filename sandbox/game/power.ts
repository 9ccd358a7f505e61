import type { Game } from './Game';
import { changePlayer } from './player';
import { sum } from './sum';

/** The fields of the player's data that have a part of his power; `other` is in the total alone. */
type Part =
  | 'heroFightingPower'
  | 'buildingFightingPower'
  | 'technologyFightingPower'
  | 'godWeaponFight'
  | 'petFight'
  | 'talentFight'
  | 'other';

class Shares {
  readonly byPart = new Map<Part, (() => number)[]>();
}

class Power {
  other = 0;
}

/**
 * Adds a feature's share to the player's power. It is computed after every change, and the client is sent a new sum.
 */
export function addPower(game: Game, part: Part, share: () => number): void {
  const { byPart } = game.rules(Shares);
  if (!byPart.size) game.onChange(() => updatePower(game));
  byPart.set(part, [...(byPart.get(part) ?? []), share]);
}

/** Sends the client those parts of the power that have changed. */
function updatePower(game: Game): void {
  const { player } = game;
  const power = game.state(Power);
  const changes: { [Field in Part]?: number } = {};
  let gain = 0;
  for (const [part, shares] of game.rules(Shares).byPart) {
    const now = Math.round(sum(shares, (share) => share()));
    const before = part === 'other' ? power.other : player[part];
    gain += now - before;
    if (part === 'other') power.other = now;
    else if (now !== before) changes[part] = now;
  }
  if (gain || Object.keys(changes).length) changePlayer(game, { ...changes, fight: player.fight + gain });
}
