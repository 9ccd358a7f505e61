/*
 * Builds the rows of the forms from level 0, which costs 10, or nothing for the earned form.
 */
import { MoneyId } from '#core/money/MoneyId';
import { EARNED_FORM, FORMS, ladder, range, TOP, threeAttributes } from '../catalogue';

/**
 * Levels 0 to 2 keep two attributes and later ones up to three.
 */
export default ladder(FORMS, range(0, TOP.form), (level, id) => ({
  attr: threeAttributes(8 * level).slice(0, level < 3 ? 2 : 3),
  item_cost: !level && id === EARNED_FORM ? [] : [{ tid: MoneyId.GOD_WEAPON_SBZL, num: level ? 2 * level : 10 }],
}));
