import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** Opens the change of talents and the list of stages. */
export class HeroStarController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_HERO_CHANGE_TALENT_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('hero.HeroChangeTalentPanel')?.show(data),
    );
    this.addEventListener(EventName.OPEN_HERO_STAGE_UPGRADE_PREVIEW_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('hero.HeroUpgradeStagePreviewPanel')?.show(data),
    );
  }
}
