/*
 * Adds the timed summon's two events and the types of their data to the event bus.
 */
import type { TimedSummonResult } from './records';

declare module '#core/bus/EventName' {
  interface BusData {
    LIMITED_TIME_SHOW_HERO_AND_ITEM: TimedSummonResult;
    LIMITED_TIME_SUMMON_UPDATE_BUBBLE: undefined;
  }
}
