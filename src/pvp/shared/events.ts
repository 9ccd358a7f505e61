export {};

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_FIGHT_DRAW_LOTTERY_PANEL: undefined;
    OPEN_ARENA_COIN_BUY_VIEW: undefined;
    OPEN_FIGHT_DRAW_LOTTERY_PANEL: undefined;
    /** The number of coins. */
    SEND_ARENA_BUY_CMD: number;
    /** The number of the card, from 0. */
    SEND_FIGHT_DRAW_LOTTERY: number;
  }
}
