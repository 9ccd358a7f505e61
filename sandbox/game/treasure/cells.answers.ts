/*
 * Moves treasures between the bag and the cells where the player wears them, and adds the
 * attributes of the worn ones to the heroes. Both handlers check the request first, then change
 * the cells and the bag, then refresh the heroes, and confirm the cell to the client last.
 */
import { rowsOf } from '#content/tables';
import { PropType } from '#core/const/PropType';
import type { Attribute } from '#hero/att/AttVo';
import type { PropMsgVo } from '#items/prop/messages';
import { C_EQUIP_TREASURE, C_UNDRESS_TREASURE, M_EQUIP_TREASURE, M_UNDRESS_TREASURE } from '#items/treasure/messages';
import type { TreasureCellRow } from '#items/treasure/TreasureCellConfigVo';
import { Bag, PROPS } from '../bag/Bag';
import { addItems, takeItems } from '../bag/items';
import type { Game } from '../Game';
import { addHeroShare } from '../hero/attributes';
import { tellHeroes } from '../hero/owning';
import { need, Refused } from '../refusal';
import { Cells } from './Cells';

const CELLS = rowsOf<TreasureCellRow>('treasureCell');
const TREASURES = rowsOf<{ heroAtts?: readonly Attribute[] }>('treasure');
const TEXT_ABOVE_CITY = 7615104;

export default function treasureCells(game: Game): void {
  const cells = () => game.state(Cells);

  // The bag gets one piece back by its tid, not the worn record itself. An empty cell adds
  // nothing.
  function empty(cellId: number): void {
    const treasure = cells().worn.get(cellId);
    cells().worn.delete(cellId);
    if (treasure) addItems(game, [{ tid: treasure.tid, count: 1 }]);
  }

  addHeroShare(game, () => [...cells().worn.values()].flatMap(({ tid }) => TREASURES[tid]?.heroAtts ?? []));

  game.on(C_EQUIP_TREASURE, ({ cellId: { value: cellId }, id }) => {
    const cell = need(CELLS[cellId]);
    // This is 0 when no cell wears the treasure, and then the bag is searched for the id.
    const from = cells().cellOf((worn) => worn.id === id);
    const treasure = {
      ...need(cells().worn.get(from) ?? game.state(Bag).props.get(id), Refused.NO_ITEMS),
    } as PropMsgVo;
    const { type, subtype, minLv = 0 } = need(PROPS[treasure.tid]);
    need(type === PropType.TREASURE && subtype === cell.cell_type && from !== cellId);
    need(game.player.mainCityLv.value >= cell.cell_need_lv, Refused.LEVEL);
    need(game.player.mainCityLv.value >= minLv, TEXT_ABOVE_CITY);
    // The delete succeeds if the treasure was worn in another cell. Moving it from cell 2 to cell
    // 5 reports cell 2 as undressed, returns what cell 5 held to the bag, and takes nothing out of
    // the bag.
    if (cells().worn.delete(from)) game.send(M_UNDRESS_TREASURE, { cellId: from });
    else takeItems(game, [{ id, count: 1 }]);
    empty(cellId);
    cells().worn.set(cellId, treasure);
    tellHeroes(game);
    game.send(M_EQUIP_TREASURE, { cellId, itemInfo: treasure });
  });

  game.on(C_UNDRESS_TREASURE, ({ cellId: { value: cellId } }) => {
    need(cells().worn.has(cellId), Refused.GONE);
    empty(cellId);
    tellHeroes(game);
    game.send(M_UNDRESS_TREASURE, { cellId });
  });
}
