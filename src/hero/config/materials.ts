import { listOf } from '#core/config/listOf';

/** The template of a hero's item ends with the hero's id. */
export const heroIdOfItem = (tid: number): number => tid % 10000;

export const MaterialType = {
  /** [card, count]: cards of this template, or the hero himself. */
  CARD: 1,
  /** [quality, camp, count, tip item]: any cards or heroes of this quality; camp 0 means any. */
  QUALITY: 2,
  CAMP: 3,
  /** [star, quality, count, tip item]: heroes only. */
  STAR: 5,
} as const;

/** What the player must put into one slot of an upgrade. */
export interface Material {
  readonly type: number;
  readonly effect: readonly number[];
}

export const PickType = { ITEM: 1, HERO: 2 } as const;

/** An item or a hero that the player has put into a slot. */
export interface MaterialPick {
  readonly type: number;
  readonly id: number;
}

export const countOfMaterial = ({ type, effect }: Material): number => effect[type === MaterialType.CARD ? 1 : 2];

/** The item to show when the player lacks this material; 0 for none. */
export const tipItemOfMaterial = ({ type, effect }: Material): number =>
  effect[type === MaterialType.CARD ? 0 : 3] ?? 0;

/** The cards that a slot asks for by template. The other slots don't take them. */
export const namedCards = (materials: readonly Material[]): number[] =>
  listOf(materials)
    .filter(({ type }) => type === MaterialType.CARD)
    .map(({ effect }) => effect[0]);
