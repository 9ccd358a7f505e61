import type { MarchOrder } from '../army/MapArmies';
import type { MapVo } from '../tile/MapVo';
import type { WarDetailParams } from './records';

interface Place {
  readonly posX: number;
  readonly posY: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_FIELD_BOSS_MAIN_PANEL: undefined;
    OPEN_FIELD_BOSS_PROP_BUY_PANEL: undefined;
    OPEN_FIELD_BOSS_MASS_PANEL: MapVo;
    /** The data is the tile whose masses stand first in the list. */
    OPEN_FIELD_BOSS_WAR_PANEL: Place | undefined;
    OPEN_FIELD_BOSS_WAR_DETAIL_PANEL: WarDetailParams;
    REQUEST_FIELD_BOSS_AWARD_RECEIVE: number;
    REQUEST_FIELD_BOSS_AWARD_DELETE: number;
    REQUEST_BUY_FIELD_BOSS_PROP: number;
    REQUEST_FIELD_BOSS_WAR_LIST: undefined;
    REQUEST_FIELD_BOSS_WAR_DATA: Place;
    /** `massTime` is the number of one of the four waiting times, from 1. */
    REQUEST_FIELD_BOSS_MASS: Place & { massTime: number };
    /** An army's id. */
    REQUEST_FIELD_BOSS_BACK: number;
    REQUEST_FIELD_BOSS_JOIN: Required<MarchOrder>;
    REQUEST_FIELD_BOSS_TEAM_DETAIL: WarDetailParams;
    UPDATE_FIELD_BOSS_AWARD_LIST: undefined;
    UPDATE_FIELD_BOSS_WAR_DATA_LIST: undefined;
    UPDATE_FIELD_BOSS_WAR_DATA: undefined;
    UPDATE_FIELD_BOSS_PANEL_DATA: undefined;
    UPDATE_FIELD_BOSS_TEAM_DETAIL: undefined;
  }
}
