import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CLAIM, TEXT_CLAIMED, TEXT_CLAIMED_ALREADY } from '#core/text/words';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ClaimState } from './ClaimState';
import { TEXT_NOT_YET } from './texts';

const TEXT_HOLDS = 7600001;
const TITLE = 376;
const WIDTH = 588;
const HEIGHT = 420;

interface RewardBox {
  readonly awards: readonly PropLike[];
  /** Without a state the window only shows the awards, and has no button. */
  readonly state?: ClaimState;
  readonly claim?: () => void;
  /** The message that the player gets when he taps the button of a locked box. */
  readonly lockedHint?: string;
  /** The message that he gets once the box has been claimed. */
  readonly takenHint?: string;
  /** Markup above the awards, which says how the box is opened. */
  readonly hint?: string;
  /** The number of the picture with the title, or the title as a text. */
  readonly title?: number | string;
}

/** The window with a box's awards, and the button that claims them. */
export class RewardBoxView extends PopPanel {
  gTxtHint: Label;
  gAwards: PropRow;
  gBtnGet: SimpleButton;
  private gBox: RewardBox;

  constructor() {
    super('skins.RewardBoxView', Frame.DIALOG);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGet, this.onBtnGetTouchTapHandler);
  }

  override open(box: RewardBox): void {
    const { awards, state, hint = LanguageUtil.getLanguage(TEXT_HOLDS), title = TITLE } = box;
    const { gAwards, gBtnGet } = this;
    this.gBox = box;
    if (typeof title === 'string') this.setTitle(title);
    else this.setSubImgTitle(title);
    this.gTxtHint.htmlText = hint;
    gAwards.show(awards);
    gBtnGet.visible = state !== undefined;
    gBtnGet.enabled = state === ClaimState.READY;
    gBtnGet.textId = state === ClaimState.TAKEN ? TEXT_CLAIMED : TEXT_CLAIM;
    const moreLines = Math.max(0, Math.ceil(awards.length / gAwards.perLine) - 1);
    this.setSize(WIDTH, HEIGHT + moreLines * gAwards.pitchY - (gBtnGet.visible ? 0 : 80));
    super.open();
  }

  private onBtnGetTouchTapHandler(): void {
    const { getLanguage } = LanguageUtil;
    const { state, claim, lockedHint, takenHint } = this.gBox;
    if (state === ClaimState.READY) {
      claim?.();
      this.close();
    } else if (state === ClaimState.TAKEN) Message.show(takenHint ?? getLanguage(TEXT_CLAIMED_ALREADY));
    else Message.show(lockedHint ?? getLanguage(TEXT_NOT_YET));
  }
}
