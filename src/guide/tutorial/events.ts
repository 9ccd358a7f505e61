/**
 * Adds the tutorial's events to the bus's types, with the data each carries.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    DO_NEXT_GUIDE: undefined;
    GUIDE_STAGE_END: undefined;
    UPLOAD_GUIDE_DATA: { stage: string; step: number };
  }
}
