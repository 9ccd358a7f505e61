/*
 * Types the data of three bus events; opening takes a bare item id or a `Shortage`.
 */
import type { Shortage } from './ItemNotEnoughShowController';

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_ITEM_NOT_ENOUGH_PANEL: undefined;
    GET_WAY_TURN: undefined;
    OPEN_ITEM_NOT_ENOUGH_PANEL: number | Shortage;
  }
}
