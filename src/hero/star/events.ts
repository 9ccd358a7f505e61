import type { HeroTalentConfigVo } from '../config/configs';

declare module '#core/bus/EventName' {
  interface BusData {
    /** The data is the number of the chosen talent, from 1. */
    HERO_AWAKEN_SELECT_TALENT: number;
    HERO_CHANGE_TALENT_PANEL_SELECT_TALENT: HeroTalentConfigVo;
    HERO_STAGE_UPGRADE_SELECT_SOUL_UPDATE: undefined;
    // The data of these two is the hero's id.
    OPEN_HERO_CHANGE_TALENT_PANEL: number;
    OPEN_HERO_STAGE_UPGRADE_PREVIEW_PANEL: number;
  }
}
