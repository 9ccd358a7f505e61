import type { PropVo } from '#items/prop/PropVo';

/** The options with which tips are opened. */
export interface TipsOptions {
  /** Whether the cell shows how many the player has and how many he needs. */
  readonly showCost?: boolean;
  /** Whether the tips of treasures have their buttons. `isShowGodEquipBtn` is the same for god equipment. */
  readonly showEquipBtn?: boolean;
  readonly isShowGodEquipBtn?: boolean;
  readonly isHeroCardTips?: boolean;
}

type ShowTips = (item: PropVo, options: TipsOptions) => void;

const kinds = new Map<number, ShowTips>();

/** Registers the tips for an item type. */
export function registerTips(type: number, show: ShowTips): void {
  kinds.set(type, show);
}

/** The tips for an item type. Null if there are none. */
export function tipsOf(type: number): ShowTips | null {
  return kinds.get(type) ?? null;
}
