/**
 * Adds the settings' events to the bus. None carries data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_PROBLEM_FEEDBACK_PANEL: undefined;
    REQUEST_CLIENT_CONFIG: undefined;
    SUBMIT_FEEDBACK_SUCCESS: undefined;
  }
}
