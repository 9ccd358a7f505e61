import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import type { Point } from '#engine/display/DisplayObject';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { Frame } from './Frame';
import { PopPanel } from './PopPanel';

const FADE_TIME = 300;

/** The base of tips. They fade in, and fade out at the first touch that isn't on one of their buttons or cells. */
export class BaseTips extends PopPanel {
  protected gBgImg: Image;

  constructor(width = 607, height = 956) {
    super('', Frame.BARE);
    this.gWidth = width;
    this.gHeight = height;
    this.gBgImg = this.addChildAt(new Image('skin_bg2_json.skin_bg2_11_png'), 0);
    this.gBgImg.scale9Grid = { x: 10, y: 10, width: 4, height: 4 };
    this.gBgImg.alpha = 0.9;
    this.gBgImg.width = width;
    this.gBgImg.height = height;
    this.setChildIndex(this.gBgMask, 0);
  }

  override setSize(width: number, height: number): void {
    super.setSize(width, height);
    this.gBgImg.width = width;
    this.gBgImg.height = height;
  }

  /** Opens the tip. If it is just fading out, it stays. */
  override open(data?: unknown): void {
    const wasOpen = this.isPop;
    super.open(data);
    if (wasOpen) this.stay();
  }

  override active(): void {
    super.active();
    this.alpha = 0;
    this.stay();
  }

  override deActive(): void {
    super.deActive();
    this.isClickStageClose = false;
  }

  /**
   * Whether a touch beside the tip closes it. Set this to false while a question or the tutorial is shown over the tip.
   */
  set isClickStageClose(value: boolean) {
    const { stage } = LayerManager;
    stage.removeEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onStageTouchTapHandler, this);
    // The tip may be closed already, if the player answers the question over it later.
    if (value && this.stage) stage.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onStageTouchTapHandler, this);
  }

  protected onStageTouchTapHandler({ target }: EngineTouchEvent): void {
    if (target === this || !this.contains(target)) this.tweenClose();
  }

  protected tweenClose(): void {
    this.isClickStageClose = false;
    // While the tip fades out, its buttons take no taps. A second tap would repeat the action.
    this.touchChildren = false;
    tween(this, { replace: true }).to({ alpha: 0 }, FADE_TIME, ease.quad.out).call(this.close, this);
  }

  protected tweenOpen(): void {
    tween(this, { replace: true }).to({ alpha: 1 }, FADE_TIME, ease.quad.out);
  }

  override getCloseTargetPos(): Point | null {
    return null;
  }

  private stay(): void {
    this.touchChildren = true;
    this.tweenOpen();
    this.isClickStageClose = true;
  }
}
