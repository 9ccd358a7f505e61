/*
 * Answers the events that open the power window or report a rise in power. The tip is created when
 * first needed and then used again. It is taken off the screen on `clear`, which also runs when
 * the loading scene reports that it has opened.
 */
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FightingPowerTips } from './FightingPowerTips';
import { PromotionTips } from './PromotionTips';

export class FightingPowerController extends Controller {
  private tip?: FightingPowerTips;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_FIGHTING_POWER_PANEL, () =>
      PopPanelManager.creatPanel('fightingPower.FightingPowerPanel', true),
    );
    this.addEventListener(EventName.OPEN_FIGHTING_POWER_TIPS, ({ data: { fValue, fType } }) => {
      // A rise reported during loading is dropped, not shown later.
      if (LoadingView.isShow) return;
      this.tip ??= new FightingPowerTips();
      this.tip.showPanel(fValue, fType);
    });
    // The tips are above the clouds between two scenes.
    this.addEventListener(LoadingSceneView.EVENT_OPEN_COMPLETE, this.clear, this);
  }

  /**
   * May run before there was a tip. The tip is kept for the next rise, not thrown away.
   */
  override clear(): void {
    this.tip?.removeFromParent();
    PromotionTips.hide();
  }
}
