/**
 * Adds the artery's events to the bus's type list, which ties each name to the type of its data.
 * The empty export makes this a module, so that the declaration extends EventName instead of
 * replacing it.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    DRAGON_ARTERY_DATA_UPDATE: undefined;
    DRAGON_ARTERY_SLOT_LIST_UPDATE: undefined;
    UPDATE_ELITE_PANEL: undefined;

    OPEN_DRAGON_ARTERY_PANEL: undefined;
    /** The data is the hero who has entered a slot. */
    OPEN_DRAGON_ARTERY_LEVEL_UP_PANEL: number;
    OPEN_ELITE_ADD_HERO_EXP_PANEL: undefined;

    REQUEST_DRAGON_ARTERY_BREAK: undefined;
    REQUEST_DRAGON_ARTERY_ELITE_ADD_HERO_EXP: { exp: number };
    REQUEST_DRAGON_ARTERY_ELITE_BREAK: undefined;
    REQUEST_DRAGON_ARTERY_ELITE_DRWA: undefined;
    REQUEST_DRAGON_ARTERY_INCREASE: undefined;
    /**
     * Taking a hero out needs no heroId.
     */
    SEND_DRAGON_ARTERY_SLOT_HERO_OP: { id: number; heroId?: number; op: number };
    SEND_DRAGON_ARTERY_SLOT_OPEN: number;
  }
}
