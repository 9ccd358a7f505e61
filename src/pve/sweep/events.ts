/*
 * Describes what the sweep windows and the controller send each other over the bus: the events
 * with their data, and the result of one sweep.
 */
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';

export interface SweepResult {
  /** The sweep's number within its request, from 1. */
  readonly index: number;
  readonly awardVoArray: readonly ComPropNumVo[];
}

/**
 * Merged into the bus's own BusData, so senders and listeners are checked against these types.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_CITY_SWEEP_POWER_BUY_PANEL: undefined;
    REQUEST_CITY_SWEEP: { cityId: number; sweepCount: number };
    /** Carries the city's id. */
    REQUEST_BUY_CITY_SWEEP_COUNT: number;
    REQUEST_BUY_CITY_SWEEP_POWER: undefined;
    UPDATE_CITY_SWEEP_DATA: { cityId: number; results: readonly SweepResult[] };
    UPDATE_SWEEP_POWER_BUY_COUNT: undefined;
  }
}
