/**
 * Adds the payload type of UPLOAD_GUIDE_DATA to the bus's event data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    UPLOAD_GUIDE_DATA: { stage: string; step: number };
  }
}
