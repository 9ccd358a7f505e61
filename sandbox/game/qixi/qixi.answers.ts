/*
 * Runs an event in which the player chooses some awards, has them laid out among random ones on a
 * board of 25 cells, and wins the cells by drawing. A board goes from choosing to ready to in
 * play, and when all its cells are won, the next cycle begins with choosing again, up to the
 * third. The state of a run lies in `own()`, while `draws` takes its pool from the board there. So
 * each change of the cells comes before `draws.refill()`. The number of draws also opens the stage
 * awards.
 */
import { DrawKind } from '#activity/drawShared/messages';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import * as wire from '#activity/qixi/messages';
import { TEXT_ALL_WON, TEXT_CHOOSE_FIRST, TEXT_TOO_FEW_LEFT } from '#activity/qixi/texts';
import { MoneyId } from '#core/money/MoneyId';
import { charge } from '../bag/items';
import { eventShop, shopGood } from '../drawShared/eventShop';
import { Draws, type Prize, prize } from '../events/draws';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

const { ROMANTIC_LOVE: ROMANTIC, WARM_LOVE: WARM, FOREVER_LOVE: FOREVER } = MoneyId;
const { BoardStatus, CellStatus } = wire;
const SILK = { tid: 110547, count: 1 };
const CELLS = 25;
const CYCLES = 3;
/** The light runs for this many seconds before the client shows what was won. */
const LIGHT = 2;

/**
 * How many grand (`danNum`) and fine (`duoNum`) awards the player chooses in a cycle. Both rows
 * add up to five.
 */
const RULES = [
  { cycleMin: 1, cycleMax: 2, danNum: 1, duoNum: 4 },
  { cycleMin: 3, cycleMax: 3, danNum: 2, duoNum: 3 },
];
/**
 * Both ends of the cycle range are included.
 */
const choice = (id: number, [cycleMin, cycleMax]: readonly [number, number], tid: number, num: number) => {
  return { id, cycleMin, cycleMax, tid, num };
};
/**
 * The same item can stand in two rows: 110057 comes once in any cycle, or three times in the last
 * one only.
 */
const GRAND = [
  choice(1, [1, 3], 110402, 5),
  choice(2, [1, 3], 110401, 10),
  choice(3, [1, 2], 110055, 3),
  choice(4, [1, 3], 110057, 1),
  choice(5, [3, 3], 110057, 3),
];
const FINE = [
  choice(101, [1, 3], 111104, 2),
  choice(102, [1, 3], 110034, 3),
  choice(103, [1, 3], 110043, 3),
  choice(104, [1, 3], 110054, 2),
  choice(105, [1, 3], 110401, 2),
  choice(106, [1, 3], FOREVER, 20),
  choice(107, [1, 3], WARM, 60),
  choice(108, [1, 3], 110055, 1),
];
const usual = (id: number, tid: number, num: number, showWeight: number) => ({ id, tid, num, showWeight });
/** The weights add up to ten thousand. */
const USUAL = [
  usual(201, FOREVER, 5, 500),
  usual(202, 110054, 1, 500),
  usual(203, WARM, 15, 1000),
  usual(204, 110043, 1, 1000),
  usual(205, 110053, 1, 1000),
  usual(206, 111103, 1, 1500),
  usual(207, ROMANTIC, 40, 2000),
  usual(208, 110033, 1, 1250),
  usual(209, 113009, 1, 1250),
];
/**
 * The three lists share this map, so their ids must differ: 1 to 5, 101 to 108 and 201 to 209.
 */
const AWARDS = new Map([...GRAND, ...FINE, ...USUAL].map((award) => [award.id, award]));
/**
 * The awards grow with the stage: the third, at 20 draws, gives 15 FOREVER and 3 of each item. The
 * last needs 75 draws, as many as three boards have cells.
 */
const STAGES = [5, 10, 20, 30, 50, 75].map((turns, at) => ({
  id: at + 1,
  need: turns,
  awards: [
    { tid: FOREVER, count: 5 * (at + 1) },
    { tid: 110054, count: at + 1 },
    { tid: 110043, count: at + 1 },
  ],
}));
/**
 * `from` is the number of the paid refresh, counted from 1, at which the price begins to hold.
 */
const REFRESHES = [100, 200, 300, 500].map((price, at) => ({ from: at + 1, price }));
const GOODS = [
  shopGood(1, 110057, 1, FOREVER, 60, 1),
  shopGood(2, 110402, 1, FOREVER, 20, 5),
  shopGood(3, 110055, 1, FOREVER, 15, 3),
  shopGood(4, 110401, 1, WARM, 40, 10),
  shopGood(5, 110054, 1, WARM, 30, 10),
  shopGood(6, 110043, 1, WARM, 20, 20),
  shopGood(7, 110034, 1, ROMANTIC, 60, 20),
  shopGood(8, 111103, 1, ROMANTIC, 30, 20),
  shopGood(9, 110033, 1, ROMANTIC, 20),
];

interface Board {
  status: number;
  /** The awards in the board's cells. Those that the player has chosen come first. */
  cells: readonly number[];
}
/**
 * Makes a new object at each call. A board is replaced as a whole and not changed in place.
 */
const bare = (): Board => ({ status: BoardStatus.CHOOSING, cells: [] });

export default function qixi(game: Game): void {
  const type = OPERATE_ACTIVITY_TYPE.ROMANTIC_QIXI;
  const event = operateEvent(game, {
    type,
    days: [1, 7],
    every: 14,
    // Uses `shop` and, through `tellState`, `draws` and `stages`, which are declared further down.
    // So it can't run before the setup is through.
    tell: (): void => {
      game.send(wire.M_AA_DOUBLE_7_CFG, {
        selectList: RULES,
        danSelect: GRAND,
        duoSelect: FINE,
        normalList: USUAL,
        stageList: STAGES.map(({ id, need, awards }) => {
          return { id, num: need, desc: `累计穿针${need}次`, awardList: awards };
        }),
        refreshCostList: REFRESHES,
        shopList: shop.told,
        tid: SILK.tid,
        allCycle: CYCLES,
      });
      tellState();
    },
  });
  const own = event.perRun(() => ({ cycle: 1, refreshes: 0, chosen: new Map<number, number>(), board: bare() }));
  const shop = eventShop(game, event, GOODS);
  const draws = new Draws(game, event, {
    of: type,
    // A cell can be won once, whatever lies there.
    pool: () =>
      own().board.cells.map((award, at): Prize => {
        const { tid, num } = need(AWARDS.get(award));
        // The prize's id is the number of its cell, counted from 1, and not the id of the award. A
        // usual award can lie in several cells, and the id must tell which of them was won.
        return prize(at + 1, tid, num, at < chosenCount() ? 1 : 2, 1);
      }),
    fare: { free: 1, ticket: SILK },
  });
  const stages = new Tiers(game, event, { rows: STAGES, progress: () => draws.total });
  const rule = () => need(RULES.find(({ cycleMin, cycleMax }) => cycleMin <= own().cycle && own().cycle <= cycleMax));
  const chosenCount = () => rule().danNum + rule().duoNum;
  // Takes the cell's number, hence the `- 1` for the array.
  const cell = (index: number) => ({
    index,
    status: draws.won(index) ? CellStatus.WON : CellStatus.OPEN,
    cfgId: own().board.cells[index - 1],
  });
  const tellState = () =>
    game.send(wire.M_AA_DOUBLE_7_INFO, {
      gridNum: CELLS,
      status: own().board.status,
      gridList: own().board.cells.map((_, at) => cell(at + 1)),
      drawStageList: [...stages.taken()],
      selectList: [...own().chosen].map(([type, value]) => ({ type, value })),
      shopBuyList: shop.bought(),
      freeCount: draws.freeLeft,
      lotteryNum: draws.total,
      currentCycle: own().cycle,
      refresh: own().refreshes,
    });

  event.on(
    wire.C_AA_DOUBLE_7_SELECT,
    ({ danSelect, duoSelect }) => {
      // `cycle` and `board` are read once here; `chosen` is the stored map itself, so counting in
      // it changes the state.
      const { cycle, board, chosen } = own();
      const awards = [...danSelect, ...duoSelect];
      // An award must belong to the right list and to the current cycle: id 5 is refused before
      // cycle 3, and id 3 is refused in it.
      const mayChoose = (pool: typeof GRAND, ids: readonly number[]) =>
        ids.every((id) => pool.some((row) => row.id === id && row.cycleMin <= cycle && cycle <= row.cycleMax));
      need(board.status === BoardStatus.CHOOSING);
      need(danSelect.length === rule().danNum && duoSelect.length === rule().duoNum, Refused.NOT_MET);
      // The set is smaller than the list if an id comes twice, so each award can be chosen once
      // per board.
      need(new Set(awards).size === awards.length && mayChoose(GRAND, danSelect) && mayChoose(FINE, duoSelect));
      for (const id of awards) chosen.set(id, (chosen.get(id) ?? 0) + 1);
      // Just the five chosen awards lie on the board for now. The first refresh adds the others,
      // and finds the chosen ones by their place at the front.
      own().board = { status: BoardStatus.READY, cells: awards };
      draws.refill();
      game.send(wire.M_AA_DOUBLE_7_SELECT, {});
      tellState();
    },
    { danSelect: [0], duoSelect: [0] },
  );
  event.on(wire.C_AA_DOUBLE_7_REFRESH, () => {
    const { board, refreshes } = own();
    need(board.status !== BoardStatus.CHOOSING, TEXT_CHOOSE_FIRST);
    // The first filling of a chosen board is free; only a board in play costs gold.
    if (board.status === BoardStatus.IN_PLAY) {
      need(draws.left.length, TEXT_ALL_WON);
      // The prices rise from 100 to 500, and from the fourth paid refresh on it stays at 500.
      const { price } = need(REFRESHES[Math.min(refreshes, REFRESHES.length - 1)]);
      charge(game, [{ tid: MoneyId.GOLD_COIN, count: price }]);
      own().refreshes++;
    }
    const chosen = board.cells.slice(0, chosenCount());
    // Fills the other 20 cells. Each is drawn by itself, so awards can repeat; a weight of 500 in
    // ten thousand means one cell in twenty on average.
    const others = Array.from(
      { length: CELLS - chosen.length },
      () => game.chance.draw(USUAL, ({ showWeight }) => showWeight).id,
    );
    own().board = { status: BoardStatus.IN_PLAY, cells: [...chosen, ...others] };
    draws.refill();
    game.send(wire.M_AA_DOUBLE_7_REFRESH, {});
    tellState();
  });
  event.on(wire.C_AA_DOUBLE_7_LOTTERY, ({ type: { value: kind } }) => {
    const count = kind === DrawKind.TEN ? 10 : 1;
    need(own().board.status === BoardStatus.IN_PLAY);
    need(draws.left.length, TEXT_ALL_WON);
    // A draw of ten isn't cut down to what is left. With 5 cells left, only single draws go
    // through.
    need(draws.left.length >= count, TEXT_TOO_FEW_LEFT);
    const won = draws.draw(count);
    // Must be sent before the board is cleared below, since `cell` looks up the award in the
    // current board.
    game.send(wire.M_AA_DOUBLE_7_LOTTERY, {
      type: kind,
      updateList: won.map(({ id }) => cell(id)),
      freeCount: draws.freeLeft,
      allLotteryNum: draws.total,
    });
    // After the last cycle the emptied board stays in play, and further draws and refreshes are
    // refused as all won.
    if (draws.left.length || own().cycle === CYCLES) return;
    own().cycle++;
    own().board = bare();
    // The new cycle holds at once, but the client hears of it only after the light has stopped.
    game.at(game.now() + LIGHT, () => event.tell());
  });
  event.on(wire.C_AA_DOUBLE_7_STAGE_DRAW, ({ id }) => {
    stages.claim(id);
    game.send(wire.M_AA_DOUBLE_7_STAGE_DRAW, { id });
    tellState();
  });
  event.on(wire.C_AA_DOUBLE_7_SHOP_BUY, ({ id }) => game.send(wire.M_AA_DOUBLE_7_SHOP_BUY, shop.buy(id)));
}
