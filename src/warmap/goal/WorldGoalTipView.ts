/*
 * Pops up a new goal and, when tapped, flies to the corner where the goal's banner hangs before it
 * closes. `setData` prepares each showing, and `deActive` marks the goal as seen.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WorldGoalManager } from './WorldGoalManager';

const FLIGHT_TIME = 300;
/** The corner of the stage at which the goal's banner hangs. */
const CORNER = -30;

/** Shows each new goal once. */
export class WorldGoalTipView extends PopPanel {
  gContent: Group;
  gImgTip: Image;
  gImgBanner: Image;
  private isLeaving = false;

  constructor() {
    super('skins.worldGoalTipViewSkin', Frame.BARE);
    this.gBgMask.touchEnabled = true;
    this.onTap(this, this.leave);
  }

  setData(goalId = 0): void {
    const goal = WorldGoalManager.getInstance().getGoalDataById(goalId);
    // The last flight left the content in the corner and the flag set, so both are reset before
    // the next goal is shown.
    this.isLeaving = false;
    this.gContent.position.set(0, 0);
    if (!goal) return;
    this.gImgTip.source = UrlManager.getWorldGoalTipImageUrl(goal.pop_des);
    this.gImgBanner.source = UrlManager.getWorldGoalMiniImageUrl(goal.mini_image);
  }

  override deActive(): void {
    super.deActive();
    // Stops a flight that is still under way, so that its closing call doesn't come later.
    stopTweens(this.gContent);
    WorldGoalManager.getInstance().hasNewGoal = false;
  }

  private leave(): void {
    // A second tap during the flight would start another one.
    if (this.isLeaving) return;
    this.isLeaving = true;
    // The content moves relative to the window, so the window's own position is subtracted. In a
    // window at x = 200 it moves to -230, which is -30 on the stage.
    tween(this.gContent)
      .to({ x: CORNER - this.x, y: CORNER - this.y }, FLIGHT_TIME)
      .call(() => this.close());
  }
}
