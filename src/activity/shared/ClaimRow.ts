import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import type { Label } from '#ui/text/Label';
import { stayWhileClaiming } from '#ui/widget/dropStrayTaps';
import { ClaimState } from './ClaimState';
import { TEXT_NOT_YET } from './texts';

const EFFECT_GLEAM = 4115;
const PROGRESS_COLOURS = { reached: ColorUtil.GREEN_NUM, open: 0xb9a88a };
/** The space between the awards and the button. */
const MARGIN = 24;

/** What a row shows. */
export interface Claim {
  /** The text is markup. */
  readonly title: string;
  readonly awards: readonly PropLike[];
  readonly state: ClaimState;
  readonly progress?: readonly [have: number, need: number];
  /**
   * Runs when the button is tapped and the state is `READY`. Use `attempt` in it, so that a double tap claims only
   * once.
   */
  readonly claim: () => void;
  /** Leads to the place where the goal is reached. With it, a locked row has a button. */
  readonly go?: () => void;
  /** The message that the player gets when he taps the button of a locked row. */
  readonly lockedHint?: string;
}

/**
 * A row with a goal, its awards and the button that claims them. Each feature says in `describe` what its record means.
 */
export abstract class ClaimRow<Row> extends BaseItemRenderer<Row> {
  gImgReady: Image;
  gTxtTitle: Label;
  gTxtProgress: Label;
  gAwards: PropRow;
  gBtnGet: SimpleButton;
  gBtnGo: SimpleButton;
  gImgTaken: Image;
  private gClaim?: Claim;
  private gGleam: LoopingEffect;

  constructor(skinName = 'skins.ClaimRow') {
    super(skinName);
  }

  protected abstract describe(row: Row): Claim;

  protected progressText(have: number, need: number): string {
    return `${have}/${need}`;
  }

  protected override configUI(): void {
    this.gGleam = new LoopingEffect(EFFECT_GLEAM, (effect) => effect.showEffect(64, 27, this.gBtnGet));
    this.onTap(this.gBtnGet, this.onBtnGetTouchHandler);
    this.onTap(this.gBtnGo, () => this.gClaim?.go?.());
    stayWhileClaiming(this.gBtnGet, this.gBtnGo);
  }

  protected override drawRow(row: Row): void {
    this.gClaim = this.describe(row);
    const { title, awards, state, progress, go } = this.gClaim;
    const leads = state === ClaimState.LOCKED && !!go;
    this.gTxtTitle.htmlText = title;
    this.gTxtProgress.text =
      progress && state !== ClaimState.TAKEN ? this.progressText(Math.min(...progress), progress[1]) : '';
    this.gTxtProgress.textColor = state === ClaimState.READY ? PROGRESS_COLOURS.reached : PROGRESS_COLOURS.open;
    this.showAwards(awards);
    this.gImgReady.visible = state === ClaimState.READY;
    this.gImgTaken.visible = state === ClaimState.TAKEN;
    this.gBtnGo.visible = leads;
    this.gBtnGet.visible = state !== ClaimState.TAKEN && !leads;
    this.gBtnGet.enabled = state === ClaimState.READY;
    this.gleam();
  }

  override active(): void {
    super.active();
    this.gleam();
  }

  override deActive(): void {
    super.deActive();
    this.gleam();
  }

  /**
   * Lets the claimed awards fly to the bag. If the player has left the page, or the row shows other awards by now, they
   * are shown to him in a window instead.
   */
  protected tellWon(awards: readonly PropLike[]): void {
    const shown = this.gClaim?.awards ?? [];
    const isShown = awards.every(({ tid, count }, at) => tid === shown[at]?.tid && count === shown[at].count);
    if (this.stage && isShown) MoveMotionUtil.moveToBag(this.gAwards.cells);
    else GetRewardTipsPanel.show(awards);
  }

  protected showAwards(awards: readonly PropLike[]): void {
    this.gAwards.fit(awards, this.gBtnGet.x - this.gAwards.x - MARGIN);
  }

  private gleam(): void {
    this.gGleam.shown = !!this.gAlreadyShowed && this.gClaim?.state === ClaimState.READY;
  }

  private onBtnGetTouchHandler(): void {
    if (this.gClaim?.state === ClaimState.READY) this.gClaim.claim();
    else Message.show(this.gClaim?.lockedHint ?? LanguageUtil.getLanguage(TEXT_NOT_YET));
  }
}
