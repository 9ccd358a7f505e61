import type { PropVo } from '#items/prop/PropVo';

/** What those who ask for tips may say about them. */
export interface TipsOptions {
  /** The cell holds what the player has against what something costs. */
  readonly showCost?: boolean;
  /** Whether the tips of treasures, and those of god equipment, have their buttons. */
  readonly showEquipBtn?: boolean;
  readonly isShowGodEquipBtn?: boolean;
  readonly isHeroCardTips?: boolean;
}

type ShowTips = (item: PropVo, options: TipsOptions) => void;

const kinds = new Map<number, ShowTips>();

/** Brings the tips of a type of items. */
export function registerTips(type: number, show: ShowTips): void {
  kinds.set(type, show);
}

/** Null for the types that have no tips of their own. */
export function tipsOf(type: number): ShowTips | null {
  return kinds.get(type) ?? null;
}
