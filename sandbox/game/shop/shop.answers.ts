import { rowsOf } from '#content/tables';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import {
  C_ACTIVITY_MALL_BUY,
  C_ACTIVITY_MALL_REFRESH,
  C_SHOP_BUY,
  C_SHOP_PANEL,
  C_SHOP_REFRESH,
  M_ACTIVITY_MALL_PANEL,
  M_SHOP_ERROR,
  M_SHOP_PANEL,
  M_SHOP_UPDATE,
  PropShopInfoMsgVo,
  RefreshInfoMsgVo,
} from '#pay/shop/messages';
import type { ShopRow } from '#pay/shop/PropShopConfigVo';
import { addItems, charge, costsOf } from '../bag/items';
import { Chance } from '../Chance';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { make } from '../records';
import { need, Refusal, Refused } from '../refusal';
import { DAY, midnightOf } from '../time';
import { COPPER_FOR_GOLD, dealWares } from './wares';

const GOODS = rowsOf<ShopRow>('shop');
const PAGES = rowsOf<{ isStore?: number }>('shopPage');
const STORES = Object.keys(PAGES).flatMap((page) => (PAGES[Number(page)]?.isStore ? Number(page) : []));
const PARAM_REFRESH_PRICE = 366;
const TEXT_SOLD_OUT = 7602102;
const CONDITION_LEVEL = 1;
const STORE_SIZE = 8;
const DEAL_PRICE = 20;

declare module '../deeds' {
  interface DeedKinds {
    shopBuy: 'purchases in the item shop, of the page';
  }
}

class Shopping {
  /** By good. */
  readonly counts = new Map<number, PropShopInfoMsgVo>();
  /** By page. */
  readonly stores = new Map<number, RefreshInfoMsgVo[]>();
  /** His own, so that a visit to the shop changes no other draw. */
  readonly chance = new Chance(6);
}

export default function shop(game: Game): void {
  const shopping = () => game.state(Shopping);
  const isOpen = ({ cond_type, cond_value = 0 }: ShopRow) =>
    cond_type !== CONDITION_LEVEL || game.player.mainCityLv.value >= cond_value;
  const countsOf = (id: number) => {
    const counts = shopping().counts.get(id) ?? make(PropShopInfoMsgVo, { id });
    shopping().counts.set(id, counts);
    counts.canBuy.value = Number(isOpen(need(GOODS[id])));
    return counts;
  };
  const pageOf = (page: number) =>
    Object.keys(GOODS).flatMap((id) => (GOODS[Number(id)]?.type === page ? countsOf(Number(id)) : []));
  const tellPage = (pageType: number) => game.send(M_SHOP_PANEL, { pageType, list: pageOf(pageType) });
  const pay = (type: number, count: number) => charge(game, costsOf([{ type, val: count }]));

  const deal = () =>
    dealWares(shopping().chance, STORE_SIZE).map(([tId, count, worth], i) => {
      const isForCopper = i % 3 === 2;
      const payType = isForCopper ? MoneyType.COPPER_COIN_CONFIG : MoneyType.GOLD_COIN_CONFIG;
      const price = Math.round(worth * (i < 2 ? 0.6 : 0.9)) * (isForCopper ? COPPER_FOR_GOLD : 1);
      return make(RefreshInfoMsgVo, { id: i + 1, tId, count, payType, price, isHotSale: Number(i < 2) });
    });
  const tellStore = (pageType: number) => {
    const { stores } = shopping();
    if (!stores.has(pageType)) stores.set(pageType, deal());
    const cost = { refreshCost: DEAL_PRICE, CostType: MoneyType.GOLD_COIN_CONFIG };
    game.send(M_ACTIVITY_MALL_PANEL, { pageType, ...cost, refreshInfoMsgVo: stores.get(pageType) });
  };

  /** The shop has a refusal of its own. */
  const answer: Game['on'] = (Class, act) =>
    game.on(Class, (command) => {
      try {
        act(command);
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        game.send(M_SHOP_ERROR, { code: error.textId });
      }
    });

  // The client doesn't ask for them.
  game.onEnter(() => STORES.forEach(tellStore));

  game.onNewDay(() => {
    const date = new Date((midnightOf(game.now()) + DAY / 2) * 1000);
    const pages = new Set<number>();
    for (const counts of shopping().counts.values()) {
      if (counts.allCount) pages.add(need(GOODS[counts.id]).type);
      counts.dayCount = 0;
      counts.cycle = 0;
      if (date.getUTCDay() === 1) counts.weekCount = 0;
      if (date.getUTCDate() === 1) counts.mothcount = 0;
    }
    pages.forEach(tellPage);
    shopping().stores.clear();
    STORES.forEach(tellStore);
  });

  answer(C_SHOP_PANEL, ({ pageType }) => tellPage(pageType.value));

  answer(C_SHOP_BUY, ({ id, count }) => {
    const good = need(GOODS[id], Refused.GONE);
    const counts = countsOf(id);
    const limits = [
      ['dayCount', good.day_count],
      ['weekCount', good.week_count],
      ['mothcount', good.month_count],
      ['cycle', good.refresh_count],
      ['allCount', good.all_count],
    ] as const;
    need(count > 0 && count <= (good.is_batch ? good.batch_limit || count : 1));
    need(isOpen(good), Refused.NOT_MET);
    for (const [period, most] of limits) need(!most || counts[period] + count <= most, TEXT_SOLD_OUT);
    pay(good.pay_type, good.price * count);
    for (const [period] of limits) counts[period] += count;
    addItems(game, [{ tid: good.item_data, count: (good.item_num ?? 1) * count }]);
    const { dayCount, weekCount, mothcount, cycle, allCount } = counts;
    game.send(M_SHOP_UPDATE, { pageType: good.type, id, dayCount, weekCount, mothcount, cycle, allCount });
    reportDeed(game, 'shopBuy', { count, of: good.type });
  });

  answer(C_SHOP_REFRESH, ({ pageType: { value: page } }) => {
    need(page === PropShopType.HERO_DECOMPOSE);
    charge(game, [{ tid: MoneyId.SOUL_JADE, count: parameter(PARAM_REFRESH_PRICE) }]);
    for (const counts of pageOf(page)) counts.cycle = 0;
    tellPage(page);
  });

  answer(C_ACTIVITY_MALL_REFRESH, ({ pageType: { value: page } }) => {
    need(STORES.includes(page), Refused.GONE);
    pay(MoneyType.GOLD_COIN_CONFIG, DEAL_PRICE);
    shopping().stores.delete(page);
    tellStore(page);
  });

  answer(C_ACTIVITY_MALL_BUY, ({ pageType: { value: page }, id }) => {
    const good = need(shopping().stores.get(page)?.[id - 1], Refused.GONE);
    need(!good.isBuy.value, TEXT_SOLD_OUT);
    pay(good.payType.value, good.price);
    good.isBuy.value = 1;
    addItems(game, [{ tid: good.tId, count: good.count.value }]);
    tellStore(page);
    reportDeed(game, 'shopBuy', { of: page });
  });
}
