/*
 * Shows one camp's banner and, when tapped, sends its index on the bus. The banner doesn't turn
 * anything itself, so whoever listens decides what the tap means.
 */
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';

/** The banner of a camp in the carousel. */
export class CampCallItem extends BaseContainer {
  static readonly SELECT_ITEM = EventName.SELECT_CAMP_CALL_ITEM;

  constructor(readonly index: number) {
    super();
    const banner = this.addChild(new Image());
    banner.touchEnabled = true;
    banner.loadByURL(UrlManager.getCampCallBg(`banner_${index}`));
    this.onTap(this, () => this.appDispatcher(CampCallItem.SELECT_ITEM, index));
  }
}
