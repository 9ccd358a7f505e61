/*
 * Shows the compose progress and plays the scene of a failed compose. `updateView` copies the
 * manager's numbers to the bar and notes the value in `shownValue`. `collect` starts a chain of
 * burst, flying light and `showGain`, which works out the gain from `shownValue` and then calls
 * `updateView`. So the bar can keep its old value until the light arrives; an `updateView` in
 * between would bring the gain down to 0.
 */
import type { Image } from '#core/picture/Image';
import type { Point } from '#engine/display/DisplayObject';
import { stopTweens, tween } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { Label } from '#ui/text/Label';
import { DragonSoulManager } from './DragonSoulManager';

const EFFECT_BURST = 1513;
const GAIN_Y = 10;

/** The progress that failed composes add up to, with a box to open when it is full. */
export class ComposeProgress extends BaseContainer {
  gImgBox: Image;
  gBar: ProgressBar;
  gTxtProgress: Label;
  gTxtGain: Label;
  private readonly dots: RedTipsHelp;
  private burst: Effect | null;
  private shownValue: number;

  constructor() {
    super('skins.dragonSoulComposeProgress');
    // The parts take no touches, so a tap counts for the component as a whole, on which the page
    // listens.
    this.touchChildren = false;
    this.touchArea = true;
    this.dots = RedTipsHelp.getSelf();
    Effect.preLoadEffect(EFFECT_BURST);
  }

  override active(): void {
    super.active();
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gImgBox);
    this.endBurst();
  }

  updateView(): void {
    const { composeValue, needComposeValue, canClaimAward } = DragonSoulManager.getInstance();
    // Stops the last swing and sets the box upright; otherwise loops would pile up, or a box with
    // nothing to claim could stay tilted.
    stopTweens(this.gImgBox);
    this.gImgBox.angle = 0;
    if (canClaimAward) {
      tween(this.gImgBox, { loop: true })
        .to({ angle: -20 }, 100)
        .to({ angle: 20 }, 200)
        .to({ angle: 0 }, 100)
        .wait(1500);
      this.dots.showTipIcon(this, 66, 0);
    } else this.dots.hideTipIcon(this);
    this.gBar.maximum = needComposeValue;
    this.gBar.value = composeValue;
    this.gTxtProgress.text = `${composeValue}/${needComposeValue}`;
    this.shownValue = composeValue;
  }

  /** Plays a failure: the souls burst at this point of the page, and their light flies into the bar. */
  collect({ x, y }: Point): void {
    // The point and this component's place are both in the page's coordinates; the difference is
    // the point within this component.
    const from = { x: x - this.x, y: y - this.y };
    const to = { x: this.gBar.x + this.gBar.width / 2, y: this.gBar.y + this.gBar.height / 2 };
    // The flight takes longer from farther away: a distance of 300 gives 100 + 150 = 250.
    const time = 100 + Math.hypot(to.x - from.x, to.y - from.y) / 2;
    this.endBurst();
    this.burst = Effect.createEffect(EFFECT_BURST);
    this.burst.showEffect(from.x, from.y, this, -1, () => {
      this.endBurst();
      MoveMotionUtil.trailingMotion(from, to, this, this.showGain, this, time);
    });
  }

  private endBurst(): void {
    const { burst } = this;
    // Cleared before the reset, so that a further call finds null and does nothing.
    this.burst = null;
    burst?.reset();
  }

  private showGain(): void {
    const { gTxtGain: gain } = this;
    // The light can arrive after the page has closed.
    if (!this.gAlreadyShowed) return;
    // With 30 on the bar and 45 in the manager this reads +15. A value that has dropped meanwhile
    // gives +0.
    gain.text = `+${Math.max(0, DragonSoulManager.getInstance().composeValue - this.shownValue)}`;
    gain.y = GAIN_Y;
    tween(gain, { replace: true })
      .to({ y: GAIN_Y - 15 }, 500)
      .call(() => {
        gain.text = '';
      });
    // Must follow the gain's text, since it sets `shownValue` to the new value.
    this.updateView();
  }
}
