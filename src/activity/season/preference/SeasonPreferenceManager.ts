import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { cheapestFirst } from '#pay/pack/cheapestFirst';
import { isSoldOut, limitOf, type Pack } from '#pay/pack/packs';
import { rechargeType } from '#pay/recharge/rechargeType';
import type {
  M_SEASON_SHOP_CFG,
  M_SEASON_SHOP_INFO,
  M_SEASON_SHOP_MY_INFO,
  SeasonFirstPayInfoVo,
  SeasonShopItemVo,
  SeasonShopStageVo,
} from '../messages';

/** Packs that are sold for money while the season runs. */
export class SeasonPreferenceManager extends Manager {
  private stages: readonly SeasonShopStageVo[] = [];
  private bought: readonly SeasonShopItemVo[] = [];
  private info: SeasonFirstPayInfoVo | null = null;

  onSeasonReturnCfgHandler({ stageList }: M_SEASON_SHOP_CFG): void {
    // For this server a limit of 0 means that the pack isn't sold. `Pack` would take it for no limit at all.
    this.stages = stageList.filter(({ limit }) => limit > 0);
    GameDispatcher.send(EventName.UPDATE_SEASON_PREFERENCE_VIEW);
  }

  onBaseInfoHandler(info: M_SEASON_SHOP_INFO): void {
    this.info = info;
  }

  onMyInfoHandler({ buyList }: M_SEASON_SHOP_MY_INFO): void {
    this.bought = buyList;
    GameDispatcher.send(EventName.UPDATE_SEASON_PREFERENCE_VIEW);
  }

  /** Sorted by price, with sold-out packs at the end. */
  getConfigList(): Pack[] {
    const packs = this.stages.map(
      ({ itemId, limit, awardList }, index): Pack => ({
        index,
        itemId: `${itemId}`,
        buyLimit: limitOf(limit),
        buyTimes: this.getInfoByItemId(itemId)?.buyCount ?? 0,
        rewardList: awardList,
      }),
    );
    return cheapestFirst(packs, rechargeType.SEASON_SHOP).sort((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)));
  }

  getInfoByItemId(id: number): SeasonShopItemVo | undefined {
    return this.bought.find(({ itemId }) => itemId === id);
  }

  getEndTime(): number {
    return this.info?.endTime ?? 0;
  }
}
