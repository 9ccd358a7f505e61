/*
 * Switches between the displacement and the transfer page by a tab bar. Each change goes through
 * `setIndex`, which takes the former page off the display, builds the new one on its first use and
 * adds it. Built pages are kept in `gPages` and used again.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { HeroDisplaceTabView } from './HeroDisplaceTabView';
import { HeroTransferTabView } from './HeroTransferTabView';

/**
 * These three lists are parallel: the index of a tab selects its text, its page and its help, so a
 * new tab needs an entry in each.
 */
const TAB_TEXTS = [14093, 14094];
const PAGES = [HeroDisplaceTabView, HeroTransferTabView];
const HELP_IDS = [2024, 2031];

/** The page of the cultivation window for displacing and for transfers, each with its own tab. */
export class HeroOperateTabView extends PopTabView {
  gTabGroup: Group;
  gGroupBar: Group;
  gBtnHelp: SimpleButton;
  private gTabBar: TabBar;
  private readonly gPages: PopTabView[] = [];
  private gRoom = 0;

  constructor() {
    super('skins.heroOperateTabViewSkin');
  }

  protected override configUI(): void {
    this.gTabBar = this.gGroupBar.addChild(new TabBar(4, 'page'));
    this.gTabBar.setTabs(TAB_TEXTS.map((id) => new TabData(214, LanguageUtil.getLanguage(id))));
    this.gTabBar.addEventListener(TabBar.TAB_CHANGE, () => this.setIndex(this.gTabBar.index));
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP_IDS[this.gTabBar.index]));
  }

  override grow(room: number): void {
    super.grow(room);
    // Remembered for pages that are built later, which `setIndex` then grows to the same room.
    this.gRoom = room;
    // `for...of` also visits the gap left if a later page is built before an earlier one, hence
    // the `?.`.
    for (const page of this.gPages) page?.grow(room);
  }

  setIndex(index: number): void {
    this.leavePage();
    // TAB_CHANGE calls `setIndex`, so the bar has to be moved here without setting off that event
    // again.
    this.gTabBar.changeIndexOnly(index);
    if (!this.gPages[index]) {
      this.gPages[index] = new PAGES[index]();
      this.gPages[index].grow(this.gRoom);
    }
    this.gTabGroup.addChild(this.gPages[index]);
  }

  override active(): void {
    super.active();
    // The window opens on the displacement page, whichever tab was left open.
    this.setIndex(0);
  }

  override deActive(): void {
    super.deActive();
    this.leavePage();
  }

  private leavePage(): void {
    for (const page of this.gPages) page?.removeFromParent();
  }
}
