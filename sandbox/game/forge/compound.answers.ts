// What the forge makes at once: heroes' treasures, horses, jewels and composed equipment.

import { rowsOf } from '#content/tables';
import { composePrice, type EquipComposeRow } from '#items/forge/compose/EquipComposeManager';
import {
  C_COMPOUND,
  C_EQUIP_COMPOSE,
  C_EQUIP_COMPOSE_ALL,
  C_STONE_ONEKEY_EXCHANGE,
  M_COMPOUND,
  M_EQUIP_COMPOSE,
  M_EQUIP_COMPOSE_ALL,
  M_STONE_ONEKEY_EXCHANGE,
} from '#items/forge/messages';
import { type CompoundRow, CompoundType, type ForgeTable, recipeCost } from '#items/forge/recipes';
import type { Amount } from '../bag/Bag';
import { addItems, charge, giveItems, owned } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

declare module '../deeds' {
  interface DeedKinds {
    compound: 'things that were compounded, of the `CompoundType`';
    composeEquip: 'pieces that were composed, of the slot';
  }
}

const RECIPES = Object.values(rowsOf('compound')) as CompoundRow[];
/**
 * Keyed by the id of the piece that is made, which is why the rows are looked up by `tid` and
 * listed with their keys.
 */
const COMPOSING = rowsOf('equipCompose') as ForgeTable<EquipComposeRow>;
const IRON_SWORD = 115101;

export default function compound(game: Game): void {
  // How many times the bag covers a price; the scarcest item decides. With 7 of an item that costs
  // 3 and 20 of one that costs 4, it is min(2, 5) = 2. Entries with a count of zero are left out,
  // as they would be divisors; at least one other must remain, since the minimum of nothing is
  // infinity.
  const affordable = (price: readonly Amount[]) =>
    Math.min(...price.filter(({ count }) => count).map(({ tid, count }) => Math.floor(owned(game, tid) / count)));

  // Pays for all the pieces in one charge before adding them. The count isn't checked here, so
  // callers must pass a positive one.
  function compose(tid: number, count: number): Amount {
    const row = need(COMPOSING[tid], Refused.NOT_POSSIBLE);
    charge(game, composePrice(row, count));
    addItems(game, [{ tid, count }]);
    reportDeed(game, 'composeEquip', { count, of: row.type });
    return { tid, count };
  }

  game.onSeed((start) => start !== 'new' && addItems(game, [{ tid: IRON_SWORD, count: start === 'late' ? 60 : 13 }]));

  game.on(C_COMPOUND, ({ tid }) => {
    const recipe = need(
      RECIPES.find(({ equip_id }) => equip_id === tid),
      Refused.NOT_POSSIBLE,
    );
    charge(game, recipeCost(recipe));
    giveItems(game, [{ tid, count: 1 }]);
    game.send(M_COMPOUND, { tid });
    reportDeed(game, 'compound', { of: recipe.totaltype });
  });

  game.on(C_STONE_ONEKEY_EXCHANGE, ({ compositeType }) => {
    const ladder = RECIPES.filter(
      (row) => row.totaltype === CompoundType.JEWEL && row.detailedtype === compositeType.value,
    );
    // Remembered so that the answer can show the net gain of the whole exchange, not what each
    // step made.
    const before = ladder.map(({ equip_id }) => owned(game, equip_id));
    // The bag is counted afresh at each step, so jewels that were just made can be spent by a
    // later recipe. If three made one of the next kind, 9 would become 3 and then 1.
    for (const recipe of ladder) {
      const count = affordable(recipeCost(recipe));
      if (!count) continue;
      charge(
        game,
        recipeCost(recipe).map((cost) => ({ tid: cost.tid, count: cost.count * count })),
      );
      addItems(game, [{ tid: recipe.equip_id, count }]);
      reportDeed(game, 'compound', { count, of: recipe.totaltype });
    }
    const gains = ladder.map(({ equip_id: tid }, i) => ({ tid, count: owned(game, tid) - before[i] }));
    // A jewel that was used up has a negative difference, and one that was made and spent again
    // can have zero. Neither is shown as an award.
    game.send(M_STONE_ONEKEY_EXCHANGE, { awardList: gains.filter(({ count }) => count > 0) });
  });

  game.on(C_EQUIP_COMPOSE, ({ tid, count: { value: count } }) => {
    need(count > 0, Refused.NOT_POSSIBLE);
    game.send(M_EQUIP_COMPOSE, { list: [compose(tid, count)] });
  });

  game.on(C_EQUIP_COMPOSE_ALL, ({ type }) => {
    // The best pieces are made first. Otherwise those just made would be used up for better ones.
    const rows = Object.entries(COMPOSING)
      .filter(([, row]) => row.type === type.value)
      .reverse();
    // Each row is counted only after the rows before it have been paid for, because `compose`
    // charges within this loop. Rows that can't be afforded vanish from the list through the empty
    // array.
    const list = rows.flatMap(([tid, row]) => {
      const count = affordable(composePrice(row));
      return count ? compose(Number(tid), count) : [];
    });
    // An empty list means that nothing was charged, so the refusal leaves the bag as it was.
    need(list.length, Refused.NO_ITEMS);
    game.send(M_EQUIP_COMPOSE_ALL, { list });
  });
}
