/*
 * Holds the pages that the calendar shows for an entry: the week, a buff and a ranking. The base
 * takes the entry in `setData`, loads its background, restarts the countdown towards the
 * subclass's `endTime` and lets `updateView` fill in the rest. The ranking page also sends a
 * request and draws itself again at the update event; until then it shows what the manager already
 * holds.
 */
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER, TEXT_TIME_LEFT } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { boardOf } from '#social/chart/ContestRankVo';
import type { RankBoard } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { MergeSeasonManager } from '../MergeSeasonManager';
import { MergeSeasonCalendarController } from './MergeSeasonCalendarController';
import { type MergeSeasonCalendarConfigVo, MergeSeasonCalendarManager } from './MergeSeasonCalendarManager';

/**
 * Text ids of weekdays 1 to 7, found at the day's number minus one. The length also decides how
 * many rows the week page has.
 */
const WEEKDAY_TEXTS = [30720, 30721, 30722, 30723, 30724, 30725, 30726];
/** For each type of ranking the heading of its values. */
const VALUE_TEXTS: Readonly<Record<number, number>> = {
  12: 30727,
  13: 30728,
  14: 30729,
  15: 30730,
  16: 30731,
  17: 30732,
};
/**
 * A weekday's row lists at most this many names; further entries are dropped from it.
 */
const NAMES_A_DAY = 4;
const RANKING_HOURS = 23;

const { getLanguage } = LanguageUtil;
const calendar = () => MergeSeasonCalendarManager.getInstance();
/**
 * Adds the hours in seconds to the zero time of the client's current day: 23 gives 82800 seconds
 * after it, 24 gives 86400.
 */
const todayAt = (hour: number) => TimeUtil.getZeroTimeByTime(GameManager.getInstance().clientTime) + hour * 3600;
/**
 * The remaining time in green, or the red closing text once `left` is 0.
 */
const timeLeft = (left: number) =>
  left
    ? getLanguage(TEXT_TIME_LEFT, HtmlUtil.color(TimeUtil.getTimeStrBySeconds11(left), ColorUtil.GREEN_STR))
    : HtmlUtil.color(getLanguage(TEXT_EVENT_OVER), ColorUtil.RED_STR);

/** The base for pages of an entry. `setData` is called when the page is on the stage. */
export abstract class CalendarPageView extends BaseContainer {
  gImgBg: Image;
  gTxtCountdown: Label;
  protected gEntry: MergeSeasonCalendarConfigVo;

  /**
   * Read once in each `setData`, when the countdown starts, so a later change of the value has no
   * effect until the next call.
   */
  protected abstract get endTime(): number;

  /**
   * Runs at the end of `setData`, so an implementation can rely on `gEntry`.
   */
  protected abstract updateView(): void;

  setData(entry: MergeSeasonCalendarConfigVo): void {
    this.gEntry = entry;
    this.gImgBg.loadByURL(UrlManager.getMergeSeasonCalendarBgUrl(entry.icon));
    // The same page serves again for later entries, so a countdown from the former call may still
    // be tied to this label.
    stopCountDown(this.gTxtCountdown);
    countDown(this.gTxtCountdown, this.endTime, timeLeft);
    this.updateView();
  }
}

/** The row of a weekday; its data is the day's number. */
class MergeSeasonCalendarItem extends BaseItemRenderer<number> {
  gImgSelected: Image;
  gTxtWeek: Label;
  gTxtNames: Label;

  constructor() {
    super('skins.mergeSeasonCalendarItem');
  }

  protected override drawRow(weekDay: number): void {
    const entries = calendar().getConfigListByWeekDay(weekDay).slice(0, NAMES_A_DAY);
    this.gImgSelected.visible = weekDay === calendar().weekDay;
    // Day 1 reads index 0 and so text 30720; day 7 reads index 6 and so text 30726.
    this.gTxtWeek.text = getLanguage(WEEKDAY_TEXTS[weekDay - 1]);
    this.gTxtNames.text = entries.map(({ name }) => name).join('　');
  }
}

export class MergeSeasonCalendarView extends CalendarPageView {
  private gDays: LumScroller;

  constructor() {
    super('skins.mergeSeasonCalendarView');
  }

  /**
   * Counts down to the end held by the season's manager, while the other two pages count within
   * the current day.
   */
  protected get endTime(): number {
    return MergeSeasonManager.getInstance().endTime;
  }

  protected updateView(): void {
    // The list is created by the first call and kept for later ones. Its data are the indexes 0 to
    // 6 turned into the day numbers 1 to 7.
    this.gDays ??= this.addChild(pageList(MergeSeasonCalendarItem, 430, 1054));
    this.gDays.dataProvider = WEEKDAY_TEXTS.map((_, at) => at + 1);
  }
}

export class MergeSeasonCalendarBuffView extends CalendarPageView {
  gImgIcon: Image;
  gTxtDesc1: Label;
  gTxtDesc2: Label;

  constructor() {
    super('skins.mergeSeasonCalendarBuffView');
  }

  protected get endTime(): number {
    return todayAt(24);
  }

  protected updateView(): void {
    this.gImgIcon.loadByURL(UrlManager.getMergeSeasonCalendarIconUrl(this.gEntry.icon));
    this.gTxtDesc1.htmlText = getLanguage(this.gEntry.title);
    this.gTxtDesc2.htmlText = getLanguage(this.gEntry.detail);
  }
}

class MergeSeasonCalendarRankItem extends RankRow {}

export class MergeSeasonCalendarRankView extends CalendarPageView {
  gBoard: RankBoard;
  gBtnAward: SimpleButton;
  gBtnRule: SimpleButton;

  constructor() {
    super('skins.mergeSeasonCalendarRankView');
  }

  protected override configUI(): void {
    this.gBoard.Row = MergeSeasonCalendarRankItem;
    // Both handlers read `gEntry` at the tap, because the page may have been given another entry
    // by then.
    this.onTap(this.gBtnAward, () =>
      this.appDispatcher(EventName.OPEN_MERGE_SEASON_CALENDAR_RANK_AWARD_PANEL, this.gEntry.type),
    );
    this.onTap(this.gBtnRule, () => GlobalTips.getInstance().showRulesPanel(this.gEntry.desc));
  }

  override active(): void {
    super.active();
    // The event carries no type. An answer for another ranking therefore just draws this entry's
    // ranking once more.
    this.listen(EventName.MERGE_SEASON_CALENDAR_RANK_UPDATE, this.showRanking);
  }

  protected get endTime(): number {
    return todayAt(RANKING_HOURS);
  }

  protected updateView(): void {
    // Drawing before the request replaces the ranking of the former entry at once, instead of
    // leaving it up until the answer comes.
    this.showRanking();
    MergeSeasonCalendarController.getInstance().sendRankCmd(this.gEntry.type);
  }

  private showRanking(): void {
    // Type 14, for example, takes text 30729 as its heading; a type outside 12 to 17 gets an empty
    // one.
    const { type } = this.gEntry;
    // The texts may have a place for a value. In a heading it stays empty.
    const heading = VALUE_TEXTS[type] ? getLanguage(VALUE_TEXTS[type], '') : '';
    this.gBoard.show(...boardOf(calendar().rankingOf(type), heading));
  }
}
