import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

const HEIGHT_WITH_CLOCK = 95;

/** A word on the hours of an event, and below it a clock. Each digit has its own place, so that none of them trembles. */
export class NoticeTime extends BaseContainer {
  gBand: DisplayObject;
  gTxtLabel: Label;
  gClock: Group;
  /** The band's height without a clock. */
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
