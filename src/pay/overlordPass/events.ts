/**
 * Types the overlord pass's bus events, none of which carries data. The empty export makes this a
 * module, as the augmentation requires.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_OVERLORD_PANEL: undefined;
    UPDATE_OVERLORD_LEVEL_VIEW: undefined;
    UPDATE_OVERLORD_PAY_VIEW: undefined;
    UPDATE_OVERLORD_VIEW: undefined;
  }
}
