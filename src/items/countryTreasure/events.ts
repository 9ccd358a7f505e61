import type { CountryTreasureVo } from './CountryTreasureManager';

declare module '#core/bus/EventName' {
  interface BusData {
    /** This event and the next two carry the id of the treasure. */
    COUNTRY_TREASURE_ACTIVE: number;
    COUNTRY_TREASURE_STEP_UP: number;
    COUNTRY_TREASURE_UPGRADE: number;
    COUNTRY_TREASURE_TRANSFER: undefined;
    COUNTRY_TREASURE_TRANSFER_PANEL: { vo: CountryTreasureVo };
    /** The data may be the tab to open. */
    OPEN_COUNTRY_TREASURE_PANEL: number | undefined;
    REQUEST_COUNTRY_TREASURE_TRANSFER: { fromId: number; toId: number };
    SEND_COUNTRY_TREASURE_ACTIVE: number;
    SEND_COUNTRY_TREASURE_STEP_UP: number;
    SEND_COUNTRY_TREASURE_UPGRADE: number;
  }
}
