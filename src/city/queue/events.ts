/*
 * Adds the queue events and the types of their data to the event bus by declaration merging;
 * `undefined` marks an event that carries no data.
 */
import type { SpeedUpRequest } from './QueueType';
import type { QueueVo } from './QueueVo';

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_SPEED_UP_PANEL_NEW: undefined;
    OPEN_SPEED_UP_PANEL: number | { queueId: number; speedUpType?: number };
    OPEN_SPEED_UP_PANEL_NEW: number | { queueId: number; speedUpType?: number };
    QUEUE_COMPLETE: QueueVo;
    QUEUE_SPEED_UP: SpeedUpRequest;
    QUEUE_VO_LIST_UPDATE: undefined;
    QUEUE_VO_UPDATE: QueueVo;
    UPDATE_COUNTRY_HELP_ITEM: undefined;
    UPDATE_COUNTRY_HELP_LIST: undefined;
  }
}
