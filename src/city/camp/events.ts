import type { CampQueueVo } from './CampQueueVo';

/** A barracks that has too few soldiers, perhaps for these heroes on the map of that `TroopsType`. */
export interface SoldierShortage {
  readonly buildId: number;
  readonly heroIdList?: readonly number[];
  readonly type?: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    /** The `TroopsType` that was asked for. */
    ADD_SOLDIER_TO_HERO_UPDATE: number;
    /** The barracks whose queues may have changed. */
    CAMP_DATA_UPDATE: number;
    /** One of `CampChange`. */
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
