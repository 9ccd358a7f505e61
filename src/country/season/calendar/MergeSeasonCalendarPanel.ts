/*
 * Shows the calendar window of the merge season and the window with a ranking's awards. Opening
 * the calendar and the coming of a new day take the same path: read today's list from the manager,
 * settle on an entry, redraw the strip, and hand the entry to the page for its main type. Pages
 * are built at first use and kept, and the one in use is the only one attached.
 */
import { EntryIcon } from '#activity/shared/EntryIcon';
import { EntryStrip } from '#activity/shared/EntryStrip';
import { EventName } from '#core/bus/EventName';
import { UrlManager } from '#core/url/UrlManager';
import { rankCaption } from '#social/chart/PrivateRankAwardTab';
import { type RankAwardList, RankAwardRow } from '#social/chart/RankAwardList';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import {
  CalendarPage,
  type MergeSeasonCalendarConfigVo,
  MergeSeasonCalendarManager,
} from './MergeSeasonCalendarManager';
import {
  type CalendarPageView,
  MergeSeasonCalendarBuffView,
  MergeSeasonCalendarRankView,
  MergeSeasonCalendarView,
} from './pages';

const PAGES: Readonly<Record<number, (new () => CalendarPageView) | undefined>> = {
  [CalendarPage.WEEK]: MergeSeasonCalendarView,
  [CalendarPage.BUFF]: MergeSeasonCalendarBuffView,
  [CalendarPage.RANKING]: MergeSeasonCalendarRankView,
};

const calendar = () => MergeSeasonCalendarManager.getInstance();

class MergeSeasonCalendarIconView extends EntryIcon<MergeSeasonCalendarConfigVo> {
  protected pictureOf({ icon }: MergeSeasonCalendarConfigVo): string {
    return UrlManager.getMergeSeasonCalendarIconUrl(icon);
  }
}

/** The window with today's entries in a strip, and the page of the chosen entry below it. */
export class MergeSeasonCalendarPanel extends PopPanel {
  private readonly strip = new EntryStrip<MergeSeasonCalendarConfigVo>(MergeSeasonCalendarIconView, (entry) =>
    this.select(entry),
  );
  /** One page for each kind of entry. */
  private readonly pages: (CalendarPageView | undefined)[] = [];
  /**
   * The `type` of the shown entry. It is kept as a number so that it can be looked up again in
   * another day's list.
   */
  private chosenType = 0;

  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(330);
    this.addChild(this.strip).y = 74;
  }

  show(type = 0): void {
    // Must be stored first, since `showToday` reads it.
    this.chosenType = type;
    this.open();
    this.showToday();
  }

  override active(): void {
    super.active();
    this.listen(EventName.NEW_DAY, this.showToday);
  }

  private showToday(): void {
    const today = calendar().getTodayList(true);
    // A type that is missing from today's list falls back to the first entry. An empty list gives
    // undefined, and `select` then shows no page.
    this.select(today.find(({ type }) => type === this.chosenType) ?? today[0]);
    this.strip.reveal();
  }

  private select(chosen?: MergeSeasonCalendarConfigVo): void {
    this.chosenType = chosen?.type ?? 0;
    // The mark is set by identity, so it needs the manager to hand out the same entry objects here
    // as in `showToday`.
    this.strip.show(
      calendar()
        .getTodayList(true)
        .map((entry) => ({ entry, isSelected: entry === chosen, hasDot: false })),
    );
    // The array is indexed by main type and may have holes, hence the `?.`. Detaching comes before
    // the early return, so an entry without a page leaves no former page behind.
    for (const page of this.pages) page?.removeFromParent();
    const Page = chosen && PAGES[chosen.mainType];
    if (!Page) return;
    const page = this.pages[chosen.mainType] ?? new Page();
    this.pages[chosen.mainType] = page;
    page.touchArea = false;
    page.anchors = { top: 0, bottom: 0 };
    this.addChild(page).setData(chosen);
    this.setCloseBtnTop();
  }
}

class MergeSeasonCalendarRankRewardItem extends RankAwardRow {}

export class MergeSeasonCalendarRankAwardPanel extends PopPanel {
  gAwards: RankAwardList;

  constructor() {
    super('skins.mergeSeasonCalendarRankAwardPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(275);
  }

  showPanel(type: number): void {
    const rows = calendar().rankAwardsOf(type);
    // A ranking that is not there counts as rank 0.
    const rank = calendar().rankingOf(type)?.own.rank ?? 0;
    this.open();
    this.gAwards.showRows(rows, MergeSeasonCalendarRankRewardItem);
    this.gAwards.showOwn(rankCaption(rank), rank, rows);
  }
}
