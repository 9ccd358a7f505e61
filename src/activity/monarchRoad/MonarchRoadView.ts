/*
 * Shows the road's tasks by day and by tab, with the reward boxes and the count of finished tasks.
 * All data is read from the manager on each redraw; the view itself keeps only the chosen day.
 * Choosing a day rebuilds the lower tabs and then the list, while news from the manager redraws
 * the boxes, the rows and the dots in place. Tapping a box sends an event, and the controller
 * opens the popup.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { claimOrder, claimStateOf } from '../shared/ClaimState';
import type { StageBar } from '../shared/race/StageBar';
import { MonarchAward } from './MonarchAward';
import { type DailyAwardListVo, MonarchRoadManager } from './MonarchRoadManager';
import { MonarchRoadTaskState } from './messages';

const TEXT_DAY = 7730611;
const TEXT_LOCKED = 7730612;
const TEXT_DONE = 7730613;

const DAYS = { gap: 0, x: 16, y: 418, width: 608, height: 58, labelSize: 20 };
/** With narrower tabs the days couldn't be read. The player then scrolls them. */
const LEAST_TAB = 70;
const PAGES = { gap: 4, x: 16, y: 480, width: 608, height: 56, labelSize: 20 };
const LIST_TOP = 542;

const { UNABLE, REACH, HAVEGET } = MonarchRoadTaskState;

const text = LanguageUtil.getLanguage;
const road = () => MonarchRoadManager.getInstance();
const orderOf = ({ state }: DailyAwardListVo) => claimOrder(claimStateOf(state, [UNABLE, REACH, HAVEGET]));

/** The road's page: a tab for each day, the tabs of that day's tasks below, and the boxes on top. */
export class MonarchRoadView extends BaseHallTabView {
  gStages: StageBar;
  gDays: TabBar;
  gPages: TabBar;
  gList: LumScroller;
  /** The chosen day, from 1; 0 until one has been chosen. */
  private gDay: number;

  constructor() {
    super('skins.monarRoadView', true);
  }

  protected override configUI(): void {
    this.gDay = 0;
    this.gDays = this.addTabs(DAYS, this.onSetTaskHandler);
    this.gPages = this.addTabs(PAGES, this.showAwardArr);
    this.gList = this.addList(MonarchAward, LIST_TOP);
    this.gStages.onStage = ({ id }) => this.appDispatcher(EventName.OPEN_KING_ROAD_BOX_AWARD, id);
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.KING_ROAD_UPDATE_VIEW, this.refresh);
    this.listenPerFrame(EventName.KING_ROAD_RED_POINT, this.markTabs);
    const days = road().sumDays;
    // Seven days give tabs of about 87, which fill the bar. Ten would give 60.8, so they get 70
    // and run past its width of 608. The inner `Math.max` avoids a division by zero before any
    // task is known.
    const width = Math.max(LEAST_TAB, DAYS.width / Math.max(1, days.length));
    this.gDays.setTabs(days.map((day) => new TabData(width, text(TEXT_DAY, day), DAYS.labelSize)));
    // A day chosen earlier is kept if it still exists and is open. Otherwise today is chosen, or
    // the last day once the tasks have run out: on day 9 of a road with 7 days of tasks, that is
    // day 7.
    if (!days.includes(this.gDay) || !this.isOpen(this.gDay)) this.gDay = Math.min(road().today, days.length);
    this.showDay();
    this.gDays.jumpToSelectButton();
    this.refresh();
  }

  private addTabs({ gap, x, y, width, height }: typeof DAYS, onChange: () => void): TabBar {
    const tabs = this.addChild(new TabBar(gap, 'page'));
    tabs.position.set(x, y);
    tabs.setScrollerSize(width, height);
    tabs.addEventListener(TabBar.TAB_CHANGE, onChange, this);
    return tabs;
  }

  private isOpen(day: number): boolean {
    return day <= road().today;
  }

  private onSetTaskHandler(): void {
    // Tabs are matched to days by position, here and wherever `gDay - 1` is used, so the days have
    // to run from 1 without gaps.
    const day = this.gDays.index + 1;
    if (this.isOpen(day)) {
      this.gDay = day;
      this.showDay();
    } else {
      Message.say(TEXT_LOCKED, day);
      // The bar has already moved to the tapped tab, so it is put back. If day 3 is shown and a
      // locked day 5 is tapped, the index returns from 4 to 2.
      this.gDays.changeIndexOnly(this.gDay - 1);
    }
  }

  /** Opens the day's first tab with an award to claim. */
  private showDay(): void {
    const titles = road().dataByTypename(this.gDay);
    const ready = road().redPointArr.find(({ startDate }) => startDate === this.gDay);
    // The added gap makes up for the last tab, which has none after it. Three titles give 612 / 3
    // - 4 = 200, and three tabs of 200 with two gaps of 4 fill the 608 exactly.
    const width = (PAGES.width + PAGES.gap) / Math.max(1, titles.length) - PAGES.gap;
    this.gDays.changeIndexOnly(this.gDay - 1);
    this.gPages.setTabs(titles.map((title) => new TabData(width, title, PAGES.labelSize, PAGES.height)));
    this.gPages.changeIndexOnly((ready?.actPage ?? 1) - 1);
    // Has to follow the steps above, since it marks the lower tabs by the chosen day and by how
    // many tabs there are now.
    this.markTabs();
    this.showAwardArr();
  }

  private showAwardArr(): void {
    this.showRows(true);
  }

  /**
   * Leaves the dots alone: the manager sends `KING_ROAD_RED_POINT` before each
   * `KING_ROAD_UPDATE_VIEW`, and that event runs `markTabs`.
   */
  private refresh(): void {
    const { fshTask, sumTask, kingBoxList } = road();
    this.setTipContent(text(TEXT_DONE, `${fshTask}/${sumTask}`));
    this.gStages.show(
      kingBoxList.map(({ index, num, boxAward, state }) => ({ id: index, need: num, awards: boxAward, state })),
      fshTask,
    );
    this.showRows(false);
  }

  private showRows(fromStart: boolean): void {
    // `sort` works in place and the manager's result is readonly, hence the copy. Tasks of equal
    // order keep the order of the configuration, as the sort is stable.
    const tasks = [...road().getVoByDayAndPage(this.gDay, this.gPages.index + 1)];
    this.gList.updateData(
      tasks.sort((a, b) => orderOf(a) - orderOf(b)),
      fromStart,
    );
  }

  private markTabs(): void {
    const { redPointArr, sumDays } = road();
    for (const [tab, day] of sumDays.entries()) {
      const isOpen = this.isOpen(day);
      if (isOpen) this.gDays.removeLockIcon(tab);
      else this.gDays.addLockIcon(tab);
      // `redPointArr` also holds finished tasks of later days, so a locked day must be ruled out
      // here.
      mark(this.gDays, tab, isOpen && redPointArr.some(({ startDate }) => startDate === day));
    }
    // No check for a locked day is needed, since `gDay` is only set to a day that is open.
    for (let page = 0; page < this.gPages.length; page++)
      mark(
        this.gPages,
        page,
        redPointArr.some(({ startDate, actPage }) => startDate === this.gDay && actPage === page + 1),
      );
  }
}

function mark(tabs: TabBar, index: number, isMarked: boolean): void {
  if (isMarked) tabs.showTipIcon(index);
  else tabs.hidTipIcon(index);
}
