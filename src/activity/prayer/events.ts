import type { PrayType } from './messages';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries a tab, 0 or 1. Without one, the highest open tab is shown. */
    OPEN_GOD_EQUIP_PRAY_MAIN_VIEW: number | undefined;
    /** `index` is the slot, from 0. */
    OPEN_GOD_EQUIP_PRAY_WISH_PANEL: { index: number; type: PrayType };
    /** Carries the tab. */
    OPEN_GOD_EQUIP_PRAY_STAGE_AWARD: number;
    /** `flag` is the number of prayers. */
    GOD_EQUIP_PRAY_DO: { type: PrayType; flag: number };
    GOD_EQUIP_PRAY_WISH: { type: PrayType; list: readonly number[] };
    REQUEST_GOD_EQUIP_PRAY_STAGE_AWARD: { type: PrayType; id: number };
    UPDATE_GOD_EQUIP_PRAY_VIEW: undefined;
  }
}
