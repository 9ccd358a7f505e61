/*
 * Sells funds whose awards are claimed step by step: by floors of the tower, by the level of the
 * main city, or by the days of a month. Each kind joins a hall event to a purchase and a claim,
 * and all keep what was bought in the shared `Funds` state. Floor and level funds leave the
 * counting of stages to `Tiers`, while monthly funds check the days themselves.
 */
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import * as wire from '#pay/funds/messages';
import { rechargeType } from '#pay/recharge/rechargeType';
import { addItems, charge, itemsOf } from '../bag/items';
import { hallEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { MonthCards } from '../monthCard/monthCard.answers';
import { GOLD_FOR_MONEY, sellForMoney } from '../recharge/payments';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import { DAY, midnightOf } from '../time';
import { Tower, TowerFollowers } from '../tower/tower.answers';

const hall = HallType.FUND_ACTIVITY;
const LEVEL_FUND_COST = 1000;
const MONTH = 30;

/**
 * Awards grow with the number of the stage, not with its need: the third floor stage needs floor
 * 20 but is given n = 3, and so 600 of 100002.
 */
const stages = (needs: number[], awards: (n: number) => Record<number, number>) =>
  needs.map((need, i) => ({ id: i + 1, need, awards: itemsOf(awards(i + 1)) }));

const FLOORS = stages([3, 10, 20, 30, 40, 50], (n) => ({ 100002: 200 * n, 110001: 5 * n, 110033: n }));
const LEVELS = stages([5, 10, 15, 20, 30, 40, 50], (n) => ({ 100002: 200 + 200 * n, 110032: 2 * n }));
const BUILDINGS = stages([6, 10, 14, 18, 25, 35, 45], (n) => ({
  100002: 150 * n,
  111103: n + 1,
  113005: n,
  113012: n,
}));
const DAILY = itemsOf({ 100002: 100, 110001: 5, 110011: 2, 110033: 1, 110053: 1, 111103: 2, 120003: 2 });
/** The shop's price in gold for one piece of each award. */
const PRICES: Readonly<Record<number, number>> = {
  110001: 30,
  110011: 20,
  110033: 50,
  110053: 120,
  111103: 50,
  120003: 40,
};
const MONTHLY = [...wire.MONTHLY_FUNDS].map(([entry, innerId], i) => {
  // The first fund costs 128 and gives the daily awards once; the second costs 328 and gives them
  // threefold.
  const [price, times] = i ? [328, 3] : [128, 1];
  // The daily awards repeat until the month is full. With seven of them, day 8 gives the first
  // again, and day 30 has n = 29 and takes index 29 % 7 = 1.
  const awardList = Array.from({ length: MONTH }, (_, n) => {
    const { tid, count } = DAILY[n % DAILY.length];
    return { day: n + 1, award: { tid, count: count * times } };
  });
  return { entry, innerId, name: '月基金', price, gold: price * GOLD_FOR_MONEY, awardList };
});

class Funds {
  /** The funds that the player has bought, by `CampaignType`. */
  readonly bought = new Set<number>();
  /**
   * By the fund's `innerId`. An entry stays after its end, so `held` has to be asked whether a
   * fund is still running.
   */
  readonly monthly = new Map<string, { buyTime: number; endTime: number; drawedDay: number[] }>();
  /**
   * The count that was last sent by each `tell` function, which is itself the key.
   */
  readonly told = new Map<unknown, number>();
}

/** Sends a fund's state whenever its count has changed. */
function follow(game: Game, count: () => number, tell: () => void): void {
  game.onChange(() => {
    const { told } = game.state(Funds);
    // Nothing is stored at first, so the first change always sends. Each caller must pass one
    // lasting function, as a new one would count as never told.
    if (told.get(tell) === count()) return;
    // Stored before sending, so that a change set off by `tell` wouldn't send the same count
    // again.
    told.set(tell, count());
    tell();
  });
}

function towerInvest(game: Game): void {
  const id = CampaignType.TOWER_INVEST;
  const isBought = () => game.state(Funds).bought.has(id);
  const floor = () => game.state(Tower).passFloor;
  const tellState = () =>
    game.send(wire.M_TOWER_INVEST_INFO, { isBuy: Number(isBought()), drawList: [...tiers.taken()] });
  const event = hallEvent(game, {
    id,
    hall,
    sort: 3,
    tell() {
      game.send(wire.M_TOWER_INVEST_CFG, {
        itemList: FLOORS.map(({ id, need, awards }) => ({ index: id, limit: need, awardList: awards })),
      });
      tellState();
    },
  });
  const tiers = new Tiers(game, event, { rows: FLOORS, progress: floor });
  game.rules(TowerFollowers).all.push(tellState);
  sellForMoney(game, rechargeType.TOWER_INVEST, {
    goods: [{ innerId: 1, name: '登塔投资', price: 68 }],
    // The fund can be bought once, and `bought` never loses an entry.
    mayBuy: () => !isBought(),
    deliver() {
      // Recorded before the state is sent, so that the client sees the fund as bought.
      game.state(Funds).bought.add(id);
      tellState();
      return itemsOf({ 100002: 680 });
    },
  });
  event.on(wire.C_TOWER_INVEST_STAGE_DRAW, ({ id: index }) => {
    // Floors count towards the tiers even without the fund, so the purchase must be checked here.
    // The level funds need no such check, as their progress is 0 until they are bought.
    need(isBought(), Refused.NOT_MET);
    tiers.claim(index);
    tellState();
    game.send(wire.M_TOWER_INVEST_STAGE_DRAW, { succ: 0, index });
  });
}

/**
 * What sets one level fund apart from the other. `tell` gets the purchase and the stages' states,
 * and sends them in the fund's own messages.
 */
interface LevelFund {
  readonly id: number;
  readonly sort: number;
  readonly rows: typeof LEVELS;
  readonly Claim: typeof wire.C_ACTIVITY_GROW_INVEST_GET | typeof wire.C_BUILDING_FUND_GET;
  readonly tell: (isBought: boolean, stateList: { id: number; state: number }[]) => void;
}

/**
 * Builds the part that both level funds share. The caller adds the way to pay and then calls
 * `buy`, which only records the purchase.
 */
function levelFund(game: Game, { id, sort, rows, Claim, tell }: LevelFund) {
  const isBought = () => game.state(Funds).bought.has(id);
  // Without the fund the level counts as 0, below every need. Buying at level 12 lifts it from 0
  // to 12, which `follow` notices as a change and sends.
  const level = () => (isBought() ? game.player.mainCityLv.value : 0);
  const tellAll = (): void =>
    tell(
      isBought(),
      tiers.list().map(({ id, state }) => ({ id, state })),
    );
  const event = hallEvent(game, { id, hall, sort, tell: tellAll });
  const tiers = new Tiers(game, event, { rows, progress: level });
  follow(game, level, tellAll);
  event.on(Claim, (row) => {
    tiers.claim(row.id.value);
    tellAll();
  });
  return { isBought, buy: () => game.state(Funds).bought.add(id) };
}

function levelFunds(game: Game): void {
  const growth = levelFund(game, {
    id: CampaignType.LEVEL_UP_FUND,
    sort: 1,
    rows: LEVELS,
    Claim: wire.C_ACTIVITY_GROW_INVEST_GET,
    tell(isBought, stateList) {
      const rewardList = LEVELS.map(({ id, need, awards }) => ({ id, level: need, rewardList: awards }));
      game.send(wire.M_ACTIVITY_GROW_INVEST_CFG, { cost: LEVEL_FUND_COST, rewardList });
      game.send(wire.M_ACTIVITY_GROW_INVEST_INFO, { cost: isBought ? LEVEL_FUND_COST : 0, stateList });
    },
  });
  game.on(wire.C_ACTIVITY_GROW_INVEST_ROLL, () => {
    // A fund that is already owned is refused before the gold is charged.
    need(!growth.isBought(), Refused.GONE);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: LEVEL_FUND_COST }]);
    // No message is sent from here, because the purchase changes the level that `follow` watches.
    growth.buy();
  });

  const building = levelFund(game, {
    id: CampaignType.BUILDING_FUND,
    sort: 2,
    rows: BUILDINGS,
    Claim: wire.C_BUILDING_FUND_GET,
    tell(isBought, stateList) {
      const rewardList = BUILDINGS.map(({ id, need, awards }) => ({ id, mainCityLevel: need, rewardList: awards }));
      game.send(wire.M_BUILDING_FUND_CFG, { rewardList });
      game.send(wire.M_BUILDING_FUND_INFO, { payStatus: Number(isBought), stateList });
    },
  });
  sellForMoney(game, rechargeType.BUILDING_FUND, {
    goods: [{ innerId: 1, name: '筑城基金', price: 88, gold: 880 }],
    mayBuy: () => !building.isBought(),
    deliver() {
      building.buy();
      return [];
    },
  });
}

function monthlyFunds(game: Game): void {
  // A fund that has ended counts as none, which stops its claims and allows it to be bought again.
  const held = (itemId: string) => {
    const fund = game.state(Funds).monthly.get(itemId);
    return fund && fund.endTime > game.now() ? fund : undefined;
  };
  const tell = () => {
    // The total value is the gold for the price plus each award at its shop price: 5 of 110001 add
    // 150. An award without a price, such as 100002, counts as 1 apiece.
    game.send(wire.M_MONTH_INVEST_CFG_INFO, {
      list: MONTHLY.map(({ innerId: itemId, gold, awardList }) => ({
        awardIndex: 1,
        itemId,
        openDayStart: 1,
        openDayEnd: 9999,
        awardList,
        totalValue: gold + sum(awardList, ({ award }) => award.count * (PRICES[award.tid] ?? 1)),
        buyGet: gold,
      })),
    });
    // The running fund is spread last, so its times and drawn days replace the empty list. Without
    // one, nothing is spread and the default stays.
    game.send(wire.M_MONTH_INVEST_INFO, {
      list: MONTHLY.map(({ innerId: itemId }) => ({ itemId, awardListIndex: 1, drawedDay: [], ...held(itemId) })),
    });
  };
  const begin = (itemId: string, buyTime: number) => {
    // The month counts from the midnight before the purchase, so a fund bought at 20:00 has its
    // first day that same evening and ends with day 30. An earlier entry is replaced, along with
    // its drawn days.
    game.state(Funds).monthly.set(itemId, { buyTime, endTime: midnightOf(buyTime) + MONTH * DAY, drawedDay: [] });
    tell();
  };

  // Each fund has its own place in the hall, but `tell` sends both at once, so only the first
  // event is given it.
  MONTHLY.forEach(({ entry }, i) => void hallEvent(game, { id: entry, hall, sort: 4 + i, tell: i ? undefined : tell }));
  sellForMoney(game, rechargeType.OVER_FUND, {
    goods: MONTHLY,
    // A fund is sold only while the senior month card runs, and not while the same fund is still
    // held.
    mayBuy: ({ innerId }) =>
      !held(innerId) && (game.state(MonthCards).ends.get(rechargeType.SENIOR_MONTH_CARD) ?? 0) > game.now(),
    deliver({ innerId }) {
      begin(innerId, game.now());
      return [];
    },
  });
  game.on(wire.C_MONTH_INVEST_DRAW, ({ itemId, day: { value: day } }) => {
    const { buyTime, drawedDay } = need(held(itemId), Refused.NOT_MET);
    // Days count from 1, so day 30 is index 29; day 0 and day 31 find no award and are refused.
    const { award } = need(MONTHLY.find(({ innerId }) => innerId === itemId)?.awardList[day - 1], Refused.GONE);
    // Day 3 opens two days after the midnight of the purchase. A missed day can still be claimed
    // until the fund ends.
    need(game.now() >= midnightOf(buyTime) + (day - 1) * DAY, Refused.TOO_EARLY);
    need(!drawedDay.includes(day), Refused.CLAIMED);
    // This is the array in the stored fund, not a copy, so the push is what marks the day as
    // claimed.
    drawedDay.push(day);
    addItems(game, [award]);
    game.send(wire.M_MONTH_INVEST_DRAW, { itemId, day });
  });
  game.onGm(
    { module: '活动', desc: '持有超值月基金，今天是第几天', cmd: 'hold fund 天数', example: 'hold fund 3' },
    (day) => begin(MONTHLY[0].innerId, game.now() - (day - 1) * DAY),
  );
}

export default function funds(game: Game): void {
  towerInvest(game);
  levelFunds(game);
  monthlyFunds(game);
}
