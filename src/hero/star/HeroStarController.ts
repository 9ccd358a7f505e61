import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** Opens the window for changing talents and the list of a hero's stages. */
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
