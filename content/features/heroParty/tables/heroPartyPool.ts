// The stand-in draws by the very odds that the player is shown.
import { ColorType } from '#core/color/ColorType';
import { PoolType } from '#hero/party/summons';
import { ROSTER } from '../../hero/roster';
import { STAR_ITEM } from '../../hero/stars';

const { GREEN, BLUE, PURPLE, ORANGE, RED, GOLDEN } = ColorType;

type Item = readonly [tId: number, count: number];

/** `shares` has the chance of each quality in percent. The rest up to a hundred goes to the items. */
function pool(type: number, shares: Readonly<Record<number, number>>, items: readonly Item[], camp = 0) {
  const heroes = ROSTER.filter((hero) => shares[hero.quality] && (!camp || hero.camp === camp));
  const ofHeroes = heroes
    .sort((a, b) => b.quality - a.quality)
    .map(({ id, quality, camp: country }) => {
      const equals = heroes.filter((other) => other.quality === quality).length;
      return { heroId: id, country, percent: Number((shares[quality] / equals).toFixed(2)) };
    });
  const left = 100 - ofHeroes.reduce((sum, { percent }) => sum + percent, 0);
  const ofItems = items.map(([tId, count]) => ({ tId, count, country: camp, percent: left / items.length }));
  return [...ofHeroes, ...ofItems].map((row) => ({ ...row, type, percentStr: `${row.percent.toFixed(2)}%` }));
}

// biome-ignore format: a table
const ROWS = [
  ...pool(PoolType.COPPER, { [GREEN]: 30, [BLUE]: 12, [PURPLE]: 3 }, [[STAR_ITEM, 2], [110031, 5], [110032, 1]]),
  ...pool(PoolType.GOLD, { [BLUE]: 24, [PURPLE]: 30, [ORANGE]: 9, [RED]: 3.2, [GOLDEN]: 0.6 }, [[STAR_ITEM, 10], [110033, 1]]),
  ...[1, 2, 3, 4].flatMap((camp) =>
    pool(PoolType.CAMP, { [BLUE]: 18, [PURPLE]: 38, [ORANGE]: 15, [RED]: 6, [GOLDEN]: 1 }, [[STAR_ITEM, 20], [110033, 2]], camp),
  ),
];

export default Object.fromEntries(ROWS.map((row, at) => [at + 1, row]));
