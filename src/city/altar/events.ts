/*
 * Declares the data of the altar's bus events; only the award carries any.
 */
import type { M_ALTAR } from './messages';

declare module '#core/bus/EventName' {
  interface BusData {
    SHOW_ALTAR_BUY_AWARD: M_ALTAR;
    SHOW_ALTAR_PANEL: undefined;
    UPDATE_ALTAR_INFO: undefined;
  }
}
