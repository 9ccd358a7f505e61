/*
 * Adds the profile events to the BusData interface by declaration merging, which ties the type of
 * an event's data to its name.
 */
import type { OtherPlayerInfoVo } from './OtherPlayerInfoVo';

declare module '#core/bus/EventName' {
  interface BusData {
    COPY_OTHER_PLAYER_NAME: undefined;
    HIDE_ROLE_MESSAGE: undefined;
    /** Carries the player's id. */
    OPEN_OTHER_PLAYER_INFO_PANEL: string | number;
    OPEN_RENAME_PANEL: undefined;
    OPEN_RESEX_PANEL: undefined;
    REQUEST_OTHER_PLAYER_DATA: string;
    SEND_RENAME: string;
    SEND_RESEX: number;
    UPDATE_OTHER_PLAYER_INFO: OtherPlayerInfoVo;
  }
}
