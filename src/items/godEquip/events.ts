import type { PropVo } from '../prop/PropVo';

interface Piece {
  /** 0: it lies in the bag. */
  readonly heroId: number;
  readonly id: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_GOD_EQUIP_WEAR_PANEL: { type: number; heroId: number };
    OPEN_GOD_EQUIP_REBUILD_PANEL: PropVo;
    OPEN_GOD_EQUIP_UPGRADE_STAR_PANEL: PropVo;
    OPEN_GOD_EQUIP_UPGRADE_STAR_OVERVIEW_PANEL: PropVo;
    OPEN_GOD_EQUIP_SHOW_ALL_PANEL: undefined;
    OPEN_GOD_EQUIP_SHOP_PANEL: undefined;
    /** The id of a hero. */
    OPEN_GOD_EQUIP_ADD_ATTR_VIEW: number;
    OPEN_GOD_EQUIP_ONE_KEY_SELL_PANEL: undefined;
    OPEN_SELL_RETURN_PRE_PANEL: undefined;
    /** Either id names who wears the piece now; it goes to the hero whose wear window was opened last. */
    GOD_EQUIP_WAER: { op: number; id: number; type: number; heroId?: number; oldHeroId?: number };
    GOD_EQUIP_REBUILD: Piece & { lockIndexList: number[] };
    GOD_EQUIP_REBUILD_SAVE: Piece;
    GOD_EQUIP_UPGRADE_STAR: Piece;
    GOD_EQUIP_UPGRADE_STAR_PREVIEW: Piece;
    GOD_EQUIP_REBUILD_SUCCESS: undefined;
    GOD_EQUIP_REBUILD_SAVE_SUCCESS: undefined;
    GOD_EQUIP_UPGRADE_STAR_SUCCESS: PropVo;
    GOD_EQUIP_UPGRADE_STAR_PREVIEW_SUCCESS: PropVo;
    UPDATE_GOD_EQUIP_SELL_SELECT: undefined;
  }
}
