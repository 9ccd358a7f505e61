/*
 * Builds the table of how many of his own cards a hero has taken up, for each original quality,
 * present quality and step. The rows are numbered from 1 in the order they are made.
 */
import { STEPS_A_STAR } from '#hero/config/growth';
import type { StarMapRow } from '#hero/displace/rules';
import { qualitiesOf, ROSTER } from '../../hero/roster';
import { TOP_STAR } from '../../hero/stars';

/** Every star after these, and every better quality, takes one card of the hero himself. */
const STARS_WITHOUT_CARD = 4;

/**
 * A Map keeps the last hero of each quality. One may stand for the others as long as heroes of
 * equal quality get the same list from qualitiesOf.
 */
const oneOfEachQuality = new Map(ROSTER.map((hero) => [hero.quality, hero]));

const rows = [...oneOfEachQuality].flatMap(([originColor, hero]) =>
  qualitiesOf(hero).flatMap((color) =>
    Array.from({ length: TOP_STAR[color] + 1 }, (_, star): StarMapRow => {
      // Six whole stars count 2 and one quality gained adds 1, which makes 3; up to four stars
      // count nothing.
      const forStars = Math.max(0, Math.floor(star / STEPS_A_STAR) - STARS_WITHOUT_CARD);
      return { originColor, color, star, itselfCount: color - originColor + forStars };
    }),
  ),
);

export default Object.fromEntries(rows.map((row, at) => [at + 1, row]));
