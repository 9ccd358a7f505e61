import type { MapEmbattleVo } from '../army/MapEmbattleVo';
import type { MapAttackVo } from '../tile/MapAttackVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Draws a march that isn't in any tile's list. This works only while the map is shown. */
    SHOW_MAP_ATTACK_PATH: MapAttackVo;
    /** Removes the march with this `marchKeyOf`. */
    REMOVE_MAP_ATTACK_PATH: string;
    /**
     * The layer of marches is on the stage now. It knows only the marches that tiles list, so others are to be sent
     * again.
     */
    MAP_MARCHES_SHOWN: undefined;
    /** Leads the map to the army, and opens its menu. */
    SHOW_MAP_MARCH_MENU_VIEW: MapEmbattleVo;
    OPEN_MAP_MARCH_DETAIL_PANEL: MapEmbattleVo;
    OPEN_MAP_MARCH_RECALL_PANEL: MapEmbattleVo;
    /** Sent when a march has left the map. */
    CLOSE_MAP_MARCH_DETAIL_PANEL: undefined;
  }
}
