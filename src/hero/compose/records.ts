import type { PropVo } from '#items/prop/PropVo';

export const PARAM_MOST_DECOMPOSED = 367;

/** The tables count colours from green. */
export const colorIndexOf = (color: number): number => color - 2;

export class HeroCardComposeCfgVo {
  id = 0;
  camp = 0;
  /** The colour of the cards that are used up. */
  color = 0;
  needNum = 0;
  score = 0;
  /** The possible results. */
  awardList: readonly { readonly tid: number }[] = [];
}

/** The boxes of a camp, by rising score. */
export class HeroCardComposeAwardCfgVo {
  awardList: readonly { readonly score: number; readonly tid: number }[] = [];
}

export interface HeroComposeGridVo {
  /** The id of the card in the bag. */
  readonly id: number;
  readonly propVo: PropVo;
  isSelect: boolean;
  /** Whether the card doesn't fit the chosen cards. */
  isMasked: boolean;
}

/**
 * Something that can be decomposed. The key is the template of a card, or the id of a hero, who must have this colour.
 */
export class HeroSoulDecomposeCfgVo {
  key = 0;
  color = 0;
}
