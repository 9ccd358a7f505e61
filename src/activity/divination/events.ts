import type { Point } from '#engine/display/DisplayObject';
import type { DivineTicketVo } from './records';

declare module '#core/bus/EventName' {
  interface BusData {
    DIVINE_LOTTERY: undefined;
    DIVINE_TAKE_JOIN_AWARD: undefined;
    OPEN_DIVINE_WINNERS_PANEL: undefined;
    DIVINE_INFO_UPDATE: undefined;
    DIVINE_TICKET_UPDATE: DivineTicketVo;
    DIVINE_GIFT_INFO_UPDATE: undefined;
    DIVINE_WINNERS_UPDATE: undefined;
    /** Makes a ticket fly to its slot. Carries the starting point on the stage. */
    DIVINE_TICKET_FLY: Point;
  }
}
