import type { ChatLine } from './ChatManager';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the channel whose tab is opened, or nothing. */
    OPEN_CHAT_PANEL: number | undefined;
    SHARE_HERO: { playerId: string; heroId: number; channel: number };
    /** Removes all lines of this channel. */
    RESET_CHAT_CHANNEL: number;
    /** The lines of a channel have been replaced. */
    CHAT_HISTORY_UPDATE: undefined;
    CHAT_SELECT_EXPRESSION: string;
    CHAT_SELECT_SHARE_HERO: { heroId: number };
    /** These two are dispatched by `ChatManager`, not on the bus. */
    ADD_CHAT_MSG: ChatLine;
    OPEN_BIG_SYSTEMTIP_VIEW: undefined;
  }
}
