/*
 * Shows a list of items and sends `MAP_ATTACKED_COMPENSATE_GET` as it closes. The button has no
 * claim of its own: it calls `close`, which sends the event.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { PropVo } from '#items/prop/PropVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

/** Shows what the player is given after he has been plundered. Closing the window in any way claims it. */
export class MapAttackedCompensateView extends PopPanel {
  gImgBg: Image;
  gAwards: PropRow;
  gBtnGet: SimpleButton;

  constructor() {
    super('skins.mapAttackedCompensateView', Frame.BARE);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getMapAttackedCompensateBg());
    this.onTap(this.gBtnGet, () => this.close());
  }

  show(items: readonly PropVo[]): void {
    this.open();
    this.gAwards.show(items);
  }

  override close(): void {
    // A call while the window isn't up stops here. Without this, closing twice would send the
    // claim twice for one showing.
    if (!this.isPop) return;
    super.close();
    this.appDispatcher(EventName.MAP_ATTACKED_COMPENSATE_GET);
  }
}
