import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { MainCityInfoVo } from './MainCityInfoVo';

/** Has the record of the player's city. */
export class MainCityPanelManager extends EventDispatcher {
  readonly mainCityInfoVo = new MainCityInfoVo();

  static getInstance(): MainCityPanelManager {
    return single(MainCityPanelManager);
  }

  get gMainCityLevel(): number {
    return this.mainCityInfoVo.mainCityLevel;
  }

  isGuideEndByLv(): boolean {
    return this.gMainCityLevel >= 10;
  }
}
