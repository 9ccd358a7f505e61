import { ColorType } from '#core/color/ColorType';
import { ROSTER } from '../../hero/roster';
import { STAR_ITEM } from '../../hero/stars';
import { WHOLE, WISH_GAIN } from '../odds';

const { PURPLE, ORANGE, RED, GOLDEN } = ColorType;
/** The odds of each single hero, by his quality. */
const OF_HERO: Readonly<Record<number, number>> = { [PURPLE]: 9000, [ORANGE]: 6000, [RED]: 2500, [GOLDEN]: 1000 };
/** An item, its count, and its share of the odds that the heroes leave over. */
const ITEMS = [
  [110043, 1, 0.1],
  [110034, 1, 0.12],
  [110033, 2, 0.2],
  [110042, 2, 0.22],
  [STAR_ITEM, 10, 0.36],
];

const heroes = ROSTER.filter(({ quality }) => OF_HERO[quality]).map(({ id, quality }) => {
  const rate = OF_HERO[quality];
  return { id, pool: 1, hero: id, tid: 0, count: 0, rate, wish_rate: rate + WISH_GAIN };
});
// One hero is always the favourite. With what he gains, the odds add up to `WHOLE`.
const left = WHOLE - WISH_GAIN - heroes.reduce((sum, { rate }) => sum + rate, 0);
const items = ITEMS.map(([tid, count, share]) => {
  const rate = Math.round(left * share);
  return { id: tid, pool: 1, hero: 0, tid, count, rate, wish_rate: rate };
});

export default Object.fromEntries([...heroes, ...items].map(({ id, ...row }) => [id, row]));
