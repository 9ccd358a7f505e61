/*
 * Joins three pages in one window and decides which of them is shown. On activation it picks a tab
 * itself through setSelect, and a caller can ask for a certain one with setSelectIndex. The events
 * in DOT_EVENTS lead to checkTipsIcon, which marks the tabs with something to claim and refreshes
 * which tabs are open. The tab index ties the page classes, captions, functions and marks
 * together, so their orders must match.
 */
import { SystemIconID } from '#core/const/SystemIconID';
import type { Point } from '#engine/display/DisplayObject';
import { MainUIController } from '#maincity/hud/MainUIController';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { AchievementTabView } from '../achievement/AchievementTabView';
import { mayUse } from '../functionOpen/mayUse';
import { SystemOpenManager } from '../functionOpen/SystemOpenManager';
import { DOT_EVENTS, tabsThatWait } from './bar/taskDots';
import { DailyTaskView } from './daily/DailyTaskView';
import { TaskPanel } from './TaskPanel';
import { TaskTab } from './TaskTab';

/** For each `TaskTab` its caption, and the function that opens it. */
const TAB_TEXTS = [58073, 54108, 58100];
const FUNCTIONS = [SystemIconID.DAILY_TASK_ICON, SystemIconID.MAIN_TASK, SystemIconID.ACHIEVEMENT_ICON];

/** The window with the daily tasks, the main and side tasks, and the achievements. */
export class TaskTabPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(167);
  }

  protected override initClasss(): void {
    this.gClass = [DailyTaskView, TaskPanel, AchievementTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  override active(): void {
    super.active();
    for (const event of DOT_EVENTS) this.listenPerFrame(event, this.checkTipsIcon);
    this.setSelect();
  }

  override getCloseTargetPos(): Point | null {
    // Only the daily tasks have a position on the main screen for the window to close towards; the
    // other tabs give null.
    if (this.gCurIndex !== TaskTab.DAILY) return null;
    return MainUIController.getInstance().getSceneIconPos(SystemIconID.DAILY_TASK_ICON);
  }

  override checkTipsIcon(): void {
    for (const [tab, waits] of tabsThatWait().entries()) this.markTab(tab, waits);
    this.refreshTabsOpenState();
  }

  override getTabIsOpen(tab: number, showMessage = false): boolean {
    if (showMessage) return mayUse(FUNCTIONS[tab]);
    // A function without a configuration counts as open.
    return SystemOpenManager.getInstance().getSystempOpenConfigVo(FUNCTIONS[tab])?.isOpened ?? true;
  }

  setSelectIndex(tab: number): void {
    // For an array, `in` tests the index, so 0 to 2 pass. An index of 3, or a tab that isn't open,
    // falls back to the automatic choice.
    if (tab in FUNCTIONS && this.getTabIsOpen(tab)) this.setIndex(tab);
    else this.setSelect();
  }

  /** Opens the first tab with a reward to claim. If there is none, the first open tab is shown. */
  setSelect(): void {
    const waiting = tabsThatWait().indexOf(true);
    // With [false, true, true] `waiting` is 1, so the second tab is chosen. With no true it is -1,
    // and the first open tab is searched for. If that gives -1 too, the selection stays as it is.
    const tab = waiting >= 0 ? waiting : FUNCTIONS.findIndex((_, i) => this.getTabIsOpen(i));
    if (tab >= 0) this.setIndex(tab);
  }
}
