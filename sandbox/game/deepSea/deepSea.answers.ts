/*
 * Runs a draw event in which the player alternates between a normal and an advanced prize pool,
 * with a coin shop beside it. The setup function joins the event, the draws and the shop, and its
 * handlers answer draws and purchases. How far the player has come is kept per run, and that
 * decides both the pool of the next draw and the number of draws left in the stage. The same
 * snapshot of progress goes out with the event's info and with each draw's reply, so the two can't
 * disagree.
 */
import {
  C_AA_DEEP_SEA_LOTTERY,
  C_AA_DEEP_SEA_SHOP_BUY,
  DrawPool,
  M_AA_DEEP_SEA_CFG,
  M_AA_DEEP_SEA_INFO,
  M_AA_DEEP_SEA_LOTTERY,
  M_AA_DEEP_SEA_SHOP_BUY,
} from '#activity/deepSea/messages';
import { TEXT_TOO_FEW_LEFT } from '#activity/deepSea/texts';
import { DrawKind } from '#activity/drawShared/messages';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { MoneyId } from '#core/money/MoneyId';
import { eventShop, shopGood } from '../drawShared/eventShop';
import { Draws, prize, prizeRecord } from '../events/draws';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { need } from '../refusal';

const { CU_DEEP_SEA_COIN: COPPER, AG_DEEP_SEA_COIN: SILVER, AU_DEEP_SEA_COIN: GOLD } = MoneyId;
/**
 * Both the price told to the client and the fare charged by the draws come from here, so they
 * change together.
 */
const TICKET = { tid: 110520, count: 1 };
const CYCLE = 30;
/**
 * The advanced draws earned by a cycle's 30 normal ones: cycle 1 takes 30 + 10 = 40 draws, cycle 3
 * takes 30 + 20 = 50. The ranges must leave no gap, because a cycle outside them has no length.
 */
const CYCLES = [
  { min: 1, max: 2, superNum: 10 },
  { min: 3, max: 999, superNum: 20 },
];

/** The weights of a pool add up to ten thousand. */
const NORMAL = [
  prize(1, 110055, 1, 50, 1),
  prize(2, 110054, 1, 250, 2),
  prize(3, SILVER, 10, 800, 8),
  prize(4, 110043, 1, 400, 3),
  prize(5, 110034, 1, 500, 3),
  prize(6, 111103, 2, 1000, 6),
  prize(7, 110053, 1, 1000, 6),
  prize(8, COPPER, 20, 3000),
  prize(9, 113009, 1, 1500),
  prize(10, 110033, 2, 1500),
];
/**
 * The ids start at 101 to stay apart from those of the normal pool: both pools are reported in one
 * list, and wins are looked up by id alone.
 */
const ADVANCED = [
  prize(101, 110057, 1, 300, 1),
  prize(102, 110055, 2, 700, 2),
  prize(103, GOLD, 10, 2000),
  prize(104, 110054, 3, 1500, 5),
  prize(105, 110043, 5, 1500, 5),
  prize(106, SILVER, 50, 4000),
];
const GOODS = [
  shopGood(1, 110057, 1, GOLD, 60, 1),
  shopGood(2, 110055, 1, GOLD, 20, 3),
  shopGood(3, 110054, 1, SILVER, 60, 10),
  shopGood(4, 110043, 1, SILVER, 40, 10),
  shopGood(5, 110034, 1, SILVER, 30, 20),
  shopGood(6, 110053, 1, COPPER, 60, 20),
  shopGood(7, 111103, 1, COPPER, 40, 20),
  shopGood(8, 110033, 1, COPPER, 20),
];

export default function deepSea(game: Game): void {
  const type = OPERATE_ACTIVITY_TYPE.DEEP_SEA_TREASURE;
  const event = operateEvent(game, {
    type,
    days: [1, 7],
    every: 14,
    // `shop`, `draws` and `way` are declared further down, so this must not run before the setup
    // has reached them.
    tell: (): void => {
      game.send(M_AA_DEEP_SEA_CFG, {
        normalAwardList: NORMAL.map(prizeRecord),
        superAwardList: ADVANCED.map(prizeRecord),
        cycleList: CYCLES,
        shopList: shop.told,
        costTid: TICKET.tid,
        costNum: TICKET.count,
      });
      game.send(M_AA_DEEP_SEA_INFO, { ...state(), shopBuyList: shop.bought() });
    },
  });
  const shop = eventShop(game, event, GOODS);
  /** How far the player is in a cycle, or in the advanced draws that follow it. */
  const way = event.perRun(() => ({ cycle: 1, done: 0, isAdvanced: false }));
  const length = () => {
    const { cycle, isAdvanced } = way();
    return isAdvanced ? need(CYCLES.find(({ min, max }) => min <= cycle && cycle <= max)).superNum : CYCLE;
  };
  const draws = new Draws(game, event, {
    of: type,
    // Asked through a function, so that a draw takes the pool of the stage the player is in at
    // that moment.
    pool: () => (way().isAdvanced ? ADVANCED : NORMAL),
    fare: { free: 1, ticket: TICKET },
  });
  const state = () => ({
    freeLotteryNum: draws.freeLeft,
    lotteryType: way().isAdvanced ? DrawPool.ADVANCED : DrawPool.NORMAL,
    cycle: way().cycle,
    cycleLotteryNum: way().done,
    cycleMaxNum: length(),
    // All prizes are listed, since the client keeps the old count of one that isn't.
    lotteryList: [...NORMAL, ...ADVANCED].map(({ id }) => ({ id, lotteryNum: draws.won(id) })),
    allLottery: draws.total,
  });

  event.on(C_AA_DEEP_SEA_LOTTERY, ({ type: { value: kind } }) => {
    const count = kind === DrawKind.TEN ? 10 : 1;
    // A draw may not run over the end of a stage, where the pool changes. With 25 of 30 done, ten
    // more would make 35 and are refused, while single draws still pass. Whatever kind isn't TEN
    // counts as one draw.
    need(way().done + count <= length(), TEXT_TOO_FEW_LEFT);
    const won = draws.draw(count);
    way().done += count;
    // The draw above must come first, as this step switches the pool. After 30 normal draws the
    // cycle stays and the advanced stage begins; after the advanced draws the cycle goes up and
    // the normal stage returns. Only that second switch refills the draws.
    if (way().done === length()) {
      const { cycle, isAdvanced } = way();
      Object.assign(way(), { cycle: isAdvanced ? cycle + 1 : cycle, done: 0, isAdvanced: !isAdvanced });
      if (isAdvanced) draws.refill();
    }
    // `state()` is read after the switch, so the reply to the last draw of a stage already shows
    // the next one.
    game.send(M_AA_DEEP_SEA_LOTTERY, { type: kind, ...state(), awardList: won.flatMap(({ awards }) => awards) });
  });
  event.on(C_AA_DEEP_SEA_SHOP_BUY, ({ id }) => game.send(M_AA_DEEP_SEA_SHOP_BUY, shop.buy(id)));
}
