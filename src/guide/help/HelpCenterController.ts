/*
 * Opens the help panel for two events. The one made for it may carry an id, which is passed on,
 * while a tap on the bottom icon opens the panel without one.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { PopPanelManager } from '#ui/window/PopPanelManager';

export class HelpCenterController extends Controller {
  override listNotification(): void {
    const open = (id?: number) => PopPanelManager.creatPanel('helpCenter.HelpCenterPanel')?.show(id);
    this.addEventListener(EventName.OPEN_HELP_CENTER, ({ data }) => open(data));
    this.addEventListener(EventName.BOTTOM_ICON_CLICK, ({ data }) => data === SystemIconID.HELP_CENTER && open());
  }
}
