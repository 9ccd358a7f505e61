/*
 * Shows an introduction of several tabs in a single list that is filled anew when the tab changes.
 * `showPanel` stores the tabs and sets their buttons before it opens the panel, and `active` then
 * selects the first tab. The filling itself is done in `setIndex`.
 */
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { Frame } from '../window/Frame';
import { PopTabPanel } from '../window/PopTabPanel';
import { TabData } from '../window/TabData';
import { ComModuleManager } from './ComModuleManager';
import type { FunIntroduceItem } from './FunIntroduceItem';
import type { FunIntroduceTabVo } from './FunIntroducePanelVo';
import { fillIntroduction } from './introductionList';

const TITLE = 247;

/** Explains a function with pictures and texts on several tabs, which share one list. */
export class FunIntroductionTabPanel extends PopTabPanel {
  gScroller: Scroller;
  gGroup: Group;
  private gItems: FunIntroduceItem[];
  private gTabs: readonly FunIntroduceTabVo[];

  constructor() {
    super('skins.funIntroductionTabPanelSkin', Frame.DIALOG_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gItems = [];
    this.gTabs = [];
  }

  protected override initTabDatas(): void {
    // The tabs depend on the function, so they stay empty until `showPanel`; only the layout of
    // the bar is set here.
    this.gTabDatas = [];
    this.setTabBtnFormat(106, -10, 588, 73, false);
    this.gTabBarBg.width = 580;
    this.gTabBarBg.height = 61;
  }

  /** Opens at the first page of a function's introduction. */
  override showPanel(type: number): void {
    const vo = ComModuleManager.getInstance().getFunIntroducePanelVoByType(type);
    if (!vo) return;
    this.setImgTitle(vo.titldId);
    this.gTabs = vo.tabDataList;
    // The buttons keep the order of `gTabs`, since `setIndex` uses the same index for a button and
    // for its entries.
    this.gTabDatas = this.gTabs.map(({ tabName }) => new TabData(152, tabName, null, 63));
    this.gTabBtns.setTabs(this.gTabDatas);
    this.open();
  }

  override setIndex(index: number, _data: unknown = null, force = false, jump = false): void {
    // Choosing the current tab again does nothing unless `force` is set.
    if (!force && index === this.gCurIndex) return;
    this.gCurIndex = index;
    this.gTabBtns.changeIndexOnly(index);
    fillIntroduction(this.gScroller, this.gGroup, this.gItems, this.gTabs[index]?.voList ?? []);
    if (jump) this.jumpToSelectedTabButton();
  }

  override active(): void {
    super.active();
    // This has to be forced: `gCurIndex` may still be 0 from the last opening, and the list would
    // then keep the entries of the function shown before.
    this.setIndex(0, null, true);
  }
}
