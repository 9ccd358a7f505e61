/*
 * Sells packs for money whose contents the player puts together himself, one item for each slot.
 * `pack` turns the tables into numbered candidates, and `sell` sets up one event with its goods,
 * its choices and its payment. The player's choice is checked and stored first, a purchase is
 * allowed only once all the slots are filled, and the delivery reads the stored choice. Both sets
 * of packs run through the same `sell` and differ in their plan, messages and contents.
 */
import { type CustomPackKind, GOD_HERO_BIG_GIFT, SPECIAL_NEW_YEAR } from '#pay/customPack/kinds';
import { CustomSelectCmd } from '#pay/customPack/messages';
import { addItems } from '../bag/items';
import type { Plan } from '../events/Event';
import { Goods } from '../events/goods';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { sellForMoney } from '../recharge/payments';
import { need, Refused } from '../refusal';

/**
 * Each pack in the tables below has exactly this many slots. One with fewer could never be bought,
 * since `mayBuy` compares the number of choices with it.
 */
const GRIDS = 3;

/** `grids` has the candidates for each slot: the count of each item. */
const pack = (innerId: number, name: string, price: number, limit: number, ...grids: Record<number, number>[]) => ({
  innerId,
  name,
  price,
  limit,
  candidates: grids.flatMap((items, i) =>
    Object.entries(items).map(([tid, count], n) => ({
      innerId,
      gridId: i + 1,
      id: 1000 * innerId + 100 * i + n,
      tid: Number(tid),
      count,
    })),
  ),
});
/**
 * A candidate's id is made from the pack, the slot counted from 0 and the item's position: the
 * third item in the second slot of pack 2 has 2102. Number keys are listed in ascending order, not
 * as written, so in the second slot of pack 1 item 110044 comes second and has 1101. Adding a
 * lower item number shifts the ids after it.
 */
type CustomPack = ReturnType<typeof pack>;

const GOD_HERO_PACKS = [
  pack(
    1,
    '神将点兵礼包',
    6,
    5,
    { 110001: 3, 110032: 10, 110033: 2, 110041: 1 },
    { 110011: 2, 110401: 1, 110402: 1, 110044: 1 },
    { 100218: 10, 110052: 2, 110053: 1, 110061: 4 },
  ),
  pack(
    2,
    '神将练将礼包',
    30,
    3,
    { 110001: 15, 110033: 10, 110034: 3, 110044: 5 },
    { 110012: 2, 110041: 3, 110401: 3, 110402: 2 },
    { 110054: 1, 110061: 20, 110062: 2, 110118: 1 },
  ),
  pack(
    3,
    '神将拜帅礼包',
    98,
    2,
    { 110001: 50, 110033: 35, 110034: 10, 110044: 16 },
    { 110012: 6, 110042: 4, 110401: 10, 110402: 8, 110511: 5 },
    { 110054: 4, 110062: 8, 110118: 5, 110940: 2 },
  ),
  pack(
    4,
    '神将降世礼包',
    328,
    1,
    { 110001: 160, 110034: 40, 110044: 50, 110062: 30 },
    { 110043: 6, 110118: 18, 110401: 36, 110402: 28, 110511: 18, 110940: 8 },
    { 141001: 1, 142002: 1, 142010: 1, 143010: 1 },
  ),
];

const NEW_YEAR_PACKS = [
  pack(
    1,
    '新春如意礼包',
    6,
    5,
    { 113003: 2, 113006: 2, 113009: 2, 113013: 2 },
    { 110011: 2, 111008: 6, 111024: 6, 111102: 6 },
    { 100218: 10, 110017: 6, 110052: 2, 110053: 1 },
  ),
  pack(
    2,
    '新春吉祥礼包',
    30,
    3,
    { 113003: 8, 113006: 8, 113009: 8, 113013: 8 },
    { 110012: 2, 111009: 10, 111025: 10, 111103: 10 },
    { 110001: 15, 110017: 30, 110054: 1, 110401: 3 },
  ),
  pack(
    3,
    '新春富贵礼包',
    98,
    2,
    { 110012: 6, 111010: 8, 111026: 8, 111104: 8 },
    { 110017: 90, 110019: 8, 110034: 10, 110118: 4 },
    { 110054: 4, 110121: 10, 110122: 10, 110401: 10, 117002: 1 },
  ),
];

function sell(game: Game, plan: Plan, kind: CustomPackKind, packs: readonly CustomPack[]): void {
  const event = operateEvent(game, {
    ...plan,
    type: kind.activity,
    // Uses `goods`, `picks` and `tellState`, which are set further down, so it must not run before
    // `sell` has got past them.
    tell() {
      game.send(kind.Config, {
        payList: packs.map(({ innerId, limit }) => ({ innerId, buyLimit: limit })),
        customList: packs.flatMap(({ candidates }) => candidates),
      });
      tellState();
    },
  });
  // The awards are empty because they depend on the player's choice. `goods` only keeps count of
  // the purchases here, and `deliver` adds the items.
  const goods = new Goods(
    game,
    event,
    packs.map(({ innerId, limit }) => ({ id: innerId, limit, awards: [] })),
  );
  const picks = event.perRun(() => new Map<number, CustomPack['candidates']>());
  // An empty list stands for a pack without a choice. It shows no slots and can't be bought.
  const picksOf = (innerId: number) => picks().get(innerId) ?? [];
  const tellState = () =>
    game.send(kind.Info, {
      infoList: packs.map(({ innerId }) => ({
        innerId,
        buyTimes: goods.bought(innerId),
        gridInfoList: picksOf(innerId).map(({ gridId, tid, count }) => ({ gridId, awardList: [{ tid, count }] })),
      })),
    });

  event.on(
    kind.Select,
    ({ innerId, selectList }) => {
      const { candidates } = need(
        packs.find((pack) => pack.innerId === innerId),
        Refused.GONE,
      );
      // Slot and id both have to match a candidate of this pack. One wrong entry refuses the whole
      // selection, and the earlier choice stays.
      const chosen = selectList.map(({ gridId, id }) =>
        need(
          candidates.find((candidate) => candidate.gridId === gridId.value && candidate.id === id),
          Refused.GONE,
        ),
      );
      // Refuses two choices for one slot: slots 1, 1 and 2 give a set of two for three choices.
      // Together with the check above, this makes three choices mean three filled slots. A shorter
      // selection is stored, but can't be bought yet.
      need(new Set(chosen.map(({ gridId }) => gridId)).size === chosen.length);
      picks().set(innerId, chosen);
      game.send(kind.Selected, { succ: 0 });
      tellState();
    },
    { selectList: [new CustomSelectCmd()] },
  );
  sellForMoney(game, kind.goods, {
    goods: packs,
    mayBuy: ({ innerId }) => event.isRunning && goods.left(innerId) > 0 && picksOf(innerId).length === GRIDS,
    isLeft: ({ innerId }) => goods.left(innerId) > 0,
    showsAwards: true,
    // The choice isn't cleared, so the next purchase of the pack delivers the same items unless
    // the player selects others. The returned list is empty, as the items have been added here
    // already.
    deliver({ innerId }) {
      const awardList = picksOf(innerId);
      goods.deliver(innerId);
      addItems(game, awardList);
      tellState();
      game.send(kind.Award, { awardList });
      return [];
    },
  });
}

export default function customPack(game: Game): void {
  sell(game, { days: [1, 7], every: 28 }, GOD_HERO_BIG_GIFT, GOD_HERO_PACKS);
  sell(game, { days: [29, 35], every: 28 }, SPECIAL_NEW_YEAR, NEW_YEAR_PACKS);
}
