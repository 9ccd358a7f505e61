import type { MapVo } from '../tile/MapVo';

interface ArmyToCity {
  embattleId: number;
  posX: number;
  posY: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_CITY_WAR_SELECT_VIEW: MapVo;
    OPEN_CITY_WAR_COUNT_DOWN_VIEW: MapVo;
    REQUEST_CITYWAR_JOIN: ArmyToCity & { atkId: string };
    REQUEST_CITYWAR_READY: ArmyToCity & { type: number; timeType: number; constType: number };
    /** The tile whose wars have come. */
    UPDATE_CITYWAR_INFO: { posX: number; posY: number };
    /** The wars of the player's camp. */
    UPDATE_CITYWAR_LIST: undefined;
  }
}
