import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

const HEIGHT_WITH_CLOCK = 95;

/**
 * A text about the event's times, with a countdown below it. Each digit has a fixed place, so that the digits don't
 * move when they change.
 */
export class NoticeTime extends BaseContainer {
  gBand: DisplayObject;
  gTxtLabel: Label;
  gClock: Group;
  /** The height of the background without a countdown. */
  idleHeight: number;

  constructor() {
    super('skins.noticeTime');
    this.idleHeight = 38;
  }

  show(textId: number, secondsLeft?: number): void {
    const counts = secondsLeft !== undefined;
    this.gTxtLabel.text = LanguageUtil.getLanguage(textId);
    this.gClock.visible = counts;
    this.gBand.height = counts ? HEIGHT_WITH_CLOCK : this.idleHeight;
    if (!counts) return;
    const time = TimeUtil.getTimeStrBySeconds(secondsLeft);
    for (const [place, digit] of this.gClock.children.entries()) (digit as Label).text = time[place];
  }
}
