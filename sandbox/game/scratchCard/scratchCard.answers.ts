/*
 * Runs the scratch card event: a sheet of nine places, each hiding a drawn prize, with one lucky
 * place that opens the way to a big award. Opening places, changing the sheet and taking the big
 * award each alter the state of the run and then send it whole. The sheet, the number of changes
 * and the gathered awards last for a run, while the free change is renewed daily. The shop beside
 * it trades shells for goods.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import {
  ALL_CARDS,
  C_AA_SCRATCHCARD_BIG_DRAW,
  C_AA_SCRATCHCARD_DO,
  C_AA_SCRATCHCARD_NEXT,
  C_AA_SCRATCHCARD_SHOP_BUY,
  M_AA_SCRATCHCARD_BIG_DRAW,
  M_AA_SCRATCHCARD_CFG,
  M_AA_SCRATCHCARD_DO,
  M_AA_SCRATCHCARD_INFO,
  M_AA_SCRATCHCARD_NEXT,
  M_AA_SCRATCHCARD_SHOP_BUY,
} from '#activity/scratchCard/messages';
import { TEXT_TAKE_FIRST } from '#activity/scratchCard/texts';
import { MoneyId } from '#core/money/MoneyId';
import type { Amount } from '../bag/Bag';
import { addItems, charge } from '../bag/items';
import { eventShop, shopGood } from '../drawShared/eventShop';
import { Draws, type Prize, prize, prizeRecord } from '../events/draws';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { need } from '../refusal';

interface Card extends Prize {
  /** The number of the picture on the card. */
  readonly image: number;
}

const { WHITE_SHELL, PRUPLE_SHELL: PURPLE_SHELL, COLORFUL_SHELL, GOLD_COIN } = MoneyId;
/**
 * Places are numbered from 1 to 9, not from 0.
 */
const GRID = 9;
const PRICE = 50;
/**
 * One ticket pays for a new sheet once the free change is used, and card 4 gives one as a prize.
 */
const TICKET = { tid: 110521, count: 1 };
/**
 * Kept for the lucky place: no entry of CARDS has this picture.
 */
const LUCKY_IMAGE = 9;

/**
 * The weight is a share of the total, so card 9 with 3000 of 10,000 stands for three draws in ten.
 */
const card = (id: number, image: number, tid: number, count: number, weight: number): Card => {
  return { ...prize(id, tid, count, weight), image };
};
/** The weights add up to ten thousand. */
const CARDS = [
  card(1, 1, GOLD_COIN, 200, 200),
  card(2, 3, 110054, 1, 300),
  card(3, 6, 110043, 1, 500),
  card(4, 7, TICKET.tid, 1, 500),
  card(5, 2, PURPLE_SHELL, 20, 1000),
  card(6, 1, GOLD_COIN, 30, 1500),
  card(7, 8, 111103, 1, 1500),
  card(8, 4, 110033, 1, 1500),
  card(9, 2, WHITE_SHELL, 30, 3000),
];
/** The big awards take turns. */
const BIG_AWARDS: readonly Amount[] = [
  { tid: COLORFUL_SHELL, count: 20 },
  { tid: 110055, count: 1 },
  { tid: 110057, count: 1 },
];
const GOODS = [
  shopGood(1, 110057, 1, COLORFUL_SHELL, 80, 1),
  shopGood(2, 110055, 1, COLORFUL_SHELL, 30, 3),
  shopGood(3, 110054, 1, PURPLE_SHELL, 60, 10),
  shopGood(4, 110043, 1, PURPLE_SHELL, 40, 10),
  shopGood(5, 110520, 1, PURPLE_SHELL, 30, 20),
  shopGood(6, 110053, 1, WHITE_SHELL, 60, 20),
  shopGood(7, 111103, 1, WHITE_SHELL, 40, 20),
  shopGood(8, 110033, 1, WHITE_SHELL, 20),
];

export default function scratchCard(game: Game): void {
  const type = OPERATE_ACTIVITY_TYPE.GUAGUALE;
  const event = operateEvent(game, {
    type,
    days: [1, 7],
    every: 14,
    // Uses shop and tellState, which are declared further down, so it must not be called before
    // the setup has passed them.
    tell: (): void => {
      game.send(M_AA_SCRATCHCARD_CFG, {
        costGold: PRICE,
        resetTid: TICKET.tid,
        awardList: CARDS.map(prizeRecord),
        shopList: shop.told,
      });
      tellState();
    },
  });
  const shop = eventShop(game, event, GOODS);
  const draws = new Draws(game, event, { of: type, pool: () => CARDS, fare: { gold: PRICE } });
  // The lucky place is fixed when the sheet is dealt, before anything is opened.
  const deal = () => ({ opened: new Map<number, number>(), lucky: game.chance.between(1, GRID), isTaken: false });
  // Changes and gathered awards stand beside the grid, so they outlive a change of sheet.
  const run = event.perRun(() => ({ grid: deal(), changes: 0, gathered: new Map<number, number>() }));
  const today = event.perDay(() => ({ free: 1 }));
  const hasWon = () => run().grid.opened.has(run().grid.lucky);
  // The award follows from the number of changes: with 4 changes, 4 % 3 = 1 picks the second. It
  // stays the same as long as the sheet does.
  const bigAward = () => BIG_AWARDS[run().changes % BIG_AWARDS.length];
  const cards = () => ({
    openList: [...run().grid.opened].map(([pos, image]) => ({ type: pos, value: image })),
    accAwardList: [...run().gathered].map(([tid, count]) => ({ tid, count })),
  });
  const tellState = () =>
    game.send(M_AA_SCRATCHCARD_INFO, {
      ...cards(),
      maxGridNum: GRID,
      freeNum: today().free,
      bigAward: [bigAward()],
      shopBuyList: shop.bought(),
      totalResetNum: run().changes,
      awardState: Number(run().grid.isTaken),
      isCanGet: Number(hasWon()),
    });
  // Adds up the awards by item, so that the client gets one sum for each.
  const gather = (awards: readonly Amount[]) => {
    const { gathered } = run();
    for (const { tid, count } of awards) gathered.set(tid, (gathered.get(tid) ?? 0) + count);
  };

  event.on(C_AA_SCRATCHCARD_DO, ({ pos: { value: pos } }) => {
    const { opened, lucky } = run().grid;
    const closed = Array.from({ length: GRID }, (_, at) => at + 1).filter((place) => !opened.has(place));
    // ALL_CARDS opens whatever is still closed. A place that is already open, or that isn't on the
    // sheet, leaves the list empty and nothing is drawn for it.
    const places = closed.filter((place) => pos === ALL_CARDS || place === pos);
    const won = draws.draw(places.length);
    const awardList = won.flatMap(({ awards }) => awards);
    // Prizes and places are matched by position in their lists. The lucky place shows its own
    // picture, yet the prize drawn for it is still in awardList.
    places.forEach((place, at) => void opened.set(place, place === lucky ? LUCKY_IMAGE : won[at].image));
    gather(awardList);
    game.send(M_AA_SCRATCHCARD_DO, { pos, awardList, ...cards() });
    tellState();
  });
  event.on(C_AA_SCRATCHCARD_NEXT, () => {
    // A sheet may be left before its lucky place is found, but not while its big award is waiting.
    need(!hasWon() || run().grid.isTaken, TEXT_TAKE_FIRST);
    if (today().free) today().free--;
    else charge(game, [TICKET]);
    run().grid = deal();
    // Counting the change also moves the big award on to the next in turn.
    run().changes++;
    game.send(M_AA_SCRATCHCARD_NEXT, {});
    tellState();
  });
  event.on(C_AA_SCRATCHCARD_BIG_DRAW, () => {
    // The award is given once for each sheet; isTaken goes back to false only when a new one is
    // dealt.
    need(hasWon() && !run().grid.isTaken);
    run().grid.isTaken = true;
    const awardList = [bigAward()];
    addItems(game, awardList);
    gather(awardList);
    game.send(M_AA_SCRATCHCARD_BIG_DRAW, { awardList });
    tellState();
  });
  event.on(C_AA_SCRATCHCARD_SHOP_BUY, ({ id }) => game.send(M_AA_SCRATCHCARD_SHOP_BUY, shop.buy(id)));
}
