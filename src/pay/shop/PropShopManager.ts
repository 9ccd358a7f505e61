import { ConfigTable } from '#core/config/ConfigTable';
import { PropShopType } from '#core/const/PropShopType';
import { Manager } from '#core/state/Manager';
import type { M_ACTIVITY_MALL_PANEL, M_SHOP_PANEL, M_SHOP_UPDATE } from './messages';
import { PropShopConfigVo, type ShopRow } from './PropShopConfigVo';
import { PropShopLimitVo, RefreshStoreInfoVo, ShopPageVo } from './records';

/** From the longest period to the shortest: of two that leave as many, the longer is the one that holds. */
const LIMITS = [
  ['all', 'propAllLimitCount', 'hasBuyAllCount'],
  ['month', 'propMonthLimitCount', 'hasBuyMothcount'],
  ['week', 'propWeekLimitCount', 'hasBuyWeekCount'],
  ['day', 'propDayLimitCount', 'hasBuyDayCount'],
  ['cycle', 'propCycleLimitCount', 'hasBuyCycleCount'],
] as const;

export interface BuyLimit {
  readonly period: (typeof LIMITS)[number][0];
  readonly most: number;
  readonly left: number;
}

/** What a row needs to know of a good to show its price. */
export type PricedGood = Pick<PropShopConfigVo, 'propId' | 'payType' | 'propPrice'>;

/** Knows the shop's pages and goods, and how often the player has bought each. */
export class PropShopManager extends Manager {
  readonly pages = new ConfigTable(ShopPageVo, 'type');
  private readonly goods = this.kept(new Map<number, PropShopConfigVo[]>());
  private readonly counts = new Map<number, Map<number, PropShopLimitVo>>();
  private readonly stores = new Map<number, RefreshStoreInfoVo>();

  /** The pages of the shop window, by tab. */
  get allStoreTypes(): number[] {
    return this.pagesOf('shop');
  }

  get mergeSeasonShopTypes(): number[] {
    return this.pagesOf('mergeSeason');
  }

  get storePayTypes(): Readonly<Record<number, ShopPageVo | undefined>> {
    return Object.fromEntries(this.pages.all().map((page) => [page.type, page]));
  }

  parseConfigData(table: Readonly<Record<string, ShopRow>>): void {
    const { goods } = this;
    goods.clear();
    for (const [id, row] of Object.entries(table)) {
      if (!goods.has(row.type)) goods.set(row.type, []);
      goods.get(row.type)?.push(new PropShopConfigVo().parseData(Number(id), row));
    }
  }

  /** By rising id. */
  getShopVoArray(page: number): readonly PropShopConfigVo[] {
    return this.goods.get(page) ?? [];
  }

  getRedPacketItemList(page: number): readonly PropShopConfigVo[] {
    return this.getShopVoArray(page);
  }

  getStorePageInfo(page: number): Readonly<Record<number, PropShopConfigVo>> {
    return Object.fromEntries(this.getShopVoArray(page).map((good) => [good.id, good]));
  }

  getPropShopInfoByPropId(page: number, tid: number): PropShopConfigVo | null {
    return this.getShopVoArray(page).find(({ propId }) => propId === tid) ?? null;
  }

  /** The offer for an item that the player needs right now; `OPEN_PROPSHOPBUY_VIEW` takes it. */
  fastBuyOffer(tid: number): PropShopConfigVo | null {
    return this.getPropShopInfoByPropId(PropShopType.FAST_BUY, tid);
  }

  hasCounts(page: number): boolean {
    return this.counts.has(page);
  }

  getHasBuyNum(page: number, id: number): PropShopLimitVo | null {
    return this.counts.get(page)?.get(id) ?? null;
  }

  /** The limit that leaves the fewest purchases; null for a good without any. */
  limitOf(good: PropShopConfigVo): BuyLimit | null {
    const bought = this.getHasBuyNum(good.type, good.id);
    let tightest: BuyLimit | null = null;
    for (const [period, limit, count] of LIMITS) {
      const most = good[limit];
      const left = Math.max(0, most - (bought?.[count] ?? 0));
      if (most > 0 && (!tightest || left < tightest.left)) tightest = { period, most, left };
    }
    return tightest;
  }

  getHasReachMaxLimitCount(good: PropShopConfigVo): number {
    return Number(this.limitOf(good)?.left === 0);
  }

  /** Whether the server has said that the player doesn't meet the good's condition. */
  isLocked({ type, id }: PropShopConfigVo): boolean {
    return this.getHasBuyNum(type, id)?.canBuy === false;
  }

  /** The pages with a good whose condition the player hadn't met when the server spoke of it. */
  get lockedPages(): number[] {
    return [...this.counts.keys()].filter((page) => this.getShopVoArray(page).some((good) => this.isLocked(good)));
  }

  getRefreshStoreData(page: number): RefreshStoreInfoVo | null {
    return this.stores.get(page) ?? null;
  }

  takeCounts({ pageType, list }: M_SHOP_PANEL): void {
    this.counts.set(pageType.value, new Map(list.map((record) => [record.id, new PropShopLimitVo().setData(record)])));
  }

  takePurchase(message: M_SHOP_UPDATE): void {
    const counts = this.counts.get(message.pageType.value);
    counts?.set(message.id, (counts.get(message.id) ?? new PropShopLimitVo()).setData2(message));
  }

  takeStore(message: M_ACTIVITY_MALL_PANEL): void {
    this.stores.set(message.pageType.value, new RefreshStoreInfoVo().parseData(message));
  }

  private pagesOf(window: ShopPageVo['window']): number[] {
    return this.pages.all().flatMap((page) => (page.window === window ? page.type : []));
  }
}
