declare module '#core/bus/EventName' {
  interface BusData {
    HERO_EXCHANGE_PANEL_UPDATE: undefined;
    HERO_EXCHANGE_SUCCESS: undefined;
    /** The data is the id of the event's icon. */
    OPEN_HERO_EXCHANGE_PANEL: number;
    SEND_HERO_EXCHANGE: { activityId: number; index: number };
  }
}
