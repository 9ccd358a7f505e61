import type { PropVo } from '#items/prop/PropVo';

/** What a mode has to say about a victory. */
export class ComFightSuccessVo {
  awardList: readonly PropVo[] = [];
  /** Markup. */
  tips = '';
  /** Without it there is no button to go on with. */
  nextBtnFun: ((param: unknown) => void) | null = null;
  funThisObject: unknown = null;
  funParam: unknown = null;
  nextBtnLabel = '';
}
