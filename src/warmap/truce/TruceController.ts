import { TRUCE_BUFF } from '#city/buff/buffIds';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';

export class TruceController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_MAP_TRUCE_TOKEN_PANEL, () => {
      // The buff is known in the city too, where the map may never have sent the player's tile.
      const truceEnd = MainCityManager.getInstance().getMainCityBuffVo(TRUCE_BUFF)?.endTime;
      PopPanelManager.creatPanel('warMap.MapTruceTokenPanel')?.open(truceEnd);
    });
  }
}
