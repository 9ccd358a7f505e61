import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapEmbattleVo } from './MapEmbattleVo';

export class MapEmbattleController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_MAP_EMBATTLE_PANEL, ({ data }) => {
      const panel = PopPanelManager.creatPanel('warMap.MapEmbattlePanel');
      // An army's record has a `type` too, but that is the type of its target.
      if (data instanceof MapEmbattleVo) panel?.showPanel(data.embattleId);
      else if (typeof data === 'number') panel?.showPanel(data);
      else panel?.showPanel(data?.embattleId, data?.type);
    });
  }
}
