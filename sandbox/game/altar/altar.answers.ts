/*
 * Lets the player make offerings at the altar for a resource, first the free ones of the day, then
 * at a price that depends on how many he has paid for. The level of the altar gives the amounts
 * and the daily limits, while `Offerings` counts what was used and starts afresh each new day.
 * Whatever changes these counts calls `tell` afterwards.
 */
import type { AltarAwardRow, AltarCostRow } from '#city/altar/AltarManager';
import { C_ALTAR, C_ALTAR_INFO, M_ALTAR, M_ALTAR_INFO } from '#city/altar/messages';
import { rowsOf } from '#content/tables';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { addItems, charge, costsOf } from '../bag/items';
import { City } from '../city/City';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { DAY, midnightOf } from '../time';

declare module '../deeds' {
  interface DeedKinds {
    offering: 'offerings at the altar, of the resource';
  }
}

const LEVELS = rowsOf<AltarAwardRow>('altarAward');
const COSTS = rowsOf<AltarCostRow>('altarCost');
/**
 * The highest number in the price table. Paid offerings beyond it keep the price of this row.
 */
const DEAREST = Math.max(...Object.keys(COSTS).map(Number));

/** Today's offerings. */
class Offerings {
  made = 0;
  free = 0;
  /** How many offerings were paid for, by resource. Free ones don't raise the price. */
  paid: Record<number, number> = {};
}

export default function altar(game: Game): void {
  const today = () => game.state(Offerings);
  // A city without an altar is treated as if it had one of level 1.
  const level = () => need(LEVELS[game.state(City).buildings.get(MainCityMapId.ALTAR)?.level ?? 1]);
  const tell = () => {
    const { award, free_times, total_times } = level();
    const { made, free, paid } = today();
    // Free offerings count towards the total too, so the total caps them: with 3 free ones left
    // but just 1 offering in all, the client is told 1.
    game.send(M_ALTAR_INFO, {
      totalNum: total_times - made,
      freeNum: Math.min(free_times - free, total_times - made),
      awardVoArr: award.map(({ tid, num }) => ({ propId: tid, baseNum: num, buyTimes: paid[tid] ?? 0 })),
      refreshTime: midnightOf(game.now()) + DAY,
    });
  };

  game.on(C_ALTAR_INFO, tell);
  game.on(C_ALTAR, ({ id }) => {
    const { award, free_times, total_times } = level();
    const { num } = need(award.find(({ tid }) => tid === id));
    const offerings = today();
    need(offerings.made < total_times, Refused.NO_MORE_TODAY);
    if (offerings.free < free_times) offerings.free++;
    else {
      // Counted for each resource by itself: after two paid offerings for one, its next takes row
      // 3, while another resource still begins at row 1.
      const number = (offerings.paid[id] ?? 0) + 1;
      const { cost_type, price } = need(COSTS[Math.min(number, DEAREST)]);
      // Comes before the counts are raised, so an error thrown here leaves the day's offerings as
      // they were.
      charge(game, costsOf([{ type: cost_type, val: price }]));
      offerings.paid[id] = number;
    }
    offerings.made++;
    addItems(game, [{ tid: id, count: num }]);
    tell();
    game.send(M_ALTAR, { propId: id, count: num });
    reportDeed(game, 'offering', { of: id });
  });
  game.onNewDay(() => {
    Object.assign(today(), new Offerings());
    tell();
  });
  game.onGm(
    { module: '主城', desc: '设置免费祭祀次数', cmd: 'set freeOfferings 次数', example: 'set freeOfferings 0' },
    (left) => {
      // Stores the number used, not the number left: with 5 free times, `set freeOfferings 2`
      // makes it 3.
      today().free = level().free_times - left;
      tell();
    },
  );
}
