/*
 * Connects events from the rest of the game with the task windows and with the entry on the main
 * screen. Several events end in open(), which creates the tab window and selects a tab if one was
 * given. The bar and the icon are two entries whose conditions exclude each other, and both are
 * updated once the main task has been initialized.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { SystemOpenManager } from '../functionOpen/SystemOpenManager';
import { MainTaskView } from './bar/MainTaskView';
import { SecondMainTaskView } from './bar/SecondMainTaskView';
import { CityEntry } from './CityEntry';
import { TaskManager } from './TaskManager';
import { TaskTab } from './TaskTab';

const ABOVE_BOTTOM = 253;

/** Shows the task bar or the task icon on the main screen, and opens the windows for tasks. */
export class TaskViewController extends Controller {
  private readonly tasks = TaskManager.getInstance();
  /**
   * Both conditions share isMainTaskViewOpen and differ in hasTaskBar, so at most one entry is
   * wanted at a time. A change to one condition has to be mirrored in the other.
   */
  private readonly entries = [
    new CityEntry({
      make: () => new MainTaskView(),
      aboveBottom: ABOVE_BOTTOM,
      isWanted: () => this.isMainTaskViewOpen() && this.tasks.hasTaskBar,
    }),
    new CityEntry({
      make: () => new SecondMainTaskView(),
      aboveBottom: ABOVE_BOTTOM,
      isWanted: () => this.isMainTaskViewOpen() && !this.tasks.hasTaskBar,
    }),
  ];

  override listNotification(): void {
    this.addEventListener(EventName.MAIN_TASK_INIT_COMPLETE, () => {
      for (const entry of this.entries) entry.update();
    });
    this.addEventListener(EventName.OPEN_TASK_PANEL, ({ data: tab }) => this.open(tab));
    this.addEventListener(EventName.OPEN_DAILY_TASK_VIEW, () => this.open(TaskTab.DAILY));
    this.addEventListener(EventName.BOTTOM_ICON_CLICK, ({ data: id }) => {
      // Passes no tab, so the window keeps the one that it chose for itself.
      if (id === SystemIconID.MAIN_TASK) this.open();
    });
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data: id }) => {
      if (id === SystemIconID.DAILY_TASK_ICON) this.open(TaskTab.DAILY);
    });
    // Daily tasks are a tab of the same window, so both events close that one.
    for (const event of [EventName.CLOSE_TASK_PANEL, EventName.CLOSE_DAILY_TASK_VIEW]) {
      this.addEventListener(event, () => PopPanelManager.closePanel('task.TaskTabPanel'));
    }
    this.addEventListener(EventName.OPEN_DAILY_TASK_GET_REWARD_VIEW, ({ data: threshold }) =>
      PopPanelManager.creatPanel('task.DailyTaskGetRewardView', true)?.setData(threshold),
    );
  }

  override clear(): void {
    for (const entry of this.entries) entry.clear();
  }

  private isMainTaskViewOpen(): boolean {
    // Until the task data has been initialized neither entry is wanted, even if the function is
    // already open.
    return this.tasks.taskInitComplete && SystemOpenManager.getInstance().isSystempOpen(SystemIconID.MAIN_TASK);
  }

  private open(tab?: number): void {
    const window = PopPanelManager.creatPanel('task.TaskTabPanel', true);
    // Compared with undefined because TaskTab.DAILY is 0, which a plain truth test would take for
    // a missing tab.
    if (tab !== undefined) window?.setSelectIndex(tab);
  }
}
