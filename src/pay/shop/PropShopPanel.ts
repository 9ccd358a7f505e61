/*
 * Runs the shop window, whose tabs all follow from one list of page types. The manager's record of
 * each type supplies the tab's label, its view class and the function that unlocks it. When a tab
 * is selected, its index is turned into a page number and handed on, so the view knows which goods
 * to show.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Point } from '#engine/display/DisplayObject';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainUIController } from '#maincity/hud/MainUIController';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { PropShopManager } from './PropShopManager';
import { PropShopRefreshTabView } from './PropShopRefreshTabView';
import { PropShopTabView } from './PropShopTabView';
import type { ShopPageVo } from './records';

const TITLE = 7602101;

/** The shop's window, with a tab for each page. */
export class PropShopPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  /** The page of each tab. Other shop windows override this. */
  protected get pageTypes(): readonly number[] {
    return PropShopManager.getInstance().allStoreTypes;
  }

  showPage(tab: number): void {
    this.showPanel(tab);
    this.jumpToSelectedTabButton();
  }

  /** Passes the tab's page on as its data. */
  override setIndex(tab: number, _data: unknown = null, force = false, jump = false): void {
    // The page is looked up by index in `pageTypes`, while labels and view classes go by the index
    // in `pages`. The caller's own data is dropped.
    super.setIndex(tab, this.pageTypes[tab], force, jump);
  }

  /**
   * With `showMessage` the answer comes from `mayUse`, otherwise it is read from the function's
   * config. A function without a config counts as open.
   */
  override getTabIsOpen(tab: number, showMessage = false): boolean {
    const funId = this.pages[tab]?.funId ?? 0;
    return showMessage
      ? mayUse(funId)
      : (SystemOpenManager.getInstance().getSystempOpenConfigVo(funId)?.isOpened ?? true);
  }

  override getCloseTargetPos(): Point | null {
    return MainUIController.getInstance().getSceneIconPos(SystemIconID.MALL_ICON);
  }

  protected override initClasss(): void {
    this.gClass = this.pages.map(({ isStore }) => (isStore ? PropShopRefreshTabView : PropShopTabView));
  }

  protected override initTabDatas(): void {
    this.makeTabs(this.pages.map(({ tabName }) => tabName));
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.GET_WAY_TURN, this.close);
  }

  private get pages(): ShopPageVo[] {
    // A type without a record gets no tab. An override of `pageTypes` should therefore name only
    // types that have one, or later tabs no longer line up with `pageTypes`.
    return this.pageTypes.flatMap((type) => PropShopManager.getInstance().pages.get(type) ?? []);
  }
}
