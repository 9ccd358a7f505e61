/*
 * Shows one button that asks by event for the manual to be opened. Its mark is copied from the
 * manager's bubble check, first when the view becomes active and then on each panel update it
 * hears, so the view keeps no state of its own.
 */
import { OverlordManualManager } from '#activity/overlordManual/OverlordManualManager';
import { EventName } from '#core/bus/EventName';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';

/** The button that opens the overlord's manual. */
export class WorldProgressView extends BaseContainer {
  gBtnManual: SimpleButton;

  constructor() {
    super('skins.worldProgressViewSkin');
    this.gBtnManual.setBtnAssetByUrl(UrlManager.getWorldGoalMiniImageUrl('world_progress_bg'));
    this.onTap(this.gBtnManual, () => this.appDispatcher(EventName.OPEN_OVERLORD_MANUAL_VIEW));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_OVERLORD_MANUAL_PANEL, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.gBtnManual.marked = OverlordManualManager.getInstance().checkOverlordManualBubble();
  }
}
