/*
 * Lists the city targets, four to a page, with their awards.
 */
import { MoneyId } from '#core/money/MoneyId';

const PER_PAGE = 4;
const CITIES = [1, 3, 5, 7, 9, 11, 14, 16];
/**
 * Matched to `CITIES` by position. The fifth target, 9 cities on page 2, gives two of 110033, 60
 * gold and 18000 copper.
 */
const PRIZES = [110032, 111102, 110052, 110401, 110033, 111103, 110053, 110402];

export default Object.fromEntries(
  CITIES.map((task_count, i) => [
    i + 1,
    {
      task_count,
      task_page: 1 + Math.floor(i / PER_PAGE),
      show: 1,
      awards: [
        { tid: PRIZES[i], num: 2 },
        { tid: MoneyId.GOLD_COIN, num: 20 + 10 * i },
        { tid: MoneyId.COPPER_COIN, num: 2000 * task_count },
      ],
    },
  ]),
);
