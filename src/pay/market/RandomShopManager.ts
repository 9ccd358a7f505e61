import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { listParam } from '#core/config/param';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { secondsUntil } from '#core/state/secondsUntil';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { type M_RANDOM_SHOP_INFO, MarketParam, ON_SALE } from './messages';

/** Seconds that an order may take to the server. */
const ORDER_TIME = 2;

export interface RandomShopItemVo {
  /** The good's place in the market. */
  readonly id: number;
  readonly tid: number;
  readonly count: number;
  readonly costTid: number;
  readonly oldPrice: number;
  readonly newPrice: number;
  readonly state: number;
  readonly itemType: number;
}

/** The goods that the market offers now. */
export class RandomShopManager extends Manager {
  itemVoList: readonly RandomShopItemVo[] = [];
  /** How often the goods can still be replaced for free today, and how often that was paid for. */
  freeCount = 0;
  buyCount = 0;
  /** When the server replaces the goods by itself; 0 if it never does. */
  nextRefreshTime = 0;
  /** When the server last sent the goods. */
  private toldAt = 0;
  private wasOpened = false;
  private hasBubble = false;

  /** The red dot disappears once the player has opened the market. */
  set isOpenPanel(value: boolean) {
    this.wasOpened = value;
    this.checkBubble();
  }

  /**
   * Whether the server may have replaced the goods without the client knowing yet, for example while the phone slept, or
   * may do so before an order arrives. An order would then buy another good.
   */
  get isChanging(): boolean {
    const { nextRefreshTime, toldAt } = this;
    return toldAt < nextRefreshTime && secondsUntil(nextRefreshTime) <= ORDER_TIME;
  }

  /** The price in gold for replacing the goods. After the last price in the list it stays the same. */
  get dealPrice(): number {
    const prices = listParam(MarketParam.DEAL_PRICES);
    return prices[this.buyCount] || (prices[prices.length - 1] ?? 0);
  }

  updateInfo({ itemList, freeCount, buyCount, nextRefreshTime }: M_RANDOM_SHOP_INFO): void {
    this.itemVoList = itemList.map((item) => ({
      ...item,
      id: item.id.value,
      state: item.state.value,
      itemType: item.itemType.value,
    }));
    this.freeCount = freeCount.value;
    this.buyCount = buyCount.value;
    this.nextRefreshTime = nextRefreshTime;
    this.toldAt = GameManager.getInstance().clientTime;
    GameDispatcher.send(EventName.RANDOM_SHOP_INFO_UPDATE);
    this.checkBubble();
  }

  checkItemCanBuy(): boolean {
    return this.itemVoList.some(
      ({ state, costTid, newPrice }) =>
        state === ON_SALE && MoneyUtil.judgeMeetMoneyCountByTid(costTid, newPrice, false, false),
    );
  }

  checkBubble(): void {
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.RANDOM_SHOP);
    const hasBubble = !this.wasOpened && isOpen && this.checkItemCanBuy();
    if (hasBubble === this.hasBubble) return;
    this.hasBubble = hasBubble;
    MainCityManager.getInstance().setMapRedBubble(MainCityMapId.MARKET, Number(hasBubble));
  }
}
