import { ColorType } from '#core/color/ColorType';
import { STEPS_A_STAR } from '../config/growth';

/** In the picks of a material list (`PickType`), the same kinds have swapped numbers. */
export const SourceType = { HERO: 1, CARD: 2 } as const;

/** A hero with his id, or a card with its id in the bag. */
export interface HeadEntry {
  readonly type: number;
  readonly id: number;
}

export const DisplaceOp = { CANCEL: 0, SAVE: 1 } as const;

export const DisplaceParam = {
  TRANSFER_QUALITY: 938,
  TRANSFER_STAR: 939,
  TRANSFER_ITEM: 940,
  HIGHEST_STAR: 941,
} as const;

/** The system parameters with the price in exchange jade, by quality. Other qualities can't be displaced. */
export const PRICE_PARAMS: Readonly<Record<number, number | undefined>> = {
  [ColorType.PURPLE]: 359,
  [ColorType.ORANGE]: 358,
  [ColorType.RED]: 942,
};

/**
 * How many copies of himself a hero has absorbed when he reaches this quality and star. `originColor` is the quality
 * with which he comes.
 */
export interface StarMapRow {
  readonly originColor: number;
  readonly color: number;
  readonly star: number;
  readonly itselfCount: number;
}

/** The number of copies that such a hero equals, with himself; 0 if the table has no row. */
export function copiesIn(rows: readonly StarMapRow[], originColor: number, color: number, star = 0): number {
  const row = rows.find((its) => its.originColor === originColor && its.color === color && its.star === star);
  return row ? row.itselfCount + 1 : 0;
}

/** The price of a transfer in items: one for each star. */
export const transferCostOf = (star: number): number => Math.max(1, Math.floor(star / STEPS_A_STAR));
