import type { CampQueueVo } from './CampQueueVo';

/**
 * A barracks with too few soldiers. If they are needed for certain heroes, `heroIdList` names them, and `type` is the
 * `TroopsType`.
 */
export interface SoldierShortage {
  readonly buildId: number;
  readonly heroIdList?: readonly number[];
  readonly type?: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the `TroopsType` for which soldiers were assigned. */
    ADD_SOLDIER_TO_HERO_UPDATE: number;
    /** Carries the barracks whose queues may have changed. */
    CAMP_DATA_UPDATE: number;
    /** Carries a `CampChange`. */
    CAMP_LIST_DATA_UPDATE: number;
    CAMP_QUEUE_LIMIT_CHANGE: undefined;
    CLOSE_CAMPADDSPEED_VIEW_NEW: undefined;
    OPEN_CAMPADDSPEED_VIEW_NEW: { queueVo: CampQueueVo | null; buildId: number };
    OPEN_CAMP_RECRUIT_SOLDIERS_TIP: SoldierShortage;
    OPEN_CAMP_VIEW: number | undefined;
    RECRUIT_GOLD_BUY_SUCCESS: undefined;
    SEND_CAMPQUEUE_ACTION: { buildId: number; queueId: number; count: number };
    SEND_CAMPQUEUE_ADDSPEED: { buildId: number; id: number; TID: number; count: number };
    SEND_CAMPQUEUE_UNLOCK: { buildId: number; queueId: number };
    SEND_CAMP_ADDSOLDIERTOHERO: { heroList: readonly number[]; type: number };
    SEND_CAMP_BUY_SOLDIERS: { buildId: number; count: number };
    UPDATE_RECRUIT_SPECIAL_RESOURCE_SPEED_UP: number;
  }
}
