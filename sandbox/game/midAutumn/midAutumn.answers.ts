/*
 * Runs a draw event in which the player moves through four lines of prizes. The tables are built
 * once at load, and `tell` sends them together with the player's counts. A draw picks from the
 * line where the player stands, and the last prize of a line moves him on. The total of draws also
 * opens the stage awards, and a shop sells goods besides, the draw ticket among them.
 */
import {
  C_AA_MID_AUTUMN_LOTTERY,
  C_AA_MID_AUTUMN_SHOP_BUY,
  C_AA_MID_AUTUMN_STAGE_DRAW,
  DrawPayment,
  M_AA_MID_AUTUMN_CFG,
  M_AA_MID_AUTUMN_INFO,
  M_AA_MID_AUTUMN_LOTTERY,
  M_AA_MID_AUTUMN_SHOP_BUY,
  M_AA_MID_AUTUMN_STAGE_DRAW,
} from '#activity/midAutumn/messages';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { MoneyId } from '#core/money/MoneyId';
import { eventShop, shopGood } from '../drawShared/eventShop';
import { Draws, type Prize } from '../events/draws';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';

const { GOLD_COIN: GOLD } = MoneyId;
const CAKE = { tid: 110524, count: 1 };
const BY_ITEM = { free: 1, ticket: CAKE };
const BY_GOLD = { gold: 80, goldLimit: 20 };

interface LinePrize extends Prize {
  readonly line: number;
  readonly sort: number;
  readonly jumpLine: number;
}

/** The last award of a line leads to the next one, and that of the last line back to the first. */
const LINES: readonly (readonly (readonly [tid: number, count: number, weight: number])[])[] = [
  [
    [113009, 1, 2000],
    [110033, 1, 2000],
    [111103, 1, 1800],
    [110032, 5, 1500],
    [110053, 1, 700],
    [110043, 1, 2000],
  ],
  [
    [113009, 3, 2000],
    [110033, 2, 2000],
    [111103, 2, 1800],
    [110034, 1, 1500],
    [110053, 2, 700],
    [110043, 2, 2000],
  ],
  [
    [110033, 3, 2200],
    [111103, 4, 2000],
    [110034, 2, 1800],
    [110053, 3, 1300],
    [110054, 1, 700],
    [110043, 3, 2000],
  ],
  [
    [111103, 8, 2200],
    [110034, 4, 2000],
    [110043, 5, 2000],
    [110054, 2, 1800],
    [110055, 1, 1000],
    [110057, 1, 1000],
  ],
];
/**
 * One flat list serves both uses: the client is sent all of it, and a draw filters it by line.
 */
const AWARDS = LINES.flatMap((prizes, at) =>
  prizes.map(([tid, count, weight], place): LinePrize => {
    const line = at + 1;
    const jumpLine = place === prizes.length - 1 ? (line % LINES.length) + 1 : 0;
    return { id: line * 100 + place + 1, awards: [{ tid, count }], weight, line, sort: place + 1, jumpLine };
  }),
);
const STAGES = [
  { id: 1, need: 5, awards: [{ tid: 110053, count: 2 }] },
  { id: 2, need: 15, awards: [{ tid: 110043, count: 5 }] },
  { id: 3, need: 30, awards: [{ tid: 110054, count: 3 }] },
  { id: 4, need: 60, awards: [{ tid: 110055, count: 2 }] },
  { id: 5, need: 100, awards: [{ tid: 110057, count: 2 }] },
];
const GOODS = [
  shopGood(1, CAKE.tid, 5, GOLD, 240, 4),
  shopGood(2, 110057, 1, GOLD, 1280, 1),
  shopGood(3, 110055, 1, GOLD, 480, 2),
  shopGood(4, 110054, 1, GOLD, 188, 5),
  shopGood(5, 110053, 2, GOLD, 98, 10),
  shopGood(6, 110043, 1, GOLD, 60, 10),
  shopGood(7, 110034, 1, GOLD, 48),
];

export default function midAutumn(game: Game): void {
  const type = OPERATE_ACTIVITY_TYPE.MID_AUTUMN;
  const event = operateEvent(game, {
    type,
    days: [1, 7],
    every: 14,
    // Reads `shop`, `place`, `draws` and `stages`, which are set further down, so it must not be
    // called before they are.
    tell: (): void => {
      game.send(M_AA_MID_AUTUMN_CFG, {
        awardList: AWARDS.map(({ awards: [item], ...award }) => ({ ...award, ...item, mustNum: 0 })),
        stageList: STAGES.map(({ id, need, awards }) => ({ id, num: need, awardList: awards })),
        shopList: shop.told,
        tid: CAKE.tid,
        count: CAKE.count,
        costGold: BY_GOLD.gold,
      });
      game.send(M_AA_MID_AUTUMN_INFO, {
        ...counts(),
        line: place().line,
        stageList: [...stages.taken()],
        shopBuyList: shop.bought(),
      });
    },
  });
  const shop = eventShop(game, event, GOODS);
  // Kept for each run, so a new run begins on the first line.
  const place = event.perRun(() => ({ line: 1 }));
  const draws = new Draws(game, event, {
    of: type,
    // A function and not a fixed list, because the line can change with each draw.
    pool: () => AWARDS.filter(({ line }) => line === place().line),
    fare: { ...BY_ITEM, ...BY_GOLD },
  });
  const stages = new Tiers(game, event, { rows: STAGES, progress: () => draws.total });
  const counts = () => ({
    freeLotteryNum: draws.freeLeft,
    goldLotteryNum: draws.goldLeft,
    allLotteryNum: draws.total,
  });

  event.on(C_AA_MID_AUTUMN_LOTTERY, ({ type: { value: kind } }) => {
    // Payment of any kind but GOLD goes by BY_ITEM, that is a free draw or a ticket.
    const [{ id, awards, jumpLine }] = draws.draw(1, { fare: kind === DrawPayment.GOLD ? BY_GOLD : BY_ITEM });
    // A `jumpLine` of 0 keeps the line. This comes before the reply, which tells the client the
    // line of the next draw.
    place().line = jumpLine || place().line;
    game.send(M_AA_MID_AUTUMN_LOTTERY, { type: kind, ...counts(), currentLine: place().line, awardList: awards, id });
  });
  event.on(C_AA_MID_AUTUMN_STAGE_DRAW, ({ id }) => {
    stages.claim(id);
    game.send(M_AA_MID_AUTUMN_STAGE_DRAW, { id });
    // The reply has just the id, so the state is sent again to show the stage as taken.
    event.tell();
  });
  event.on(C_AA_MID_AUTUMN_SHOP_BUY, ({ id }) => game.send(M_AA_MID_AUTUMN_SHOP_BUY, shop.buy(id)));
}
