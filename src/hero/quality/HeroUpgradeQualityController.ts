import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { mayUse } from '#guide/functionOpen/mayUse';
import { PopPanelManager } from '#ui/window/PopPanelManager';

export class HeroUpgradeQualityController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL, ({ data }) => {
      if (!mayUse(SystemIconID.UPGRADE_QUALITY)) return;
      const window = PopPanelManager.creatPanel('heroUpgradeQuality.HeroUpgradeQualityTabPanel');
      window?.showPanel(data?.tabIndex ?? 0, data?.params);
    });
  }
}
