/*
 * Holds the tables of gifts that are sold for a limited time, one table for hero qualities and two
 * for levels. A small builder turns each compact row into a full gift, with its hours as seconds
 * and its items as a list of amounts. The tables are fixed data: when an offer began and how often
 * it was bought is kept elsewhere.
 */
import { ColorType } from '#core/color/ColorType';
import type { Amount } from '../bag/Bag';
import { HOUR } from '../time';

export interface TimedGift {
  /** The quality or level at which the gift is offered. */
  readonly num: number;
  readonly name: string;
  readonly price: number;
  /**
   * How often the gift may be bought within one offer.
   */
  readonly limit: number;
  /**
   * Counted from the moment the gift is offered, not from a fixed date.
   */
  readonly seconds: number;
  readonly awards: readonly Amount[];
}

/**
 * Object keys are strings, so the item ids are turned back into numbers. A row with 12 hours gets
 * 12 * 3600 = 43200 seconds.
 */
function gift(
  num: number,
  name: string,
  [price, limit, hours]: [price: number, limit: number, hours: number],
  items: Record<number, number>,
): TimedGift {
  const awards = Object.entries(items).map(([tid, count]) => ({ tid: Number(tid), count }));
  return { num, name, price, limit, seconds: hours * HOUR, awards };
}

const { PURPLE, ORANGE, RED, GOLDEN } = ColorType;

/**
 * Within a table each num must be unique, because it also identifies the gift when it is sold.
 */
export const HERO_GIFTS = [
  gift(PURPLE, '良将礼包', [6, 2, 2], { 100002: 60, 110001: 20, 110032: 5, 120103: 1 }),
  gift(ORANGE, '名将礼包', [30, 2, 2], { 100002: 300, 110001: 60, 110033: 5, 110044: 2 }),
  gift(RED, '神将礼包', [98, 1, 2], { 100002: 980, 110001: 150, 110034: 5, 110118: 2 }),
  gift(GOLDEN, '天将礼包', [198, 1, 2], { 100002: 1980, 110001: 300, 110034: 12, 110118: 5 }),
];

/**
 * Must stay in ascending order of num: the gift offered after a rise in level is the last one that
 * matches.
 */
export const LEVEL_GIFTS = [
  gift(11, '11级礼包', [6, 1, 12], { 100002: 60, 100213: 2, 110032: 5, 111102: 6, 113008: 5, 110052: 2 }),
  gift(20, '20级礼包', [12, 1, 12], { 100002: 120, 100213: 3, 110033: 3, 111103: 4, 113009: 2, 110053: 2 }),
  gift(30, '30级礼包', [30, 1, 12], { 100002: 300, 100213: 5, 110033: 8, 111103: 8, 113009: 5, 110053: 5 }),
  gift(40, '40级礼包', [68, 1, 12], { 100002: 680, 100213: 8, 110034: 5, 111104: 5, 113009: 10, 110054: 3 }),
  gift(55, '55级礼包', [98, 1, 12], { 100002: 980, 100213: 12, 110034: 10, 111104: 8, 113009: 20, 110055: 2 }),
];

/**
 * Ascending for the same reason as the level gifts.
 */
export const CITY_GIFTS = [
  gift(12, '筑城礼包', [12, 2, 24], { 110210: 2, 111102: 10, 113002: 10, 113005: 10, 113008: 5, 113012: 10 }),
  gift(25, '固城礼包', [30, 2, 24], { 110210: 4, 111103: 10, 113003: 8, 113006: 8, 113009: 5, 113013: 8 }),
  gift(45, '雄城礼包', [68, 2, 24], { 110210: 8, 111104: 10, 113003: 20, 113006: 20, 113009: 15, 113013: 20 }),
  gift(60, '帝都礼包', [128, 2, 24], { 110210: 12, 111104: 20, 113003: 50, 113006: 50, 113009: 40, 113013: 50 }),
];
