import type { CityApplication } from '#warmap/army/nation/events';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Fetches the tile's details, and opens their window. */
    REQUEST_CITY_DETAIL: { posX: number; posY: number; hideControl?: boolean };
    /** `OPEN_RUN_FOR_PANEL` from any scene. */
    GO_TO_RUN_FOR: CityApplication;
    OPEN_MAP_CITY_REBUILD_CONFIRM_VIEW: { strContent: string; confirmCallBack: () => void };
    /** The player's free and bought builds at capitals or famous cities. */
    CITY_BUILD_COUNTS_UPDATE: undefined;
  }
}
