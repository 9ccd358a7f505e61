/**
 * Declares the zoom event that `GameView` sends, with the factor as its data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    MOUSEWHEEL_SCALE: number;
  }
}
