import type { PropVo } from '#items/prop/PropVo';
import type { MapCheckVo } from '../tile/MapCheckVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_CITY_WALL_DEFENSE_PANEL: undefined;
    OPEN_MAP_DEFENDING_TEAM_PANEL: MapCheckVo;

    CO_DEFENSE_GO: { embattleId: number; playerId: string };
    /** The army's id. */
    CO_DEFENSE_RETURN: number;
    CO_DEFENSE_FORCE_RETURN: { embattleId: number; playerId: string };
    CO_DEFENSE_CHAT: undefined;
    /** The army is on its way, so the windows in which it was chosen close. */
    CO_DEFENSE_GO_SUCCESS: undefined;
    CO_DEFENSE_DATA_UPDATE: undefined;
    /** The id of the city's owner. */
    OPEN_CO_DEFENSE_ARMY_PANEL: string;
    GET_DEPLOY_DETAIL: { playerId: string; embattleId: number };
    DEPLOY_DETAIL_UPDATE: undefined;
    OPEN_MAP_ATTACKED_COMPENSATE_VIEW: PropVo[];
    MAP_ATTACKED_COMPENSATE_GET: undefined;
  }
}
