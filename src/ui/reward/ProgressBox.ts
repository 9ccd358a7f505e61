/*
 * Draws a reward box on a progress bar as out of reach, ready to be taken, or taken. `show`
 * derives the state from the numbers and touches pictures and animations only when it changes, so
 * it can be called repeatedly while the bar moves. `beckon` turns the lights and the shaking on or
 * off together.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';
import { BaseContainer } from '../base/BaseContainer';
import { Effect } from '../effect/Effect';
import { LoopingEffect } from '../effect/LoopingEffect';
import type { Label } from '../text/Label';

const LIGHT = 2012;
const SPARKLE = 2011;
const BURST = 2020;
const PRESSED_SCALE = 0.96;
const SHAKE = { pause: 400, swing: 80, angles: [20, -20, 20, -20, 20, 0] };
const BOXES = {
  ahead: 'dailytaskview_json.box_grey_png',
  waiting: 'dailytaskview_json.box_closed_png',
  taken: 'dailytaskview_json.box_open_png',
};
const POINTS = { ahead: 'dailytaskview_json.point_off_png', reached: 'dailytaskview_json.point_on_png' };

/** A mark on a progress bar, with the reward box that the player gets there. */
export class ProgressBox extends BaseContainer {
  gImgBox: Image;
  gImgPoint: Image;
  gTxtNum: Label;
  private gLights: LoopingEffect[];
  private gState: keyof typeof BOXES | null;

  constructor() {
    super('skins.DailyTaskProgressPoint');
  }

  protected override configUI(): void {
    Effect.preLoadEffect(BURST);
    const { x, y } = this.gImgBox;
    // The position of the box is read once here, so the lights don't follow if the box is moved
    // later.
    this.gLights = [
      new LoopingEffect(LIGHT, (effect) => effect.showEffect(x, y, this, 0)),
      new LoopingEffect(SPARKLE, (effect) => effect.showEffect(x, y, this)),
    ];
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.press, this);
  }

  override deActive(): void {
    super.deActive();
    // Forgetting the state makes the next `show` apply it again. Otherwise a waiting box would
    // come back without lights and shaking.
    this.gState = null;
    this.beckon(false);
  }

  /** `progress` is the value that the bar shows now. While the bar moves, it can be less than the real value. */
  show(need: number, progress: number, isTaken: boolean): void {
    const isEnough = progress >= need;
    // The progress counts before `isTaken`. With a need of 60 and a bar at 40, even a taken box is
    // still shown as ahead.
    const state = !isEnough ? 'ahead' : isTaken ? 'taken' : 'waiting';
    this.gTxtNum.text = MoneyUtil.formatMoney(need);
    // Going on with the same state would restart the shaking at each call.
    if (state === this.gState) return;
    this.gState = state;
    this.gImgPoint.source = isEnough ? POINTS.reached : POINTS.ahead;
    this.gImgBox.source = BOXES[state];
    this.beckon(state === 'waiting');
  }

  burst(): void {
    const burst = Effect.createEffect(BURST);
    burst.needPlay = true;
    burst.showEffect(this.gImgBox.x, this.gImgBox.y, this);
  }

  private press({ touchPointID }: EngineTouchEvent): void {
    if (!this.stage) return;
    this.gImgBox.scale.set(PRESSED_SCALE);
    followFinger(this.stage, touchPointID, () => this.gImgBox.scale.set(1));
  }

  private beckon(waits: boolean): void {
    for (const light of this.gLights) light.shown = waits;
    stopTweens(this.gImgBox);
    // The tween may have been stopped in the middle of a swing, which would leave the box tilted.
    this.gImgBox.angle = 0;
    if (!waits) return;
    const shake = tween(this.gImgBox, { loop: true }).wait(SHAKE.pause);
    // Six swings of 80 after a pause of 400 make a round of 880. The last angle is 0, so the next
    // round starts without a jump.
    for (const angle of SHAKE.angles) shake.to({ angle }, SHAKE.swing);
  }
}
