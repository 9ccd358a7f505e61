import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { StageView } from '#ui/base/StageView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { ImageFront } from '#ui/text/ImageFront';
import { ImageFrontHorizontalAlign, ImageFrontVerticalAlign } from '#ui/text/ImageFrontAlign';
import { CalendarManager } from './CalendarManager';

/** Covers the whole screen until the player has asked for the day's gift. */
export class CalendarAwardView extends StageView {
  gFontYear: ImageFront;
  gImgTerm: Image;
  gBtnGet: SimpleButton;

  constructor() {
    super('skins.calendarAwardView');
  }

  protected override configUI(): void {
    this.gFontYear.horizontalAlign = ImageFrontHorizontalAlign.CENTER;
    this.gFontYear.verticalAlign = ImageFrontVerticalAlign.CENTER;
    this.onTap(this.gBtnGet, () => this.appDispatcher(EventName.SEND_GET_CALENDAR_AWARD));
  }

  override active(): void {
    super.active();
    // The year on the page is counted from the server's opening day, which arrives only after the start.
    this.listen(EventName.MERGE_TIME_GET_COMPLETE, this.showDate);
    this.showDate();
  }

  private showDate(): void {
    const calendar = CalendarManager.getInstance();
    this.gFontYear.setText(calendar.getWeek(), 'calendar_num');
    this.gImgTerm.source = `calendar_json.solar_term_${calendar.getWeekDay()}_png`;
  }
}
