import type { MapEmbattleVo } from '../army/MapEmbattleVo';
import type { MapAttackVo } from '../tile/MapAttackVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Draws a march that no tile lists; heard only while the map is shown. */
    SHOW_MAP_ATTACK_PATH: MapAttackVo;
    /** Erases one, by its `marchKeyOf`. */
    REMOVE_MAP_ATTACK_PATH: string;
    /** The layer has come onto the stage, later than the scene, and knows only the marches of its tiles. */
    MAP_MARCHES_SHOWN: undefined;
    /** Leads the map to the army, and opens its menu. */
    SHOW_MAP_MARCH_MENU_VIEW: MapEmbattleVo;
    OPEN_MAP_MARCH_DETAIL_PANEL: MapEmbattleVo;
    OPEN_MAP_MARCH_RECALL_PANEL: MapEmbattleVo;
    /** A march has left the map. */
    CLOSE_MAP_MARCH_DETAIL_PANEL: undefined;
  }
}
