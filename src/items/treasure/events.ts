import type { PropVo } from '../prop/PropVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** `id` is the id of the item, not its template. */
    EQUIP_TREASURE: { cellId: number; id: number };
    EQUIPPED_TREASURE_LIST_UPDATE: undefined;
    EQUIPPED_TREASURE_UPDATE: undefined;
    /** The data is the cell to fill or to empty. */
    OPEN_TREASURE_BAG_PANEL: number;
    /** The data is the treasure that is to go into a cell. */
    OPEN_TREASURE_REPLACE_PANEL: PropVo;
    OPEN_TREASURE_WAREHOUSE_PANEL: undefined;
    UNDRESS_TREASURE: { cellId: number };
  }
}
