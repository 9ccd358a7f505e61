/*
 * Adds the captive events to the bus's `BusData`, which ties event names to payload types, and
 * shapes the verdict that one of them carries.
 */
import type { CityHeroStatus } from './CityHeroStatus';
import type { CityHeroStatusVo } from './CityHeroStatusVo';

export interface Verdict {
  readonly heroId: number;
  readonly operate: CityHeroStatus;
  readonly chanceId?: number;
  readonly chanceCount?: number;
  readonly secondId?: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    /** The list of waiting captives has changed. */
    ADD_CITYHERO_CAPITALATE: undefined;
    OPEN_CITYHERO_CAPITALATE_PANEL: undefined;
    UPDATE_CITYHERO_CAPITALATE_PANEL: CityHeroStatusVo;
    CITYHERO_CAPITALATE_OPRERATE: Verdict;
    CITYHERO_CAPITALATE_PANEL_CLOSE: undefined;
  }
}
