/*
 * Declares that this event carries the chosen hero, for senders and listeners alike.
 */
import type { HeroVo } from '#hero/own/HeroVo';

declare module '#core/bus/EventName' {
  interface BusData {
    ZHENGBA_SELECT_HERO_ITEM: HeroVo;
  }
}
