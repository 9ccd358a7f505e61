import type { PropVo } from '#items/prop/PropVo';

export const PARAM_MOST_DECOMPOSED = 367;

/** The tables count colours from green. */
export const colorIndexOf = (color: number): number => color - 2;

export class HeroCardComposeCfgVo {
  id = 0;
  camp = 0;
  /** Of the cards that go in. */
  color = 0;
  needNum = 0;
  score = 0;
  /** What may come out. */
  awardList: readonly { readonly tid: number }[] = [];
}

/** A camp's boxes, by rising score. */
export class HeroCardComposeAwardCfgVo {
  awardList: readonly { readonly score: number; readonly tid: number }[] = [];
}

export interface HeroComposeGridVo {
  /** The card's in the bag. */
  readonly id: number;
  readonly propVo: PropVo;
  isSelect: boolean;
  /** It doesn't go with the cards that are chosen. */
  isMasked: boolean;
}

/** Its key is a card's template, or the id of a hero, who must be of this colour. */
export class HeroSoulDecomposeCfgVo {
  key = 0;
  color = 0;
}
