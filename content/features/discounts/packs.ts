// What the discount offers sell. Their tables and the game server both read it, so prices and discounts agree.

/** Price and worth in whole units of money, and the counts of the items by their ids. */
const pack = (name: string, price: number, worth: number, limit: number, items: Record<number, number>) => ({
  name,
  price,
  worth,
  limit,
  awards: Object.entries(items).map(([tid, count]) => ({ tid: Number(tid), count })),
});

/**
 * The id is the place in the list, counted from 1, so putting a pack in the middle renumbers those
 * after it. Every list starts at 1 again, so an id is unique only within its own list.
 */
const numbered = (...packs: ReturnType<typeof pack>[]) => packs.map((each, i) => ({ id: i + 1, ...each }));
export type DiscountPack = ReturnType<typeof numbered>[number];

/**
 * Object.entries gives whole number keys in rising order, whatever order they are written in. The
 * first pack's awards therefore come out as 100002, 100218 and 110001.
 */
export const NEW_PLAYER_PACKS = numbered(
  pack('新秀礼包', 6, 18, 2, { 100002: 60, 110001: 5, 100218: 5 }),
  pack('练兵礼包', 12, 45, 2, { 111025: 10, 113008: 10, 110011: 2 }),
  pack('筑城礼包', 30, 118, 2, { 111103: 10, 110210: 2, 113005: 10, 113012: 10 }),
  pack('求贤礼包', 68, 238, 1, { 110401: 8, 110402: 4, 110044: 5 }),
  pack('名将礼包', 128, 428, 1, { 110057: 1, 110001: 80, 110034: 10, 110054: 3 }),
);

/**
 * In advertised, the discount is the price in tenths of the worth, to one decimal: 30 of 98 is
 * 30.6 percent, rounded to 31 and written as 3.1. The old price is the worth times ten, here 980.
 */
export const WEEKLY_PACKS = numbered(
  pack('兵法周礼', 30, 98, 3, { 110033: 15, 110034: 3, 100218: 10 }),
  pack('行军周礼', 30, 108, 3, { 100213: 10, 110012: 3, 111006: 5 }),
  pack('神兵周礼', 68, 238, 2, { 110017: 80, 110018: 20, 110019: 4 }),
  pack('魂石周礼', 98, 358, 2, { 110062: 15, 110061: 60, 110118: 5 }),
  pack('至尊周礼', 198, 698, 1, { 110054: 10, 110001: 120, 110402: 12, 110136: 3 }),
);

/**
 * A whole number of tenths is written without a decimal: 1 of 5 gives "2", while 12 of 45 gives
 * "2.7".
 */
export const DAY_PACKS = numbered(
  pack('今日粮草', 1, 5, 3, { 113002: 5, 113005: 5, 113012: 5 }),
  pack('今日军令', 6, 20, 3, { 100213: 4, 110011: 2, 100218: 5 }),
  pack('今日宝箱', 12, 45, 2, { 110053: 3, 110054: 1 }),
  pack('今日点将', 30, 98, 1, { 110001: 20, 110401: 3, 110044: 3 }),
);

export const MONTHLY_PACKS = numbered(
  pack('月度军需礼包', 30, 98, 3, { 113003: 5, 113006: 5, 113013: 5, 113009: 5 }),
  pack('月度兵法礼包', 68, 228, 3, { 110033: 40, 110034: 8 }),
  pack('月度宝石礼包', 98, 318, 2, { 120104: 1, 120204: 1, 120304: 1 }),
  pack('月度名将礼包', 198, 648, 2, { 110057: 1, 110001: 150, 110118: 8 }),
  pack('月度神兵礼包', 328, 998, 1, { 110019: 30, 110020: 15, 110136: 6 }),
);

/**
 * The third number is the limit and not part of the price, so two packs may cost the same 30 and
 * differ only in worth or awards.
 */
export const NEW_SERVER_PACKS = numbered(
  pack('开服壮行礼包', 6, 20, 1, { 100002: 60, 100218: 10, 110011: 2 }),
  pack('开服营造礼包', 30, 108, 2, { 111104: 5, 110210: 3, 113006: 5 }),
  pack('开服募兵礼包', 30, 108, 2, { 111026: 5, 113009: 5, 113003: 5 }),
  pack('开服求贤礼包', 98, 358, 2, { 110402: 8, 110401: 12, 110001: 60 }),
  pack('开服霸业礼包', 328, 1088, 1, { 110057: 2, 110054: 10, 110034: 20 }),
);

/** The rows of the table that advertises these packs. */
export const advertised = (packs: readonly DiscountPack[]) =>
  Object.fromEntries(
    packs.map(({ id, price, worth }) => [
      id,
      { giftImage: id, oldPrice: worth * 10, discountStr: `${Math.round((price / worth) * 100) / 10}` },
    ]),
  );
