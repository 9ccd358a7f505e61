/*
 * Adds the royal battle's events to the bus's `BusData`, with the type of the data that each one
 * carries. It holds types only, and `undefined` marks an event without data.
 */
import type { RoyalStoreVo } from './RoyalStoreVo';

declare module '#core/bus/EventName' {
  interface BusData {
    REQUEST_ROYAL_LIST: undefined;
    REQUEST_ROYAL_KING_DATA: undefined;
    /** The city's index. */
    REQUEST_ROYAL_CITY_DATA: number;
    REQUEST_ROYAL_COUNTY_AWARD: { id: number };
    REQUEST_ROYAL_PERSON_AWARD: { id: number };
    /**
     * The same two values as in `C_CAPITAL_TREASURY_BUY`: the goods' index and how many to buy.
     */
    ROYAL_STORE_BUY: { index: number; num: number };
    /** The award's id. */
    ROYAL_DAY_AWARD_GET: number;
    UPDATE_ROYAL_AWARD_VIEW: undefined;

    // Sent by `RoyalBattleManager`, not on the bus.
    UPDATE_ROYAL_CITY_CAMP_SCORES: undefined;
    UPDATE_ROYAL_CITY_BATTLE_TIME: undefined;
    UPDATE_ROYAL_CITY_CAMP_DATA: undefined;
    UPDATE_ROYAL_RANKS: undefined;
    UPDATE_ROYAL_STORE: undefined;

    OPEN_ROYAL_AWARD_PANEL: undefined;
    OPEN_ROYAL_REACH_AWARD_PANEL: undefined;
    OPEN_ROYAL_BATTLE_RANK: undefined;
    OPEN_ROYAL_STORE_PANEL: undefined;
    OPEN_ROYAL_STROE_BUY_VIEW: RoyalStoreVo;
  }
}
