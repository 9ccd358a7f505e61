import type { MapCheckVo } from '../tile/MapCheckVo';
import type { InvestigateMsgVo } from './messages';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_MAP_PLAYER_INFO_PANEL: MapCheckVo;
    OPEN_MAP_POINT_DETAILS_PANEL: MapCheckVo;
    /** The report's id. */
    OPEN_INVESTIGATE_DETAILS_PANEL: number;
    /** The id of a report about a scout in the player's own city. */
    OPEN_INVESTIGATE_SELF_DETAILS_PANEL: number;
    UPDATE_INVESTIGATE_LOG: undefined;
    SEND_INVESTIGATE_LOG_DELETE_CMD: readonly number[];
    /** The passing notice of who has scouted whom. */
    SHOW_INVESTIGATE_LOG_TIPS: InvestigateMsgVo;
  }
}
