import type { LookKind } from '#player/looks/messages';
import type { Game } from '../Game';
import { rivalLook, wornLook } from '../looks/Looks';
import { isPlayer } from '../player';
import type { Rival } from '../rivals';

export interface Ranked extends Readonly<Rival> {
  readonly value: number;
  /** From 1. */
  readonly place: number;
}

interface Rule {
  /** The player's value; with 0 he isn't ranked. */
  readonly own: number;
  /** A rival's value; a rival with 0 isn't ranked. `shareOf` spreads the values evenly. */
  readonly of: (rival: Rival) => number;
  readonly size?: number;
}

/** The player in the shape of a rival, for lists that hold both. */
export function playerAsRival({ player }: Game): Rival {
  const { name, headPic, fight } = player;
  const [sex, camp, level, vipLevel] = [player.sex, player.camp, player.mainCityLv, player.vipLevel].map(
    ({ value }) => value,
  );
  return { id: player.id.toString(), name, sex, headPic, camp, level, vipLevel, fight };
}

/** What a ranked player wears, whether he is a rival or the player himself. */
export const lookOf = (game: Game, player: Rival, kind: LookKind): number =>
  isPlayer(game, player.id) ? wornLook(game, kind) : rivalLook(player, kind);

export const militaryRankOf = (game: Game, player: Rival): number =>
  isPlayer(game, player.id) ? game.player.militaryLvl.value : Math.ceil(player.level / 6);

/** A share of `most` by the rival's strength: all of it for the strongest, and at least 1. */
export function shareOf(game: Game, rival: Rival, most: number): number {
  const { rivals } = game.world;
  return Math.ceil(most * (1 - rivals.indexOf(rival) / rivals.length) ** 2);
}

/** Ranks all players, the highest value first. `ownPlace` is the player's place among them, 0 without a value. */
export function rankAmongRivals(game: Game, { own, of, size = 50 }: Rule): { rows: Ranked[]; ownPlace: number } {
  const me = playerAsRival(game);
  const all = [...game.world.rivals.map((rival) => ({ ...rival, value: of(rival) })), { ...me, value: own }]
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value || b.fight - a.fight)
    .map((row, at) => ({ ...row, place: at + 1 }));
  return { rows: all.slice(0, size), ownPlace: all.find(({ id }) => id === me.id)?.place ?? 0 };
}
