import type { ChatLine } from './ChatManager';

declare module '#core/bus/EventName' {
  interface BusData {
    /** May carry the channel whose tab is wanted. */
    OPEN_CHAT_PANEL: number | undefined;
    SHARE_HERO: { playerId: string; heroId: number; channel: number };
    /** Empties that channel. */
    RESET_CHAT_CHANNEL: number;
    /** A channel's lines have been replaced. */
    CHAT_HISTORY_UPDATE: undefined;
    CHAT_SELECT_EXPRESSION: string;
    CHAT_SELECT_SHARE_HERO: { heroId: number };
    /** Of `ChatManager`, as the next one. */
    ADD_CHAT_MSG: ChatLine;
    OPEN_BIG_SYSTEMTIP_VIEW: undefined;
  }
}
