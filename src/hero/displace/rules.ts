import { ColorType } from '#core/color/ColorType';
import { STEPS_A_STAR } from '../config/growth';

/** Numbered the other way round than the picks of a material list. */
export const SourceType = { HERO: 1, CARD: 2 } as const;

/** A hero by his id, or a card by its id in the bag. */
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

/** The parameter with the price in exchange jade, for each quality that can be displaced. */
export const PRICE_PARAMS: Readonly<Record<number, number | undefined>> = {
  [ColorType.PURPLE]: 359,
  [ColorType.ORANGE]: 358,
  [ColorType.RED]: 942,
};

/** How many copies of himself a hero has absorbed on his way from `originColor` to this quality and star. */
export interface StarMapRow {
  readonly originColor: number;
  readonly color: number;
  readonly star: number;
  readonly itselfCount: number;
}

/** The copies that such a hero stands for, himself among them; 0 without a row. */
export function copiesIn(rows: readonly StarMapRow[], originColor: number, color: number, star = 0): number {
  const row = rows.find((its) => its.originColor === originColor && its.color === color && its.star === star);
  return row ? row.itselfCount + 1 : 0;
}

/** An item for each star that is handed on. */
export const transferCostOf = (star: number): number => Math.max(1, Math.floor(star / STEPS_A_STAR));
