import { cardOfQuality, qualitiesOf, ROSTER } from '../../heroes/roster';

export default Object.fromEntries(
  ROSTER.flatMap((hero) => [
    [hero.id, { color: hero.quality }],
    ...qualitiesOf(hero).map((color) => [cardOfQuality(hero, color), { color }]),
  ]),
);
