/*
 * Turns rankings and award tables into the shapes that contests use. Listed rows and the player's
 * own standing go through the same `placeRecord`, so the client gets equal fields for both.
 */
import { lookOf, playerAsRival, type Ranked } from '../chart/ranking';
import type { PlaceAwards } from '../events/race';
import type { Game } from '../Game';
import type { Rival } from '../rivals';

/**
 * One range of places that share the same awards; `awardsOfRows` only renames its fields.
 */
interface PlaceRow {
  readonly startRank: number;
  readonly endRank: number;
  readonly props: PlaceAwards['awards'];
}

/** A table's rows, for a `Race`. */
export const awardsOfRows = (rows: readonly PlaceRow[]): PlaceAwards[] =>
  rows.map(({ startRank, endRank, props }) => ({ min: startRank, max: endRank, awards: props }));

/**
 * Takes the player as well, once `playerAsRival` has given him a rival's shape. The head frame
 * comes from `lookOf`, not from the rival's own fields.
 */
export const placeRecord = (game: Game, player: Rival, rank: number, score: number) => ({
  rank,
  score,
  playerId: player.id,
  playerName: player.name,
  vip: player.vipLevel,
  level: player.level,
  camp: player.camp,
  avatar: player.headPic,
  headFrame: lookOf(game, player, 'headFrame'),
});

/** A ranking as the messages of the contests have it. */
export const rankingRecord = (game: Game, ranking: { rows: readonly Ranked[]; ownPlace: number }, own: number) => ({
  rankList: ranking.rows.map((row) => placeRecord(game, row, row.place, row.value)),
  myRank: placeRecord(game, playerAsRival(game), ranking.ownPlace, own),
});
