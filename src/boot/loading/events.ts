/**
 * Adds the curtain's two signals to the bus's typed events; neither carries data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    LOADING_SCENE_OPEN_COMPLETE: undefined;
    LOADING_SCENE_READY_TO_CLOSE: undefined;
  }
}
