/*
 * Shows the game's week in a window with one tab for each day, each page holding a banner, the
 * day's events and a line about today. The window opens on today's tab, and a page finds its day
 * in `CalendarManager` through its tab index. Tab indexes count from 0 and weekdays from 1, so one
 * is added or taken off wherever the two meet.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import { pageList } from '../shared/pageList';
import { type CalendarEvent, CalendarManager } from './CalendarManager';

const TITLE = 457;
const HELP = 3033;
const TEXT_YEAR = 1020192;
const TEXT_DAY = 1020193;
/**
 * In tab order from Monday, like `TERM_TEXTS`: index 0 belongs to weekday 1.
 */
const WEEKDAY_TEXTS = [30720, 30721, 30722, 30723, 30724, 30725, 30726];
const TERM_TEXTS = [1020194, 1020195, 1020196, 1020197, 1020198, 1020199, 1020200];
/** Narrow enough for seven tabs side by side. */
const TABS = { width: 89, ground: 106 };

const text = LanguageUtil.getLanguage;
const calendar = () => CalendarManager.getInstance();

class CalendarEventItem extends BaseItemRenderer<CalendarEvent> {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtTime: Label;
  gTxtDes: Label;

  constructor() {
    super('skins.calendarEventItem');
  }

  protected override drawRow(event: CalendarEvent): void {
    this.gImgIcon.source = `calendar_json.calendar_event_${event.pic}_png`;
    this.gTxtName.text = event.name;
    this.gTxtTime.text = event.time;
    this.gTxtDes.text = event.des;
  }
}

/**
 * Serves all the tabs; `tabIndex` alone decides which day a page describes.
 */
class CalendarDayView extends PopTabView {
  gTxtToday: Label;
  gTxtTip: Label;
  gImgBanner: Image;
  gBtnDesc: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.calendarPanel');
  }

  protected override configUI(): void {
    // The page covers the window's close button, so it must let taps through.
    this.touchArea = false;
    this.gList = this.addChild(pageList(CalendarEventItem, 476, 1036));
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  override active(): void {
    super.active();
    // The first tab, index 0, asks for weekday 1. If the table has no row for the day, no banner
    // is loaded and the list is empty.
    const day = calendar().getCfgVo(this.tabIndex + 1);
    // The name carries a font tag, so the tip is set through `htmlText`; as plain text the tag
    // itself would be shown.
    const name = `<font color='${ColorUtil.GREEN_STR}'>${text(WEEKDAY_TEXTS[this.tabIndex])}</font>`;
    this.gTxtTip.htmlText = text(TEXT_DAY, name, text(TERM_TEXTS[this.tabIndex]));
    if (day) this.gImgBanner.loadByURL(UrlManager.getCalendarBannerURL(day.imgId));
    this.gList.updateData(day?.eventList ?? [], true);
    this.listen(EventName.CALENDAR_STATE_UPDATE, this.showToday);
    this.listen(EventName.NEW_DAY, this.showToday);
    // The two events report later changes only, so the line has to be filled once here.
    this.showToday();
  }

  /**
   * Tells of today whichever tab is open. On a Wednesday `getWeekDay` gives 3, so the term is
   * `TERM_TEXTS[2]`; Sunday gives 7 and so the last entry, index 6.
   */
  private showToday(): void {
    this.gTxtToday.text = `${text(TEXT_YEAR, calendar().getWeek())} · ${text(TERM_TEXTS[calendar().getWeekDay() - 1])}`;
  }
}

/** What happens on each day of the week. */
export class CalendarPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  override open(): void {
    // Selects the tab before the window opens, so that it comes up on today: Monday, weekday 1, is
    // tab 0.
    this.setIndex(calendar().getWeekDay() - 1);
    super.open();
  }

  protected override initClasss(): void {
    // Built from the same list as `gTabDatas`, which keeps pages and tabs equal in number and
    // order.
    this.gClass = TERM_TEXTS.map(() => CalendarDayView);
  }

  protected override initTabDatas(): void {
    this.gTabDatas = TERM_TEXTS.map((id) => new TabData(TABS.width, text(id)));
    this.setTabBtnFormat(TABS.ground, 0, 636, 73, false);
    this.setTabBtnPos(2, 47);
    this.setTabBtnsPos(6, 23);
  }
}
