/*
 * Lists the goods of five shop pages with their prices and limits, and turns them into one table
 * of rows. A good is written as item, price and optional extra fields; `shopRows` adds the common
 * fields and the number. Extra fields win over the common ones. The lists are plain data, and the
 * rows are built only when the exported function is called, since the names come from the prop
 * table.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { type Good, shopRows } from '../goods';

const { GOLD_COIN_CONFIG: GOLD, SOUL_JADE, COUNTRY_HONOR } = MoneyType;

/**
 * Makes one good for each item at the same price and with the same limits: three items at 20 with
 * a `day_count` of 10 become three such goods.
 */
const each = (tids: readonly number[], price: number, more?: Good[2]) => tids.map((tid): Good => [tid, price, more]);
/**
 * Meant to be spread into a good's extra fields, beside its limits. The level is both the value
 * that is compared and part of the text, so the two cannot differ.
 */
const fromLevel = (level: number) => ({ cond_type: 1, cond_value: level, condition_desc: `主城${level}级可购买` });

/**
 * A good's place decides its row number, page * 1000 + 1 for the first. Something put in the
 * middle moves the numbers of all that follow, so new goods belong at the end if the numbers must
 * last.
 */
const ITEMS: Good[] = [
  [110033, 50, { day_count: 5, hot_sale: 1 }],
  [110001, 30, { day_count: 20, hot_sale: 1 }],
  [110011, 20, { day_count: 10 }],
  [110041, 40, { week_count: 30 }],
  [110042, 120, { week_count: 10 }],
  [110043, 400, { week_count: 3, ...fromLevel(30) }],
  [110026, 300, { week_count: 5 }],
  [110044, 100],
  [110118, 200],
  [110201, 300],
  [110204, 120],
  [110210, 200],
  [120001, 10, { item_num: 5, day_count: 20 }],
  [120002, 60],
  ...each([120101, 120201, 120301], 20, { day_count: 10 }),
  ...each([113001, 113004, 113011, 113007], 5, { day_count: 50 }),
  ...each([113002, 113005, 113012, 113008], 45, { day_count: 20 }),
  [117606, 200],
  // Things that are needed now and then, and that no other place is sure to give.
  ...each([115101, 115201, 115301, 115401], 10),
  ...each([113003, 113006, 113013, 113009], 430, { day_count: 10 }),
  [120003, 40, { day_count: 20 }],
  ...each([120061, 120062, 118101, 118111], 20),
  [120063, 50],
  [110115, 30],
  [110116, 280],
  ...each([110301, 110302], 80, { day_count: 5 }),
  [110451, 60, { day_count: 10 }],
  ...each([110452, 110453, 110454, 110455, 110456], 280, { day_count: 10 }),
];

/**
 * The first chest sets `is_batch` to 0, replacing the usual 1, as it has an `all_count` of 1.
 */
const CHESTS: Good[] = [
  [110057, 2880, { all_count: 1, is_batch: 0, hot_sale: 1 }],
  [110051, 10, { day_count: 20 }],
  [110052, 40, { day_count: 10 }],
  [110053, 120, { day_count: 5 }],
  [110054, 380, { week_count: 5 }],
  [110055, 880, { month_count: 3, ...fromLevel(20) }],
  [110056, 50, { day_count: 10 }],
];

const NATION: Good[] = [
  [110107, 200, { day_count: 3, hot_sale: 1 }],
  [110012, 300, { day_count: 2 }],
  [111005, 100, { day_count: 5 }],
  [111103, 150, { day_count: 5 }],
  [110202, 800, { week_count: 2 }],
  [110053, 500, { week_count: 5 }],
];

/**
 * These limits are counted per refresh, not per day or week as on the other pages.
 */
const SOULS: Good[] = [
  [142010, 1200, { refresh_count: 1, is_batch: 0, hot_sale: 1 }],
  [143010, 1200, { refresh_count: 1, is_batch: 0 }],
  [140000, 400, { refresh_count: 2 }],
  [110026, 150, { refresh_count: 3 }],
  [110061, 20, { refresh_count: 10 }],
  [110001, 15, { refresh_count: 20 }],
];

/** The goods for quick purchases. Windows offer them when the player lacks such an item. */
const QUICK: Good[] = [
  ...each([111105, 111051, 111027], 1),
  ...each([111101, 111007, 111023], 5),
  ...each([111102, 111008, 111024], 14),
  ...each([111103, 111009, 111025], 50),
  ...each([111104, 111010, 111026], 140),
  [119104, 200],
  [119111, 150],
  [119112, 500],
  [111005, 30],
  [111006, 60],
  [110011, 20],
  [110012, 95],
  [110201, 300],
  [110202, 200],
  [110203, 100],
  [110204, 120],
  [110205, 300],
  [110206, 800],
  [110210, 200],
  ...each([110241, 110243], 80),
  ...each([110242, 110244], 200),
  [110311, 20],
  [110312, 60],
  [110313, 100],
  [111061, 1],
  [111062, 5],
  [111063, 50],
  [111064, 280],
  [116001, 30],
  [116002, 60],
  [110231, 50],
];

/**
 * On equal numbers a later page would replace an earlier one. Each page has its own thousand, so a
 * list must stay below that length.
 */
export default () => ({
  ...shopRows(PropShopType.PROP, GOLD, ITEMS),
  // Begins at 2, since the honour shop has the good with the id 2001.
  ...shopRows(PropShopType.TREASURE_CHESTS, GOLD, CHESTS, 2),
  ...shopRows(PropShopType.COUNTRY, COUNTRY_HONOR, NATION),
  ...shopRows(PropShopType.HERO_DECOMPOSE, SOUL_JADE, SOULS),
  ...shopRows(PropShopType.FAST_BUY, GOLD, QUICK),
});
