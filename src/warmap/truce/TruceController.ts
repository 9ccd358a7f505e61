import { TRUCE_BUFF } from '#city/buff/buffIds';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';

export class TruceController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_MAP_TRUCE_TOKEN_PANEL, () => {
      // The end is read from the city's buff, since the player's tile isn't known before he has entered the map.
      const truceEnd = MainCityManager.getInstance().getMainCityBuffVo(TRUCE_BUFF)?.endTime;
      PopPanelManager.creatPanel('warMap.MapTruceTokenPanel')?.open(truceEnd);
    });
  }
}
