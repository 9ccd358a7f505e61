import type { OtherPlayerInfoVo } from './OtherPlayerInfoVo';

declare module '#core/bus/EventName' {
  interface BusData {
    COPY_OTHER_PLAYER_NAME: undefined;
    /** @awaits treasures */
    EQUIPPED_TREASURE_UPDATE: undefined;
    /** With the cell to fill. @awaits treasures */
    OPEN_TREASURE_BAG_PANEL: number;
    /** With the cell whose treasure may be changed. @awaits treasures */
    OPEN_TREASURE_REPLACE_PANEL: number;
    HIDE_ROLE_MESSAGE: undefined;
    /** With the player's id. */
    OPEN_OTHER_PLAYER_INFO_PANEL: string | number;
    OPEN_RENAME_PANEL: undefined;
    OPEN_RESEX_PANEL: undefined;
    REQUEST_OTHER_PLAYER_DATA: string;
    SEND_RENAME: string;
    SEND_RESEX: number;
    UPDATE_OTHER_PLAYER_INFO: OtherPlayerInfoVo;
  }
}
