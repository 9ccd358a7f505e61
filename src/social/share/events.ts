/**
 * Adds the sharing events and their payloads to the bus's types. The empty export makes this a
 * module, without which the declaration would not merge into the existing one.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Claims the reward for sharing. */
    GAME_SHARE: undefined;
    GAME_SHARE_STATE_CHANGE: undefined;
    OPEN_SHARE_PANEL: undefined;
    REFRESH_ONLINE_AWARD_TIME: undefined;
    REQUEST_INVITE_FRIENDS_AWARD: { id: number };
    REQUEST_ONLINE_AWARD: undefined;
    UPDATE_INVITE_FRIENDS_AWARD_STATE: undefined;
    UPDATE_ONLINE_AWARD_LIST: undefined;
    /** Claims the reward for following. */
    WECHAT_ATTENTION: undefined;
    WECHAT_ATTENTION_STATE_CHAGE: undefined;
  }
}
