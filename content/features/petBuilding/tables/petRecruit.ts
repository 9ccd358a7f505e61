/*
 * Builds the recruiting table, numbered from 1, in which a wish doubles an entry's rate.
 */
import { cardOf, EGGS, PetItem, WHOLE } from '../../pet/kinds';

/** Item, count and odds. */
const RARE = [
  [cardOf(8), 1, 2500],
  [cardOf(7), 1, 7500],
  [cardOf(6), 1, 7500],
  [cardOf(1), 1, 22_500],
  [cardOf(5), 1, 45_000],
  [cardOf(2), 1, 45_000],
  [cardOf(4), 1, 90_000],
  [cardOf(3), 1, 90_000],
  [EGGS[1].tid, 1, 20_000],
  [EGGS[0].tid, 1, 50_000],
  [PetItem.CRYSTAL, 2, 80_000],
  [PetItem.PILL, 3, 130_000],
  [PetItem.SHELL, 5, 130_000],
];
/**
 * The rates above total 720,000 and food takes the remainder, so the table adds up to WHOLE.
 * Raising them past WHOLE would make this negative.
 */
const rest = WHOLE - RARE.reduce((sum, [, , rate]) => sum + rate, 0);

export default Object.fromEntries(
  [...RARE, [PetItem.FOOD, 5, rest]].map(([tid, count, rate], at) => [
    at + 1,
    { tid, count, rate, wish_rate: 2 * rate },
  ]),
);
