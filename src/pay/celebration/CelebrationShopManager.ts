/*
 * Holds what the server has told about the celebration shop and turns it into rows for the page.
 * Packs, purchases and end time come in separate messages and are joined when the list is asked
 * for, so their order of arrival doesn't matter. Changed packs or purchases send an event that
 * redraws the page.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { cheapestFirst } from '../pack/cheapestFirst';
import type { Pack } from '../pack/packs';
import { rechargeType } from '../recharge/rechargeType';
import type {
  CelebrationStageMsgVo,
  M_CEREMONY_SHOP_CFG,
  M_CEREMONY_SHOP_INFO,
  M_CEREMONY_SHOP_MY_INFO,
} from './messages';

export type CelebrationStageCfgVo = Pack;

export class CelebrationShopManager extends Manager {
  private stages: readonly CelebrationStageMsgVo[] = [];
  private readonly bought = new Map<string, number>();
  private endTime = 0;

  onShopStageConfHandler({ stageList }: M_CEREMONY_SHOP_CFG): void {
    // For this server a limit of 0 means that the pack isn't sold.
    this.stages = stageList.filter(({ maxCount }) => maxCount.value > 0);
    GameDispatcher.send(EventName.UPDATE_CELEBRATION_SHOP_PANEL_VIEW);
  }

  onShopInfoHandler({ endTime }: M_CEREMONY_SHOP_INFO): void {
    this.endTime = endTime;
  }

  onShopMyInfoHandler({ hadBuyList }: M_CEREMONY_SHOP_MY_INFO): void {
    // The message replaces all counts, so a pack that it leaves out falls back to 0 purchases.
    this.bought.clear();
    for (const { itemId, hadCount } of hadBuyList) this.bought.set(itemId, hadCount.value);
    GameDispatcher.send(EventName.UPDATE_CELEBRATION_SHOP_PANEL_VIEW);
  }

  /**
   * It is 0 until the end time has arrived, and never negative.
   */
  getSurplusTime(): number {
    return Math.max(0, this.endTime - GameManager.getInstance().serverSec);
  }

  /** Sorted by price. Packs whose price isn't known yet come last. */
  getRankStageConfVoList(): CelebrationStageCfgVo[] {
    // `index` counts the packs left after the filter, before sorting.
    const packs = this.stages.map(
      ({ itemId, maxCount, awardList }, index): Pack => ({
        index,
        itemId,
        buyLimit: maxCount.value,
        buyTimes: this.bought.get(itemId) ?? 0,
        rewardList: awardList,
      }),
    );
    return cheapestFirst(packs, rechargeType.CELEBRATION_SHOP);
  }
}
