/*
 * Opens and closes the advice window in answer to events. The icon and the open event share one
 * function, which does nothing if `mayUse` refuses. The icon leads to page 0, and so does an event
 * without a page.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { mayUse } from '../functionOpen/mayUse';

export class StrongerController extends Controller {
  override listNotification(): void {
    const open = (page = 0) =>
      mayUse(SystemIconID.STRONGER) && PopPanelManager.creatPanel('stronger.StrongerPanel')?.showPanel(page);
    this.addEventListener(EventName.BOTTOM_ICON_CLICK, ({ data }) => data === SystemIconID.STRONGER && open());
    this.addEventListener(EventName.OPEN_STRONGER_PANEL, ({ data }) => open(data || 0));
    this.addEventListener(EventName.CLOSE_STRONGER_PANEL, () => PopPanelManager.closePanel('stronger.StrongerPanel'));
  }
}
