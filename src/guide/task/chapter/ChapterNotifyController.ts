/*
 * Opens the chapter card when OPEN_CHAPTER_NOTIFY_PANEL arrives, and passes the event's data on to
 * it; an event without data opens nothing.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

export class ChapterNotifyController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CHAPTER_NOTIFY_PANEL, ({ data }) => {
      if (data) PopPanelManager.creatPanel('ChapterNotifyPanel')?.showPanel(data);
    });
  }
}
