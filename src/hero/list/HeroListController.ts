/*
 * Opens the windows that list heroes when the matching events arrive, and hands them the event's
 * data or a default.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroManager } from '../own/HeroManager';
import { HeroEnterTab } from './enterPages';

/** Opens the windows that list heroes. */
export class HeroListController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.SHOW_HERO_ENTER_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('hero.HeroEnterPanel')?.showPanel(data ?? HeroEnterTab.OWNED),
    );
    // An empty list is passed on as it is, since `??` replaces only null and undefined; the window
    // then shows its notice.
    this.addEventListener(EventName.OPEN_HERO_LIST_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('hero.HeroListPanel')?.createHeroList(data ?? HeroManager.getInstance().heroListVo),
    );
  }
}
