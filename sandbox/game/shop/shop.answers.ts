/*
 * Runs two kinds of shop page. Ordinary pages list the goods of the `shop` table, with counters of
 * the player's purchases against several limits; store pages offer wares drawn at random, each to
 * be bought once. Both kinds keep their state in `Shopping`, and the new day resets or redraws it.
 * Purchases check everything first, then charge, record, hand over the item and report a deed.
 * Requests go through `answer`, which turns refusals into the shop's own error message.
 */
import { rowsOf } from '#content/tables';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import type { BaseCmd, CommandClass } from '#core/wire/BaseCmd';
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
import { TEXT_SOLD_OUT } from '#pay/shop/texts';
import { addItems, charge, costsOf } from '../bag/items';
import { Chance } from '../Chance';
import { reportDeed } from '../deeds';
import { Schedule } from '../events/schedule';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { make } from '../records';
import { need, Refusal, Refused } from '../refusal';
import { DAY, midnightOf } from '../time';
import { COPPER_FOR_GOLD, dealWares } from './wares';

const GOODS = rowsOf<ShopRow>('shop');
const PAGES = rowsOf<{ isStore?: number }>('shopPage');
/**
 * The empty array makes `flatMap` drop the pages that aren't stores.
 */
const STORES = Object.keys(PAGES).flatMap((page) => (PAGES[Number(page)]?.isStore ? Number(page) : []));
const PARAM_REFRESH_PRICE = 366;
const STORE_SIZE = 8;
const DEAL_PRICE = 20;

declare module '../deeds' {
  interface DeedKinds {
    shopBuy: 'purchases in the item shop, of the page';
  }
}

class Shopping {
  /** The player's purchases, by the good's id. */
  readonly counts = new Map<number, PropShopInfoMsgVo>();
  /** The goods that the server has chosen for a page, by the page. */
  readonly stores = new Map<number, RefreshInfoMsgVo[]>();
  /** Random numbers of its own, so that a visit to the shop changes no other draw. */
  readonly chance = new Chance(6);
}

const shopping = (game: Game) => game.state(Shopping);

/** What a good's condition asks for, by its `cond_type`. */
const CONDITIONS: Readonly<Record<number, ((game: Game, value: number) => boolean) | undefined>> = {
  1: (game, level) => game.player.mainCityLv.value >= level,
  2: (game, type) => [...game.rules(Schedule).operate].some(([event, plan]) => plan.type === type && event.isRunning),
  3: (game, id) => [...game.rules(Schedule).hall].some(([event, plan]) => plan.id === id && event.isRunning),
};
/**
 * A `cond_type` without a function here, such as the default 0, leaves the good open. A `false`
 * from a condition still closes it, because `??` replaces only null and undefined.
 */
const isOpen = (game: Game, { cond_type = 0, cond_value = 0 }: ShopRow) =>
  CONDITIONS[cond_type]?.(game, cond_value) ?? true;

/**
 * Makes the good's record on first use and keeps it, so callers may change the returned object and
 * the change lasts.
 */
function countsOf(game: Game, id: number) {
  const counts = shopping(game).counts.get(id) ?? make(PropShopInfoMsgVo, { id });
  shopping(game).counts.set(id, counts);
  // Worked out on each call, because the city's level and the running events change between calls.
  counts.canBuy.value = Number(isOpen(game, need(GOODS[id])));
  return counts;
}

/**
 * Listing a page also creates the records of its goods, with `canBuy` up to date.
 */
const pageOf = (game: Game, page: number) =>
  Object.keys(GOODS).flatMap((id) => (GOODS[Number(id)]?.type === page ? countsOf(game, Number(id)) : []));
const tellPage = (game: Game, pageType: number) => game.send(M_SHOP_PANEL, { pageType, list: pageOf(game, pageType) });
const pay = (game: Game, type: number, count: number) => charge(game, costsOf([{ type, val: count }]));

/**
 * The first two wares are the hot sales at 60% of their worth; the rest cost 90%. Places 3 and 6
 * are sold for copper. A ware worth 60 costs 36 gold in first place, but 54 * 200 = 10,800 copper
 * in third. Rounding comes before the change into copper, so copper prices are multiples of 200.
 */
const deal = (game: Game) =>
  dealWares(shopping(game).chance, STORE_SIZE).map(([tId, count, worth], i) => {
    const isForCopper = i % 3 === 2;
    const payType = isForCopper ? MoneyType.COPPER_COIN_CONFIG : MoneyType.GOLD_COIN_CONFIG;
    const price = Math.round(worth * (i < 2 ? 0.6 : 0.9)) * (isForCopper ? COPPER_FOR_GOLD : 1);
    // Ids count from 1, and `answerActivityMallBuy` subtracts 1 to find the ware again.
    return make(RefreshInfoMsgVo, { id: i + 1, tId, count, payType, price, isHotSale: Number(i < 2) });
  });

function tellStore(game: Game, pageType: number): void {
  const { stores } = shopping(game);
  // Wares are dealt only if the page has none, so entering again shows the same ones, with those
  // already bought still marked.
  if (!stores.has(pageType)) stores.set(pageType, deal(game));
  const cost = { refreshCost: DEAL_PRICE, CostType: MoneyType.GOLD_COIN_CONFIG };
  game.send(M_ACTIVITY_MALL_PANEL, { pageType, ...cost, refreshInfoMsgVo: stores.get(pageType) });
}

/** The shop refuses by a message of its own. */
function answer<Command extends BaseCmd>(
  game: Game,
  Class: CommandClass<Command>,
  act: (command: Command) => void,
): void {
  game.on(Class, (command) => {
    try {
      act(command);
    } catch (error) {
      // Only refusals are meant for the player; other errors go on to the caller.
      if (!(error instanceof Refusal)) throw error;
      game.send(M_SHOP_ERROR, { code: error.textId });
    }
  });
}

function renew(game: Game): void {
  // Noon is used, not midnight, so that the UTC getters give the local date. At eight hours ahead
  // of UTC, local midnight is still 16:00 UTC on the day before, while noon is 04:00 UTC on the
  // right day.
  const date = new Date((midnightOf(game.now()) + DAY / 2) * 1000);
  const pages = new Set<number>();
  for (const counts of shopping(game).counts.values()) {
    // `allCount` isn't reset below, so a page from which something was ever bought is sent again
    // each day. The set sends it once, however many of its goods were bought.
    if (counts.allCount) pages.add(need(GOODS[counts.id]).type);
    counts.dayCount = 0;
    counts.cycle = 0;
    // Day 1 is Monday, so weekly counters restart then, and monthly ones on the first of the
    // month.
    if (date.getUTCDay() === 1) counts.weekCount = 0;
    if (date.getUTCDate() === 1) counts.mothcount = 0;
  }
  for (const page of pages) tellPage(game, page);
  // Must come before `tellStore`, which deals new wares only to pages that have none.
  shopping(game).stores.clear();
  for (const page of STORES) tellStore(game, page);
}

function answerShopBuy(game: Game, { id, count }: C_SHOP_BUY): void {
  const good = need(GOODS[id], Refused.GONE);
  const counts = countsOf(game, id);
  const limits = [
    ['dayCount', good.day_count],
    ['weekCount', good.week_count],
    ['mothcount', good.month_count],
    ['cycle', good.refresh_count],
    ['allCount', good.all_count],
  ] as const;
  // Without `is_batch` exactly one can be bought at a time. A batch limit of 0 or none falls back
  // to `count` itself, so the batch is then unlimited.
  need(count > 0 && count <= (good.is_batch ? good.batch_limit || count : 1));
  need(isOpen(game, good), Refused.NOT_MET);
  // A limit of 0 or none doesn't bind. With a limit of 5 and 3 already bought, 3 more would make 6
  // and are refused. All limits are checked before the charge.
  for (const [period, most] of limits) need(!most || counts[period] + count <= most, TEXT_SOLD_OUT);
  pay(game, good.pay_type, good.price * count);
  // All five counters rise, even those without a limit, since `renew` relies on `allCount`.
  for (const [period] of limits) counts[period] += count;
  addItems(game, [{ tid: good.item_data, count: (good.item_num ?? 1) * count }]);
  const { dayCount, weekCount, mothcount, cycle, allCount } = counts;
  game.send(M_SHOP_UPDATE, { pageType: good.type, id, dayCount, weekCount, mothcount, cycle, allCount });
  reportDeed(game, 'shopBuy', { count, of: good.type });
}

function answerShopRefresh(game: Game, { pageType: { value: page } }: C_SHOP_REFRESH): void {
  need(page === PropShopType.HERO_DECOMPOSE);
  charge(game, [{ tid: MoneyId.SOUL_JADE, count: parameter(PARAM_REFRESH_PRICE) }]);
  // Only the limit per refresh starts again; the day, week, month and total counters stay.
  for (const counts of pageOf(game, page)) counts.cycle = 0;
  tellPage(game, page);
}

function answerActivityMallRefresh(game: Game, { pageType: { value: page } }: C_ACTIVITY_MALL_REFRESH): void {
  need(STORES.includes(page), Refused.GONE);
  pay(game, MoneyType.GOLD_COIN_CONFIG, DEAL_PRICE);
  // Dropping the old wares makes `tellStore` deal new ones, which also clears the marks of what
  // was bought.
  shopping(game).stores.delete(page);
  tellStore(game, page);
}

function answerActivityMallBuy(game: Game, { pageType: { value: page }, id }: C_ACTIVITY_MALL_BUY): void {
  // An id outside the list, or a page without wares, gives undefined and is refused as gone.
  const good = need(shopping(game).stores.get(page)?.[id - 1], Refused.GONE);
  need(!good.isBuy.value, TEXT_SOLD_OUT);
  pay(game, good.payType.value, good.price);
  // Set on the stored ware itself, so it stays sold out until the page is dealt again.
  good.isBuy.value = 1;
  addItems(game, [{ tid: good.tId, count: good.count.value }]);
  tellStore(game, page);
  reportDeed(game, 'shopBuy', { of: page });
}

export default function shop(game: Game): void {
  // The client doesn't ask for these pages by itself, so they are sent here.
  game.onEnter(() => {
    for (const page of STORES) tellStore(game, page);
  });

  game.onNewDay(() => renew(game));

  answer(game, C_SHOP_PANEL, ({ pageType }) => tellPage(game, pageType.value));
  answer(game, C_SHOP_BUY, (command) => answerShopBuy(game, command));
  answer(game, C_SHOP_REFRESH, (command) => answerShopRefresh(game, command));
  answer(game, C_ACTIVITY_MALL_REFRESH, (command) => answerActivityMallRefresh(game, command));
  answer(game, C_ACTIVITY_MALL_BUY, (command) => answerActivityMallBuy(game, command));
}
