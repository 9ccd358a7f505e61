import { listOf } from '#core/config/listOf';

/** The items of a hero end with his id. */
export const heroIdOfItem = (tid: number): number => tid % 10000;

export const MaterialType = {
  /** [card, count]: cards of one template, or their hero himself. */
  CARD: 1,
  /** [quality, camp, count, tip item]: any cards or heroes of a quality; camp 0 is any camp. */
  QUALITY: 2,
  CAMP: 3,
  /** [star, quality, count, tip item]: heroes alone. */
  STAR: 5,
} as const;

/** What one slot of an upgrade consumes. */
export interface Material {
  readonly type: number;
  readonly effect: readonly number[];
}

export const PickType = { ITEM: 1, HERO: 2 } as const;

/** An item of the bag or a hero that the player has put into a slot. */
export interface MaterialPick {
  readonly type: number;
  readonly id: number;
}

export const countOfMaterial = ({ type, effect }: Material): number => effect[type === MaterialType.CARD ? 1 : 2];

/** The item that stands for it where the player is told what he lacks; 0: none. */
export const tipItemOfMaterial = ({ type, effect }: Material): number =>
  effect[type === MaterialType.CARD ? 0 : 3] ?? 0;

/** The cards that are asked for by name, and so can't fill the other slots. */
export const namedCards = (materials: readonly Material[]): number[] =>
  listOf(materials)
    .filter(({ type }) => type === MaterialType.CARD)
    .map(({ effect }) => effect[0]);
