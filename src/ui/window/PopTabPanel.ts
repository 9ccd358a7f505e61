import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { PopTabView } from '../base/PopTabView';
import { Frame } from './Frame';
import { PopPanel } from './PopPanel';
import { TabBar, WIDE_TABS } from './TabBar';
import { TabData } from './TabData';
import { tabFormat } from './tabFormats';

const TEXT_TAB = 13005;
const TAB_WIDTH = 174;
const TABS_Y = 67;
const BAR_WIDTH = 640;
const BAR_HEIGHT = 73;
/** The width that the ends of a stretched background take away from the tabs. */
const BAR_ENDS = 54;
const BAR_ALPHA = 0.8;
/** The width that the window's frame covers on each side. */
const FRAME = 2;
/** The size of the tabs if there are more than four. */
const NARROW_TABS = { width: 124, gap: -8 };

export type PageClass = new () => PopTabView;

/**
 * A window with tabs, each of which has a page. A subclass sets the tabs in `initTabDatas` and the classes of the pages
 * in `initClasss`. Both run in this constructor.
 */
export class PopTabPanel extends PopPanel {
  /** The container of the pages. */
  protected gTabGroup: Group;
  /** The container of the tab bar and its background. */
  protected gTabBtnGroup: Group;
  protected gTabBarBg: Image;
  protected gTabBtns: TabBar;
  protected gTabDatas: TabData[];
  protected gClass: PageClass[];
  /** For each tab, the index of its page's class in `gClass`. Needed only if several tabs share a class. */
  protected gClassIndexs?: number[];
  /** The page of each tab. A page is created when its tab is first selected. */
  protected gTabViews: (PopTabView | null)[];
  /** The index of the selected tab, or −1. */
  protected gCurIndex: number;
  protected gGap: number;
  protected gTabWidth: number;
  protected gTabHeight: number;
  protected gTabBgType: number;
  protected gAutoWidthTab: boolean;
  protected gIsCloseDisposeAllTab: boolean;

  constructor(skinName = '', frame: Frame = Frame.MAIN) {
    super(skinName, frame);
    this.gIsCloseDisposeAllTab = false;
    this.gCurIndex = -1;
    this.gTabViews = [];
    this.initTabUI();
  }

  /** Whether the pages are dropped after the window has been closed for a while. */
  set isCloseDisposeAllTab(value: boolean) {
    this.gIsCloseDisposeAllTab = value;
  }

  protected initTabUI(): void {
    this.gTabGroup = this.addChild(new Group());
    this.gTabBtnGroup = this.addChild(new Group());
    this.gTabBtnGroup.y = TABS_Y;
    this.gTabBarBg = this.gTabBtnGroup.addChild(new Image());
    this.initClasss();
    this.initTabDatas();
  }

  /** Override this to set the classes of the pages in `gClass`. */
  protected initClasss(): void {
    this.gClass = [PopTabView];
  }

  /**
   * Override this to create the tabs. Usually `makeTabs` is enough. For another look, set `gTabDatas` and call
   * `setTabBtnFormat`.
   */
  protected initTabDatas(): void {
    this.gTabDatas = [new TabData(TAB_WIDTH, LanguageUtil.getLanguage(TEXT_TAB))];
  }

  /**
   * Creates tabs with the usual look, below the title of a main window. Another call replaces them. A label is a text
   * or the id of one.
   */
  protected makeTabs(labels: readonly (number | string)[]): void {
    this.gTabBtns?.removeFromParent();
    const { width, gap } = labels.length > 4 ? NARROW_TABS : WIDE_TABS;
    const most = BAR_WIDTH - 2 * FRAME;
    const room = Math.min(most, labels.length * (width + gap) - gap);
    this.gTabDatas = labels.map(
      (label) => new TabData(width, typeof label === 'number' ? LanguageUtil.getLanguage(label) : label),
    );
    this.setTabBtnFormat(106, gap, most, BAR_HEIGHT, false);
    this.setScrollerSize(room);
    this.setTabBtnPos(FRAME, 47);
    this.setTabBtnsPos((most - room) / 2, 23);
  }

  /**
   * Creates the tab bar. `bgType` is the number of its background. If it is 0, there is none, and each tab has its own
   * background instead.
   */
  protected setTabBtnFormat(bgType = 9, gap = -8, width = BAR_WIDTH, height = BAR_HEIGHT, autoWidth = true): void {
    this.gTabBgType = bgType;
    this.gGap = gap;
    this.gTabWidth = autoWidth && tabFormat(bgType).stretched ? width - BAR_ENDS : width;
    this.gTabHeight = height;
    this.gAutoWidthTab = autoWidth;
    this.createTabBtns();
    this.initUIAfterTabUI();
  }

  protected createTabBtns(): void {
    this.gTabBtns = this.gTabBtnGroup.addChild(new TabBar(this.gGap, this.gTabBgType > 0 ? 'window' : 'page'));
    this.gTabBtns.setScrollerSize(this.gTabWidth, this.gTabHeight);
    this.gTabBtns.setTabs(this.gTabDatas);
    this.gTabBtns.addEventListener(TabBar.TAB_CHANGE, this.onTabChangeHandler, this);
    this.gTabViews.length = this.gTabBtns.length;
    if (this.gTabBgType > 0) this.applyFormat();
    this.setCloseBtnTop();
  }

  /** Runs when the tab bar has been created. */
  protected initUIAfterTabUI(): void {}

  /** Sets the size of the area for the tabs. */
  setScrollerSize(width = BAR_WIDTH, height = BAR_HEIGHT): void {
    this.gTabBtns.setScrollerSize(width, height);
  }

  /** Moves the tabs relative to their background. */
  setTabBtnsPos(x: number, y: number): void {
    this.gTabBtns.position.set(x, y);
  }

  /** Moves the tabs together with their background. */
  setTabBtnPos(x: number, y: number): void {
    this.gTabBtnGroup.position.set(x, y);
  }

  /** Moves the pages by this distance. */
  setTabGroupOffset(dx: number, dy: number): void {
    this.gTabGroup.x += dx;
    this.gTabGroup.y += dy;
  }

  /**
   * Shows the page of a tab. `force` also updates the page if it is already shown. `jump` scrolls the tab bar to the
   * tab.
   */
  setIndex(index: number, data: unknown = null, force = false, jump = false): void {
    if (!force && (!this.gTabDatas?.length || index === this.gCurIndex)) return;
    this.leavePage();
    this.gCurIndex = index;
    this.gTabBtns?.changeIndexOnly(index);
    this.gTabViews[index] ??= this.makePage(index);
    const page = this.gTabViews[index];
    if (page) {
      page.visible = true;
      page.show(data);
      if (!page.parent) this.gTabGroup.addChild(page);
      // The page becomes active only if the window is on the stage.
      else if (page.stage) page.onShow();
    }
    if (jump) this.jumpToSelectedTabButton();
  }

  /** Runs when the player selects a tab. */
  protected onTabChangeHandler(_event?: EngineEvent): void {
    const { index } = this.gTabBtns;
    if (this.getTabIsOpen(index, true)) this.setIndex(index);
    else this.gTabBtns.changeIndexOnly(this.gCurIndex);
  }

  /** Opens the window with this tab, unless the tab is locked. */
  showPanel(index: number, data: unknown = null, force = true): void {
    if (!this.getTabIsOpen(index, true)) return;
    this.setIndex(index, data, force);
    this.gTabBtns?.changeIndexOnly(this.gCurIndex);
    this.open();
  }

  /**
   * Whether the player can open the tab. A subclass can lock it. With `_showMessage`, it also has to tell the player
   * why.
   */
  getTabIsOpen(_index: number, _showMessage = false): boolean {
    return true;
  }

  /** Shows a lock on each locked tab. */
  refreshTabsOpenState(): void {
    for (let i = 0; i < (this.gTabBtns?.length ?? 0); i++) {
      if (this.getTabIsOpen(i, false)) this.gTabBtns.removeLockIcon(i);
      else this.gTabBtns.addLockIcon(i);
    }
  }

  jumpToSelectedTabButton(): void {
    this.gTabBtns?.jumpToSelectButton();
  }

  addTabBtnBubbleByIndex(index: number, dx = 0, dy = 0): void {
    this.gTabBtns.showTipIcon(index, '0', dx, dy);
  }

  removeTabBtnBubbleByIndex(index: number): void {
    this.gTabBtns.hidTipIcon(index);
  }

  /** Shows or hides a red dot on a tab. */
  protected markTab(index: number, marked: boolean): void {
    if (marked) this.addTabBtnBubbleByIndex(index);
    else this.removeTabBtnBubbleByIndex(index);
  }

  setTabBtnVisibleByIndex(index: number, visible: boolean): void {
    this.gTabBtns.setBtnVisibleByIndex(index, visible);
  }

  setTabBtnLabelByIndex(index: number, label: string): void {
    this.gTabBtns.setBtnLabByIndex(index, label);
  }

  updateTabBtnVisibleLayout(): void {
    this.gTabBtns.layoutVisibleBtn();
  }

  /** The page that is shown. */
  getShowTabView(): PopTabView | null {
    return this.gTabViews[this.gCurIndex] ?? null;
  }

  /** Drops all pages. */
  closeAllTab(): void {
    this.gTabViews.forEach((page, i) => {
      if (!page) return;
      page.visible = true;
      page.dispose();
      page.removeFromParent();
      this.gTabViews[i] = null;
    });
  }

  override closeDispose(): void {
    super.closeDispose();
    if (this.gIsCloseDisposeAllTab) this.closeAllTab();
  }

  override active(): void {
    super.active();
    this.refreshTabsOpenState();
    if (this.gCurIndex === -1) this.setIndex(0, null, false, true);
  }

  override deActive(): void {
    super.deActive();
    this.leavePage();
    this.gCurIndex = -1;
    // The pages are removed, since hidden pages would also become active when the window is opened again.
    for (const page of this.gTabViews) page?.removeFromParent();
  }

  override fitStage(): void {
    super.fitStage();
    for (const page of this.gTabViews) page?.grow(this.spareHeight);
  }

  private leavePage(): void {
    const page = this.getShowTabView();
    if (page?.stage) page.onHide();
    page?.hide();
  }

  private makePage(index: number): PopTabView | null {
    const Page = this.gClass[this.gClassIndexs?.length ? this.gClassIndexs[index] : index];
    if (!Page) return null;
    const page = new Page();
    page.tabIndex = index;
    page.grow(this.spareHeight);
    return page;
  }

  private applyFormat(): void {
    const { gTabBtnGroup, gTabBtns, gTabBarBg, gTabBgType } = this;
    const { x, y, barX, barY, opaque, untouchable, stretched } = tabFormat(gTabBgType);
    gTabBarBg.load('skin_bg_json', `skin_bg_${gTabBgType}_png`);
    gTabBarBg.alpha = opaque ? 1 : BAR_ALPHA;
    gTabBarBg.width = this.gWidth;
    gTabBtnGroup.position.set(x ?? gTabBtnGroup.x, y ?? gTabBtnGroup.y);
    gTabBtns.position.set(barX ?? gTabBtns.x, barY ?? gTabBtns.y);
    if (untouchable) gTabBtnGroup.touchEnabled = false;
    if (!stretched) return;
    gTabBarBg.scale9Grid = stretched.grid;
    gTabBarBg.width = this.gTabWidth + (this.gAutoWidthTab ? stretched.ends : 0);
    if (stretched.height) gTabBarBg.height = stretched.height;
    gTabBarBg.y = stretched.y ?? 0;
  }
}
