/*
 * Shows the single online award as a button with a countdown, a call to claim it, or a note that
 * none is left. While active, it redraws from the manager whenever new award info arrives. A tap
 * on a ready award goes to the controller, and the server's next info comes back through the
 * manager and its event to `updateView`.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropGrid } from '#ui/item/PropGrid';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { OnlineAwardState } from './messages';
import { OnlineTimeController } from './OnlineTimeController';
import { OnlineTimeManager } from './OnlineTimeManager';

const TEXT_CLAIM = 66005;
const TEXT_ALL_TAKEN = 1000045;
const EFFECT_GLOW = 9413;
const PRESSED_SCALE = 1.1;

const online = () => OnlineTimeManager.getInstance();

export class OnLineAwardBtn extends BaseContainer {
  gProp: PropGrid;
  gFrame: Group;
  gTxtState: Label;
  private gGlow: LoopingEffect;

  constructor() {
    super('skins.onLineAwardBtnSkin');
  }

  protected override configUI(): void {
    // Scaling happens around the pivot, so a pressed button grows from this point and not from its
    // corner.
    this.pivot.set(45, 48);
    this.gGlow = new LoopingEffect(EFFECT_GLOW, (effect) => effect.showEffect(45, 36, this, 0));
    this.onTap(this.gFrame, this.onFrameTap);
    this.gFrame.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.press, this);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_ONLINE_AWARD_INFO, this.updateView);
    this.updateView();
  }

  /**
   * Ends what would go on running unseen. `active` brings both back through `updateView`.
   */
  override deActive(): void {
    super.deActive();
    this.gGlow.shown = false;
    stopCountDown(this.gTxtState);
  }

  private updateView(): void {
    const { onlineAwardStates: state, onlineAwardPropId, onlineAwardPropCount, onlineAwardEndTime } = online();
    const { gProp, gTxtState } = this;
    // Comes first in every case, since a countdown left running would write over the text set
    // below.
    stopCountDown(gTxtState);
    this.gGlow.shown = state === OnlineAwardState.READY;
    // Returns before the grid is touched, so it keeps the award it showed last.
    if (state === OnlineAwardState.NONE_LEFT) {
      gTxtState.text = LanguageUtil.getLanguage(TEXT_ALL_TAKEN);
      return;
    }
    gProp.showEffect = false;
    gProp.showStar = false;
    gProp.setData(onlineAwardPropId, onlineAwardPropCount);
    // Every state other than the two handled above counts down to the end time.
    if (state === OnlineAwardState.READY) gTxtState.text = LanguageUtil.getLanguage(TEXT_CLAIM);
    else countDown(gTxtState, onlineAwardEndTime, (left) => TimeUtil.getTimeStrBySeconds5(left));
  }

  /**
   * Enlarges the button under the finger and sets it back when the callback runs. The callback
   * uses `unfollow`, which has no value until `followFinger` has returned, so it must not be
   * called from within that call.
   */
  private press({ touchPointID }: EngineTouchEvent): void {
    if (!this.stage) return;
    this.scale.set(PRESSED_SCALE);
    const unfollow = followFinger(this.stage, touchPointID, () => {
      unfollow();
      this.scale.set(1);
    });
  }

  /**
   * A ready award is claimed, and one still counting down shows its details. When none is left, a
   * tap does nothing.
   */
  private onFrameTap(): void {
    const { onlineAwardStates: state, onlineAwardPropId } = online();
    if (state === OnlineAwardState.READY) OnlineTimeController.getInstance().sendOnlineRewardCmd();
    else if (state === OnlineAwardState.COUNTING) GlobalTips.getInstance().showGoodsTipsById(onlineAwardPropId);
  }
}
