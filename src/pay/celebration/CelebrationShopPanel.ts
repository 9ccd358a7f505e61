/*
 * Shows the celebration shop as a list of packs with a countdown. The panel takes both the list
 * and the remaining time from the manager, and each row asks the same manager whether the sale
 * still runs. Events rebuild the list while the page is active.
 */
import { AS_CLOCK, BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { LumScroller } from '#ui/list/LumScroller';
import { PackRow } from '../pack/PackRow';
import { rechargeType } from '../recharge/rechargeType';
import { CelebrationShopManager, type CelebrationStageCfgVo } from './CelebrationShopManager';

const TEXT_LIMIT = 52012;

const shop = () => CelebrationShopManager.getInstance();

class CelebrationShopItemView extends PackRow {
  constructor() {
    super(rechargeType.CELEBRATION_SHOP, 'skins.celebrationShopViewItemSkin');
  }

  protected get isRunning(): boolean {
    return shop().getSurplusTime() > 0;
  }

  protected override drawRow(pack: CelebrationStageCfgVo): void {
    super.drawRow(pack);
    // One purchase out of three allowed gives "1/3".
    this.gTxtProgress.htmlText = LanguageUtil.getLanguage(TEXT_LIMIT, `${pack.buyTimes}/${pack.buyLimit}`);
  }
}

/** The celebration's page with packs, which are sold until the celebration ends. */
export class CelebrationShopPanel extends BaseHallTabView {
  private readonly gList: LumScroller;

  constructor() {
    super(undefined, true);
    this.gCoolTimeType = AS_CLOCK;
    this.gList = this.addList(CelebrationShopItemView);
  }

  override get surplusTime(): number {
    return shop().getSurplusTime();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_CELEBRATION_SHOP_PANEL_VIEW, this.updateView);
    // The order depends on prices, which the shop's own messages don't carry, so this event
    // rebuilds the list too.
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateView);
    this.updateView();
    // This stands outside `updateView`, which also runs after a purchase.
    this.gList.scrollToIndex(0);
  }

  protected override onCoolTimeHandler(): void {
    super.onCoolTimeHandler();
    // At 0 seconds left the whole celebration window is asked to close.
    if (!this.surplusTime) this.appDispatcher(EventName.CLOSE_KINGDOM_CELEBRATION_PANEL);
  }

  private updateView(): void {
    this.gList.updateData(shop().getRankStageConfVoList());
  }
}
