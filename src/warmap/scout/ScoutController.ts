import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** Opens what the player can learn of a place: by looking at it, and from his scouts. */
export class ScoutController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_MAP_PLAYER_INFO_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('warMap.MapPlayerInfoPanel')?.showPanel(data);
    });
    this.addEventListener(EventName.OPEN_MAP_POINT_DETAILS_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('warMap.MapPointDetailsPanel')?.showPanel(data);
    });
    this.addEventListener(EventName.OPEN_INVESTIGATE_DETAILS_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('warMap.InvestigateDetailsPanel')?.showPanel(data);
    });
    this.addEventListener(EventName.OPEN_INVESTIGATE_SELF_DETAILS_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('warMap.InvestigateSelfDetailsPanel')?.showPanel(data);
    });
  }
}
