/*
 * Types the data that goes with the forge's events by merging further keys into the `BusData`
 * interface of the event bus. It serves the compiler alone and leaves nothing to run.
 */
import type { TreasureCompoundVo } from './treasureRecords';

declare module '#core/bus/EventName' {
  interface BusData {
    /**
     * The later places can be left out: [3] names just a tab, [1, 0, 115603] also a group and a
     * product. With undefined no page is asked for.
     */
    OPEN_COMPOUND_PANEL: readonly [tab: number, detailedType?: number, equipId?: number] | undefined;
    SELECT_COMPOSITE: { compoundType: number; compositeType: number; compositeId: number };
    /** The data is the product's template. */
    REQUEST_COMPOUND: number;
    UPDATE_COMPOUND_DATA: number;
    /** The data is the composite type, which is the colour of the jewels. */
    REQUEST_JEWEL_ONE_KEY_COMPOUND: number;
    ONE_KEY_UPDATE_COMPOUND_DATA: undefined;

    OPEN_TREASURE_COMPOUND_PANEL: readonly TreasureCompoundVo[];
    OPEN_TREASURE_COMPOUND_SPEED_UP_PANEL: undefined;
    CLOSE_TREASURE_COMPOUND_SPEED_UP_PANEL: undefined;
    OPEN_TREASURE_COMPOUMD_MATERIAL_EXCHANGE_PANEL: { tid: number; num: number };
    REQUEST_TREASURE_COMPOUNDING: { tid: number; isEquip: number; isFinish: number };
    REQUSET_TREASURE_COMPOUND_SPEED_UP: { tid: number; speedTid: number; num: number };
    REQUSET_TREASURE_COMPOUND_MATERIAL_EXCHANGE: { tid: number; type: number; num: number };
    GET_TREASURE_COMPOUNDING: number;
    TREASURE_COMPOUNDING_UPDATE: undefined;

    OPEN_EQUIP_COMPOSE_PANEL: number | undefined;
    EQUIP_COMPOSE_SUCCESS: undefined;
  }
}
