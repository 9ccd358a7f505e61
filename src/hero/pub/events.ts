import type { HeroPubInfoVo } from './records';

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_HERO_PUB_PANEL: undefined;
    OPEN_HEROPUB_PANEL: undefined;
    SHOW_HEROPICTURE_PANEL: undefined;

    // Requests. A number is the id of a hero.
    HEROPUB_RECRUIT_SEND: number;
    HEROPUB_REFRESH_SEND: undefined;
    SEND_BUY_HERO_STAR: number;
    SEND_HEROPUB_INFO: undefined;

    /** `HeroPubManager` sends this. */
    HEROPUB_INFO_UPDATE: HeroPubInfoVo;
  }
}
