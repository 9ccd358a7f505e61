/*
 * Holds the awards that the season's events hand out: the first gift, login days, packs, stages
 * and rank prizes. Login days and stages are worked out from short lists, so changing a base
 * number changes the awards made from it.
 */
import { MoneyId } from '#core/money/MoneyId';
import { prizesOf } from '../events/race';
import { packOf } from '../recharge/packs';

/** The first gift, for which the cheapest pack is enough. */
export const FIRST_GIFT = {
  id: 1,
  need: 60,
  awards: [
    { tid: 110057, count: 1 },
    { tid: 110401, count: 10 },
    { tid: 110055, count: 2 },
    { tid: MoneyId.COPPER_COIN, count: 200_000 },
  ],
};

/**
 * The position is the day, and the length of the list sets how many login days there are.
 */
const CHEST_OF_DAY = [110052, 110053, 110053, 110054, 110054, 110056, 110055];

/**
 * Day 5 has index 4 and gives its chest, 1 + 2 = 3 of item 110401 and 30 * 5 = 150 gold.
 */
export const LOGIN_DAYS = CHEST_OF_DAY.map((chest, index) => ({
  id: index + 1,
  need: index + 1,
  awards: [
    { tid: chest, count: 1 },
    { tid: 110401, count: 1 + Math.floor(index / 2) },
    { tid: MoneyId.GOLD_COIN, count: 30 * (index + 1) },
  ],
}));

export const PACKS = [
  packOf(1, '试锋小礼', 6, 1, { 110401: 3, 111101: 5, 113009: 1 }),
  packOf(2, '整军粮草', 30, 3, { 111024: 8, 111103: 5, 113003: 4, 113006: 4 }),
  packOf(3, '点将厚礼', 68, 3, { 110401: 12, 110402: 4, 110054: 2 }),
  packOf(4, '淬刃精材', 128, 2, { 120004: 25, 120063: 12, 120103: 5, 110062: 12 }),
  packOf(5, '争霸重礼', 328, 2, { 110057: 3, 110401: 30, 110055: 4, 110402: 10 }),
  packOf(6, '问鼎至尊礼', 648, 1, { 110057: 8, 110401: 60, 110055: 10, 110402: 25 }),
];

/** The client expects the highest stage first. */
export const STAGES = [
  [5, 12_000, 15, 110057],
  [4, 6480, 10, 110055],
  [3, 2000, 5, 110054],
  [2, 680, 3, 110053],
  [1, 60, 1, 110052],
].map(([id, need, summons, chest]) => ({
  id,
  need,
  awards: [
    { tid: chest, count: 1 },
    { tid: 110401, count: summons },
    { tid: 111025, count: 2 * summons },
    { tid: MoneyId.COPPER_COIN, count: 20 * need },
  ],
}));

/**
 * The first two numbers are the first and last place of a range. The ranges join without a gap
 * from 1 to 50, so they must be changed together.
 */
export const RANK_PRIZES = prizesOf(
  [
    [1, 1, 3000, 110057, 30],
    [2, 2, 2000, 110057, 20],
    [3, 3, 1500, 110057, 15],
    [4, 10, 800, 110055, 10],
    [11, 20, 400, 110054, 6],
    [21, 50, 150, 110053, 3],
  ],
  (summons) => [{ tid: 110402, count: summons }],
);
