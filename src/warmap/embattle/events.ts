/*
 * Gives the event MAP_SELECT_HERO_ITEM its payload type on the bus.
 */
import type { HeroVo } from '#hero/own/HeroVo';

declare module '#core/bus/EventName' {
  interface BusData {
    MAP_SELECT_HERO_ITEM: HeroVo;
  }
}
