import type { PrayType } from './messages';

declare module '#core/bus/EventName' {
  interface BusData {
    /** With a tab, 0 or 1; without one, the best that is open. */
    OPEN_GOD_EQUIP_PRAY_MAIN_VIEW: number | undefined;
    /** With the slot, from 0. */
    OPEN_GOD_EQUIP_PRAY_WISH_PANEL: { index: number; type: PrayType };
    /** With the tab. */
    OPEN_GOD_EQUIP_PRAY_STAGE_AWARD: number;
    /** `flag` is the number of prayers. */
    GOD_EQUIP_PRAY_DO: { type: PrayType; flag: number };
    GOD_EQUIP_PRAY_WISH: { type: PrayType; list: readonly number[] };
    REQUEST_GOD_EQUIP_PRAY_STAGE_AWARD: { type: PrayType; id: number };
    UPDATE_GOD_EQUIP_PRAY_VIEW: undefined;
  }
}
