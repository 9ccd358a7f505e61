import type { DisplayObject } from '#engine/display/DisplayObject';

declare module '#core/bus/EventName' {
  interface BusData {
    OUTLINE_PANEL_CHANGE_SHOW: boolean;
    /** Shows copies of the icon that fly to the HUD's counter for this currency. */
    SHOW_MONEY_MOTION: { tid: number; count: number; icon: DisplayObject };
  }
}
