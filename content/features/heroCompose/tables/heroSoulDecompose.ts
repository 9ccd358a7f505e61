/*
 * Maps each hero's id to his own quality, and each of his cards to the quality that card stands
 * for.
 */
import { cardOfQuality, qualitiesOf, ROSTER } from '../../hero/roster';

export default Object.fromEntries(
  ROSTER.flatMap((hero) => [
    [hero.id, { color: hero.quality }],
    ...qualitiesOf(hero).map((color) => [cardOfQuality(hero, color), { color }]),
  ]),
);
