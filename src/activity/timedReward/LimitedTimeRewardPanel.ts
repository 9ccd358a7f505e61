/*
 * Builds one tab per goal type from the manager's map and keeps tabs and marks in step with it
 * while the window is open. New data rebuilds the tabs only if the set of types has changed; a
 * bubble event just redraws the marks.
 */
import { EventName } from '#core/bus/EventName';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { LimitedTimeRewardManager } from './LimitedTimeRewardManager';
import { LimitedTimeRewardTabView } from './LimitedTimeRewardTabView';

const TITLE = 7730100;

const manager = () => LimitedTimeRewardManager.getInstance();

/** The window with a tab for each type of goals. The server decides how many types there are, and names them. */
export class LimitedTimeRewardPanel extends PopTabPanel {
  /**
   * The goal type behind each tab, by tab index. It has to be replaced together with the tabs.
   */
  private gTypes: readonly number[];

  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override initClasss(): void {
    this.gClass = [LimitedTimeRewardTabView];
  }

  protected override initTabDatas(): void {
    const pages = [...manager().getRewardDataMap()].sort(([a], [b]) => a - b);
    this.gTypes = pages.map(([type]) => type);
    // All tabs share the single class in `gClass`, hence index 0 for each.
    this.gClassIndexs = this.gTypes.map(() => 0);
    this.makeTabs(pages.map(([, [first]]) => first.title));
  }

  override setIndex(index: number, _data: unknown = null, force = false, jump = false): void {
    // Passes the tab's type in place of the caller's data, in the list form that the page's `show`
    // unpacks.
    super.setIndex(index, [this.gTypes[index]], force, jump);
  }

  override active(): void {
    this.listen(manager(), EventName.INIT_LIMITED_TIME_REWARD_DATA, this.refreshTabs);
    this.listen(manager(), EventName.UPDATE_LIMITED_TIME_REWARD_BUBBLE, this.markTabs);
    this.refreshTabs();
    super.active();
  }

  private refreshTabs(): void {
    const types = [...manager().getRewardDataMap().keys()];
    // Types are unique map keys, so equal length plus every type being known means the same set.
    if (types.length !== this.gTypes.length || types.some((type) => !this.gTypes.includes(type))) {
      this.closeAllTab();
      // Marks that no tab is chosen, which makes the step below pick one for the new types.
      this.gCurIndex = -1;
      this.initTabDatas();
    }
    // Starts at the lowest type with something to claim. If none is lit, `indexOf` normally gives
    // -1 and `Math.max` turns that into the first tab.
    if (this.gCurIndex < 0) this.setIndex(Math.max(0, this.gTypes.indexOf(manager().getFirstBubbleEntryType() ?? 0)));
    this.markTabs();
  }

  private markTabs(): void {
    for (const [tab, type] of this.gTypes.entries()) this.markTab(tab, manager().getBubbleStateByEntryType(type));
  }
}
