/*
 * Runs two prize wheels with the same rules but their own prizes, draws and daily state. A wheel
 * deals eight slots for the day, or again on a refresh, and turns draw from the slots that are
 * dealt at that moment. The handlers pick the wheel by the command's type, check the levels it
 * needs and send back the slots as they stand after the action.
 */
import { LotteryDrawConst, LotteryWheel } from '#activity/lotteryDraw/LotteryDrawConst';
import {
  C_ACT_TREASURE_DO,
  C_ACT_TREASURE_HISTORY,
  C_ACT_TREASURE_REFRESH,
  M_ACT_TREASURE,
  M_ACT_TREASURE_DO,
  M_ACT_TREASURE_HISTORY,
  M_ACT_TREASURE_REFRESH,
} from '#activity/lotteryDraw/messages';
import type { LotteryPrizeRow, LotteryWheelVo } from '#activity/lotteryDraw/records';
import { TEXT_LOCKED, TEXT_NO_REFRESH } from '#activity/lotteryDraw/texts';
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { addItems, charge } from '../bag/items';
import { Draws, prize, type Win } from '../events/draws';
import { Event } from '../events/Event';
import type { Game } from '../Game';
import { need } from '../refusal';
import { DAY, midnightOf } from '../time';

const SECOND_WHEEL = 329;
const TEN_TURNS = 330;
const TEN = 2;
const SLOTS = 8;
const RARE_SLOTS = 3;
const POINTS = 10;
const LOG_LENGTH = 30;
const SLOT_WON = 2;

/** The numbers by which the deeds tell the treasure house's draws from those of the search for the dragon. */
const DEEDS = { [LotteryWheel.HOUSE]: SystemIconID.LOTTERY_DRAW, [LotteryWheel.HEAVEN]: CampaignType.FIND_DRAGON };

const ROWS = rowsOf<Partial<LotteryWheelVo>>('lotteryWheel');

/** Refuses the player unless he has the city level or the VIP level. One of them is enough. */
function needLevels(game: Game, param: number): void {
  // A missing row asks for levels 0 and 0, which lets the player through.
  const [level, vipLevel] = rowsOf<{ num: readonly number[] }>('sysParam')[param]?.num ?? [0, 0];
  const { mainCityLv, vipLevel: vip } = game.player;
  need(mainCityLv.value >= level || vip.value >= vipLevel, TEXT_LOCKED);
}

type WheelId = (typeof LotteryWheel)[keyof typeof LotteryWheel];

function makeWheel(game: Game, type: WheelId) {
  const { price: gold, freeRefreshes = 0, refreshGold = [], prizes = [] } = ROWS[type] ?? {};
  // Built from the row's place in the whole prize list, so a prize keeps its id from one deal to
  // the next. indexOf compares objects, so the dealt rows must be the table's own and not copies.
  // Ids of the two wheels stay apart while a wheel has at most 100 prizes.
  const idOf = (row: LotteryPrizeRow) => 100 * type + prizes.indexOf(row);
  const always = new Event(game, {});
  const draws = new Draws(game, always, {
    of: DEEDS[type],
    // Read through today() on demand, so that a refresh or a new day changes the pool too.
    pool: () => today().rows.map((row) => prize(idOf(row), row.tid, row.count, row.weight, row.isRare ? 1 : undefined)),
    fare: { ticket: { tid: LotteryDrawConst.getTidByType(type), count: 1 }, gold },
  });
  // Draws without repeats: splice removes the chosen row from a filtered copy and leaves prizes
  // whole. There must be at least count rows of the wanted sort.
  const some = (isRare: boolean, count: number) => {
    const rest = prizes.filter((row) => !!row.isRare === isRare);
    return Array.from({ length: count }, () => rest.splice(game.chance.between(0, rest.length - 1), 1)[0]);
  };
  /** Puts new prizes on the wheel, the rare ones apart from each other. */
  const deal = (): LotteryPrizeRow[] => {
    draws.refill();
    const [rare, common] = [some(true, RARE_SLOTS), some(false, SLOTS - RARE_SLOTS)];
    // Slots 0, 3 and 6 take the rare prizes and the other five the common ones, which uses up both
    // lists exactly. SLOTS, RARE_SLOTS and the step of 3 have to be changed together.
    return Array.from({ length: SLOTS }, (_, at) => (at % 3 ? common : rare).shift()!);
  };
  const today = always.perDay(() => ({ refreshes: 0, rows: deal() }));
  const entry = ({ time, awards: [{ tid, count }] }: Win, name: string) => ({ time, tid, num: count, name });
  return {
    refreshes: () => today().refreshes,
    slots: () =>
      today().rows.map((row, at) => ({
        index: at + 1,
        states: row.isRare && draws.won(idOf(row)) ? SLOT_WON : 1,
        award: { tid: row.tid, count: row.count },
      })),
    turn: (count: number) => draws.draw(count).flatMap(({ awards }) => awards),
    refresh(): void {
      // With one free refresh and prices of 20 and 50, paid runs -1, 0, 1, 2: the first refresh is
      // free, the next two cost 20 and 50, and the fourth is refused.
      const paid = today().refreshes - freeRefreshes;
      need(paid < refreshGold.length, TEXT_NO_REFRESH);
      // Charged before the count and the slots change, so a refused payment leaves the wheel as it
      // was.
      if (paid >= 0) charge(game, [{ tid: MoneyId.GOLD_COIN, count: refreshGold[paid] }]);
      today().refreshes++;
      today().rows = deal();
    },
    logs: () => ({
      self: draws.log.slice(0, LOG_LENGTH).map((win) => entry(win, game.player.name)),
      server: draws.rivalWins(LOG_LENGTH).map((win) => entry(win, win.rival.name)),
    }),
  };
}

export default function lotteryDraw(game: Game): void {
  const wheels = [makeWheel(game, LotteryWheel.HOUSE), makeWheel(game, LotteryWheel.HEAVEN)];
  const wheelOf = ({ type: { value } }: { readonly type: { readonly value: number } }) => {
    // The type counts from 1, so the order of wheels must follow the numbers in LotteryWheel.
    const wheel = need(wheels[value - 1]);
    // Applies to turns, refreshes and the history alike, as they all come through here.
    if (value === LotteryWheel.HEAVEN) needLevels(game, SECOND_WHEEL);
    return wheel;
  };
  const tell = () => {
    const [house, heaven] = wheels;
    game.send(M_ACT_TREASURE, {
      ref_times1: house.refreshes(),
      ref_times2: heaven.refreshes(),
      time: midnightOf(game.now()) + DAY,
      list1: house.slots(),
      list2: heaven.slots(),
    });
  };
  game.onEnter(tell);
  game.onNewDay(tell);

  game.on(C_ACT_TREASURE_DO, (command) => {
    const wheel = wheelOf(command);
    const isTen = command.op_type.value === TEN;
    if (isTen) needLevels(game, TEN_TURNS);
    const count = isTen ? 10 : 1;
    // Turned before the slots are read for the reply, so that rare prizes just won are marked
    // there.
    const list = wheel.turn(count);
    game.send(M_ACT_TREASURE_DO, { type: command.type, list, storelist: wheel.slots() });
    // The points are given last, so that they rise when the wheel has stopped.
    addItems(game, [{ tid: MoneyId.DRAGON_SCORE, count: POINTS * count }]);
  });
  game.on(C_ACT_TREASURE_REFRESH, (command) => {
    const wheel = wheelOf(command);
    wheel.refresh();
    game.send(M_ACT_TREASURE_REFRESH, { type: command.type, ref_time: wheel.refreshes(), list: wheel.slots() });
  });
  game.on(C_ACT_TREASURE_HISTORY, (command) =>
    game.send(M_ACT_TREASURE_HISTORY, { type: command.type, ...wheelOf(command).logs() }),
  );
}
