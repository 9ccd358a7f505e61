/*
 * Adapts the shared countdown to the wharf: `setTime` picks one of two groups to show and passes
 * the times to `count`, and the base class calls back for the text and at the end.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Group } from '#engine/layout/Group';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { CountdownBar } from './CountdownBar';

const TEXT_SHIP_DUE = 994459;

/** The wharf's bar. It counts down to the ship's return, or shows that the ship is in the harbour. */
export class BuildWharfWorkItem extends CountdownBar {
  gGroupTime: Group;
  gGroupRest: Group;
  gLabTxt: Label;

  constructor() {
    super('skins.buildWharfWorkItemSkin');
  }

  setTime(buildId: number, startTime: number, endTime: number, resting = false): void {
    this.gGroupTime.visible = !resting;
    this.gGroupRest.visible = resting;
    // Id 0 stops the running countdown and starts none.
    if (resting) this.count(0, 0, 0);
    else this.count(buildId, startTime, endTime);
  }

  protected override get shownSeconds(): number {
    // Rounds where the base class floors: 59.6 seconds left show as 60.
    return Math.round(this.timeLeft);
  }

  protected onTouchHandler(): void {
    if (!this.timeLeft) return;
    Message.say(TEXT_SHIP_DUE, TimeUtil.getTimeStrBySeconds7(this.shownSeconds));
  }

  protected onTimeUp(watched: boolean): void {
    this.removeFromParent();
    // A time that was already up when the bar appeared sends no event.
    if (watched) this.appDispatcher(EventName.UPDATE_BUILDING_WHARF_AWARD_TIME);
  }
}
