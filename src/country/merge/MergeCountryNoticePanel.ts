/*
 * Shows the open notices as tabs, with one page below them at a time. `show` fetches the notices
 * and builds the tabs, and `showPage` creates the page class registered for the type of the chosen
 * notice. Tabs and pages share the order of `gNotices`, so one index serves both.
 */
import { OperateActivityManager } from '#activity/operate/OperateActivityManager';
import type { OperateActivityVo } from '#activity/operate/OperateActivityVo';
import { TEXT_EVENT_OVER } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar, WIDE_TABS } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';

const TITLE = 324;

/** The window with the notices of merges and seasons, each on a page of its own. */
export class MergeCountryNoticePanel extends PopPanel {
  gPagePlace: Group;
  private gTabs: TabBar;
  private gNotices: OperateActivityVo[];

  constructor() {
    super('skins.mergeCountryNoticePanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gTabs = this.addChild(new TabBar(WIDE_TABS.gap, 'page'));
    this.gTabs.position.set(20, 72);
    this.gTabs.setScrollerSize(600, 60);
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, () => this.showPage(this.gTabs.index));
  }

  show(index = 0): void {
    // Reversed, so the last notice of the manager gets the first tab.
    this.gNotices = OperateActivityManager.getInstance().getAllOpenMergeCountryNoticeData().reverse();
    if (!this.gNotices.length) {
      // The icon may still be visible, as it is only removed with the next message about activities.
      Message.say(TEXT_EVENT_OVER);
      return;
    }
    this.open();
    this.gTabs.setTabs(this.gNotices.map(({ name }) => new TabData(WIDE_TABS.width, name)));
    // An index without a notice falls back to the first page: with two notices, `show(5)` opens
    // page 0.
    this.showPage(this.gNotices[index] ? index : 0);
  }

  private showPage(index: number): void {
    const notice = this.gNotices[index];
    const View = OperateActivityManager.getInstance().getClassByType(notice.activityType);
    this.gTabs.changeIndexOnly(index);
    // The old page goes before the class is checked, so a type without a page leaves the place
    // empty instead of showing the previous notice under the new tab.
    this.gPagePlace.removeChildren();
    if (!View) return;
    const page = new View();
    page.anchors = { top: 0, bottom: 0 };
    this.gPagePlace.addChild(page).setData(notice);
  }
}
