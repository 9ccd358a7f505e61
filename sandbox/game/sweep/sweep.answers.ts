/*
 * Lets a player repeat taken cities for their awards without a fight, and buy more sweeps or more
 * sweep power with gold. Sweep counters live on each city's record in the Campaign state, while
 * the number of power purchases is kept for the day and cleared on a new one. Each command makes
 * its checks and takes its payment before it changes counters, then tells the client the result.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { CampaignParam } from '#pve/campaign/data/constants';
import { amountsIn, type SweepAwardRow } from '#pve/campaign/data/rows';
import { MOST_SWEEPS, PARAM_POWER_BOUGHT } from '#pve/sweep/constants';
import {
  C_CITY_BUY_SWEEP_POWER,
  C_CITY_SWEEP,
  C_CITY_SWEEP_BUY,
  M_CITY_BUY_SWEEP_POWER,
  M_CITY_SWEEP,
  M_CITY_SWEEP_BUY,
  M_CITY_SWEEP_POWER_BUY_COUNT,
} from '#pve/sweep/messages';
import { TEXT_NO_SWEEPS } from '#pve/sweep/texts';
import { charge } from '../bag/items';
import { Campaign, CITIES, tellCity } from '../campaign/Campaign';
import { addSweepPower, spendSweepPower } from '../campaign/sweepPower';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { addWithinTokenLimit } from './tokens';

declare module '../deeds' {
  interface DeedKinds {
    citySweep: 'sweeps, of the city';
  }
}

const LISTS = rowsOf<{ num: number[] }>('sysParam');
const SWEEP_PRICES = LISTS[CampaignParam.SWEEP_PRICES]!.num;
const POWER_PRICES = LISTS[CampaignParam.POWER_PRICES]!.num;
const POWER_BOUGHT = parameter(PARAM_POWER_BOUGHT);
const BY_LEVEL = rowsOf<SweepAwardRow>('citySweepAward');
const VIP = rowsOf<{ buy_time: number }>('vip');

class PowerPurchases {
  today = 0;
}

export default function sweep(game: Game): void {
  // Returns the player's own record of the city, which callers change in place. A city must have
  // condition 1 and be taken already.
  const sweepable = (id: number) =>
    need(CITIES[id]?.condition === 1 && game.state(Campaign).taken.get(id), Refused.NOT_MET);
  const pay = (gold: number) => charge(game, [{ tid: MoneyId.GOLD_COIN, count: gold }]);
  const tellPurchases = () => game.send(M_CITY_SWEEP_POWER_BUY_COUNT, { count: game.state(PowerPurchases).today });

  game.onEnter(tellPurchases);
  game.onNewDay(() => {
    game.state(PowerPurchases).today = 0;
    tellPurchases();
  });

  game.on(C_CITY_SWEEP, ({ id: { value: id }, count: { value: count } }) => {
    const city = sweepable(id);
    need(count > 0 && count <= MOST_SWEEPS);
    need(city.sweepCount + count <= city.maxSweepCount, TEXT_NO_SWEEPS);
    // Power is spent before the counter moves, so a refusal here leaves the city's count
    // unchanged.
    spendSweepPower(game, count);
    city.sweepCount += count;
    // A level without a row gives 0 experience, and such entries are dropped when the awards are
    // added.
    const byLevel = BY_LEVEL[game.player.mainCityLv.value];
    const awards = [
      ...amountsIn(CITIES[id]!.mop_show),
      { tid: MoneyId.MAINCITY_EXP, count: byLevel?.my_exp ?? 0 },
      { tid: MoneyId.GENERALS_EXP, count: byLevel?.hero_exp ?? 0 },
    ];
    // Awards are added once per sweep, so the room for tokens is measured anew each time. With
    // room for 3 and 2 tokens a sweep, three sweeps give 2, 1 and none.
    const list = Array.from({ length: count }, () => ({ awardList: addWithinTokenLimit(game, awards) }));
    tellCity(game, id);
    game.send(M_CITY_SWEEP, { id, list });
    reportDeed(game, 'citySweep', { count, of: id });
  });

  game.on(C_CITY_SWEEP_BUY, ({ id: { value: id } }) => {
    const city = sweepable(id);
    need(city.sweepBuyCount < (VIP[game.player.vipLevel.value]?.buy_time ?? 0), Refused.NO_MORE_TODAY);
    // Purchases beyond the end of the price list cost the last price; the limit is the VIP row
    // above, not the list.
    pay(SWEEP_PRICES[Math.min(city.sweepBuyCount, SWEEP_PRICES.length - 1)]);
    const added = CITIES[id]!.mop_time;
    city.sweepBuyCount++;
    // A purchase raises the maximum and leaves the used count alone.
    city.maxSweepCount += added;
    tellCity(game, id);
    game.send(M_CITY_SWEEP_BUY, { id, added });
  });

  game.on(C_CITY_BUY_SWEEP_POWER, () => {
    const purchases = game.state(PowerPurchases);
    // Here the list is the daily limit: once today reaches its length there is no price and the
    // purchase is refused. The price has to be read before today goes up.
    pay(need(POWER_PRICES[purchases.today], Refused.NO_MORE_TODAY));
    purchases.today++;
    addSweepPower(game, POWER_BOUGHT);
    tellPurchases();
    game.send(M_CITY_BUY_SWEEP_POWER, { added: POWER_BOUGHT });
  });
}
