/*
 * Turns four bus events into windows. Each listener has the window manager create a panel by its
 * name and hands the event's data on to `showPanel`, a whole record for the first two and a
 * report's id for the others. If the manager returns no panel, the event has no effect.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** Opens the windows about a place, with what everybody can see and with what the player's scouts have found. */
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
