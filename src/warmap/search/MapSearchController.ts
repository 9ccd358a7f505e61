import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { SearchPointResPanel } from './SearchPointResPanel';

/** Opens the search for tiles, and shows the awards of a sweep that was begun there. */
export class MapSearchController extends Controller {
  /** Kept until the logout, with the levels that the player has chosen. */
  private panel: SearchPointResPanel | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_SEARCH_POINT_RES_PANEL, ({ data }) => {
      this.panel ??= new SearchPointResPanel();
      this.panel.showPanel(data ?? undefined);
    });
    this.addEventListener(EventName.CLOSE_SEARCH_POINT_RES_PANEL, this.closePanel, this);
    this.addEventListener(EventName.OPEN_MONSTER_SWEEP_AWARD_PANEL, ({ data }) => {
      PopPanelManager.creatPanel('MapMonsterSweepAwardPanel')?.showPanel(data.lvl, data.count, data.awards);
    });
  }

  override clear(): void {
    this.closePanel();
    this.panel = null;
  }

  private closePanel(): void {
    this.panel?.removeFromParent();
  }
}
