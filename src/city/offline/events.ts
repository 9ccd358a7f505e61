import type { DisplayObject } from '#engine/display/DisplayObject';

declare module '#core/bus/EventName' {
  interface BusData {
    OUTLINE_PANEL_CHANGE_SHOW: boolean;
    /** Copies of the icon fly from where it is to where the HUD shows that currency. */
    SHOW_MONEY_MOTION: { tid: number; count: number; icon: DisplayObject };
  }
}
