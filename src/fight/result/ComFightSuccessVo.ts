import type { PropVo } from '#items/prop/PropVo';

/** What a mode adds to the common victory view. */
export class ComFightSuccessVo {
  awardList: readonly PropVo[] = [];
  /** A line of text, as markup. */
  tips = '';
  /** Runs when the player taps the button for the next fight. Without this function the button isn't shown. */
  nextBtnFun: ((param: unknown) => void) | null = null;
  funThisObject: unknown = null;
  funParam: unknown = null;
  nextBtnLabel = '';
}
