import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { Label } from '#ui/text/Label';
import { TaskManager } from '../TaskManager';

const LIGHT = 2012;
const SPARKLE = 2011;
const BURST = 2020;
const SHAKE = { pause: 400, swing: 80, angles: [20, -20, 20, -20, 20, 0] };
const BOXES = {
  ahead: 'dailytaskview_json.box_grey_png',
  waiting: 'dailytaskview_json.box_closed_png',
  taken: 'dailytaskview_json.box_open_png',
};
const POINTS = { ahead: 'dailytaskview_json.point_off_png', reached: 'dailytaskview_json.point_on_png' };

/** A mark on the bar of liveness, with its box. */
export class DailyTaskProgressPoint extends BaseContainer {
  gImgBox: Image;
  gImgPoint: Image;
  gTxtNum: Label;
  /** The liveness that the box needs. */
  num: number;
  private gLights: LoopingEffect[];
  private gState: keyof typeof BOXES | null;

  constructor() {
    super('skins.DailyTaskProgressPoint');
  }

  protected override configUI(): void {
    const { x, y } = this.gImgBox;
    this.gLights = [
      new LoopingEffect(LIGHT, (effect) => effect.showEffect(x, y, this, 0)),
      new LoopingEffect(SPARKLE, (effect) => effect.showEffect(x, y, this)),
    ];
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_DAILY_TASK_GET_REWARD_VIEW, this.num));
  }

  override deActive(): void {
    super.deActive();
    this.gState = null;
    this.beckon(false);
  }

  /** `liveness` is what the bar shows, which may still be on its way. */
  update(liveness: number): void {
    const isEnough = liveness >= this.num;
    const state = !isEnough ? 'ahead' : TaskManager.getInstance().dailyTaskRewardHasGet(this.num) ? 'taken' : 'waiting';
    this.gTxtNum.text = `${this.num}`;
    if (state === this.gState) return;
    this.gState = state;
    this.gImgPoint.source = isEnough ? POINTS.reached : POINTS.ahead;
    this.gImgBox.source = BOXES[state];
    this.beckon(state === 'waiting');
  }

  burst(): void {
    Effect.createEffect(BURST).showEffect(this.gImgBox.x, this.gImgBox.y, this);
  }

  private beckon(waits: boolean): void {
    for (const light of this.gLights) light.shown = waits;
    stopTweens(this.gImgBox);
    this.gImgBox.angle = 0;
    if (!waits) return;
    const shake = tween(this.gImgBox, { loop: true }).wait(SHAKE.pause);
    for (const angle of SHAKE.angles) shake.to({ angle }, SHAKE.swing);
  }
}
