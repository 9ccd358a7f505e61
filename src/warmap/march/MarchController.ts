/*
 * Ties two march events to their panels and hands each event's data to showPanel unchanged. If the
 * manager returns no panel, the event has no effect.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** Opens the windows of a marching army. */
export class MarchController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_MAP_MARCH_DETAIL_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('warMap.MapMarchDetailPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_MAP_MARCH_RECALL_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('warMap.MapMarchRecallPanel')?.showPanel(data),
    );
  }
}
