import { ConfigTable } from '#core/config/ConfigTable';
import { PropShopType } from '#core/const/PropShopType';
import { Manager } from '#core/state/Manager';
import type { M_ACTIVITY_MALL_PANEL, M_SHOP_PANEL, M_SHOP_UPDATE } from './messages';
import { PropShopConfigVo, type ShopRow } from './PropShopConfigVo';
import { PropShopLimitVo, RefreshStoreInfoVo, ShopPageVo } from './records';

/**
 * Sorted from the longest period. If two limits allow the same number of purchases, the first one in this list is
 * shown.
 */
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

/** What a row needs to show a good's price. */
export type PricedGood = Pick<PropShopConfigVo, 'propId' | 'payType' | 'propPrice'>;

/** The pages and goods of the shop, and how often the player has bought each good. */
export class PropShopManager extends Manager {
  readonly pages = new ConfigTable(ShopPageVo, 'type');
  /** The next list of goods is scrolled to this item. 0 leaves it at its top. */
  sought = 0;
  private readonly goods = this.kept(new Map<number, PropShopConfigVo[]>());
  private readonly counts = new Map<number, Map<number, PropShopLimitVo>>();
  private readonly stores = new Map<number, RefreshStoreInfoVo>();

  /** The pages with a tab in the shop window. */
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

  /** Sorted by id. */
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

  /** The good for buying an item wherever it is missing. `OPEN_PROPSHOPBUY_VIEW` opens its dialog. */
  fastBuyOffer(tid: number): PropShopConfigVo | null {
    return this.getPropShopInfoByPropId(PropShopType.FAST_BUY, tid);
  }

  hasCounts(page: number): boolean {
    return this.counts.has(page);
  }

  getHasBuyNum(page: number, id: number): PropShopLimitVo | null {
    return this.counts.get(page)?.get(id) ?? null;
  }

  /** The limit that allows the fewest further purchases; null if the good has no limit. */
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

  /** True if the player doesn't meet the good's condition. Only the server knows that. */
  isLocked({ type, id }: PropShopConfigVo): boolean {
    return this.getHasBuyNum(type, id)?.canBuy === false;
  }

  /** The pages with locked goods. They are asked for again when the main city rises, as that may unlock goods. */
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
