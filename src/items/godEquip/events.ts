import type { PropVo } from '../prop/PropVo';

interface Piece {
  /** The hero who wears the piece; 0 if it lies in the bag. */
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
    /**
     * `heroId` or `oldHeroId` is the present wearer. The piece goes to the hero for whom the wear window was opened
     * last.
     */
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
