/*
 * Builds the composing recipes, one for each camp and each of three card colours, keyed by camp
 * and colour. A recipe's awards are the cards of that camp's heroes one quality higher.
 */
import { ColorType } from '#core/color/ColorType';
import { cardOf, ROSTER } from '../../hero/roster';

const RECIPES = [
  { color: ColorType.GREEN, needNum: 3, score: 20 },
  { color: ColorType.BLUE, needNum: 4, score: 40 },
  { color: ColorType.PURPLE, needNum: 6, score: 80 },
];

export default Object.fromEntries(
  [1, 2, 3, 4].flatMap((camp) =>
    RECIPES.map((recipe) => {
      // This counts on neighbouring qualities having consecutive numbers. Where no hero matches,
      // the list is empty.
      const better = ROSTER.filter((hero) => hero.camp === camp && hero.quality === recipe.color + 1);
      return [camp * 10 + recipe.color, { ...recipe, camp, awardList: better.map(({ id }) => ({ tid: cardOf(id) })) }];
    }),
  ),
);
