/*
 * Adds the hunt's events to the bus's `BusData`, so that the compiler checks the data of senders
 * and listeners against one declaration; `undefined` stands for an event without data.
 */
import type { MapCheckVo } from '../tile/MapCheckVo';
import type { MapVo } from '../tile/MapVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_FAMOUS_BOSS_PANEL: undefined;
    OPEN_FAMOUS_BOSS_DETAIL_PANEL: { tile: MapVo; details: MapCheckVo };
    OPEN_FAMOUS_BOSS_AWARD_PANEL: { posX: number; posY: number };
    HIDE_FAMOUS_BOSS_ATTACK_RECORD: undefined;
    FAMOUS_BOSS_INIT: undefined;
    FAMOUS_BOSS_RANK_UPDATE: undefined;
    FAMOUS_BOSS_RANK_AWARD_UPDATE: undefined;
    FAMOUS_BOSS_INFO_UPDATE: { posX: number; posY: number };
    FAMOUS_BOSS_ATTACK_RECORD_UPDATE: undefined;
  }
}
