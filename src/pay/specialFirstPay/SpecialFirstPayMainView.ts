/*
 * Lays out the packs on a shelf of two columns and, after a greeting, passes on to the next window
 * of the login. `setData` has to note the kind of opening before the window closes, since `leave`
 * depends on it.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { SpecialFirstPayItem } from './SpecialFirstPayItem';
import { SpecialFirstPayManager } from './SpecialFirstPayManager';

const SHELF = { columns: 2, x: 12, pitchX: 286, pitchY: 399 };

export class SpecialFirstPayMainView extends PopPanel {
  gImgTitle2: Image;
  gPacks: Group;
  gBtnLeave: SimpleButton;
  private gIsGreeting: boolean;

  constructor() {
    super('skins.specialFirstPayMainViewSkin', Frame.BARE);
    this.gImgTitle2.source = UrlManager.getSpecialFirstPayResByStr('title.png');
    this.gBgMask.touchEnabled = true;
    this.onTap(this.gBgMask, this.leave);
    this.onTap(this.gBtnLeave, this.leave);
  }

  /** `isGreeting` is true if the window opens by itself after a login. When it closes, the next such window follows. */
  setData(isGreeting = false): void {
    this.gIsGreeting = isGreeting;
    this.open();
  }

  override active(): void {
    super.active();
    SpecialFirstPayManager.getInstance().itemList.forEach(({ id }, i) => {
      const { columns, x, pitchX, pitchY } = SHELF;
      const item = this.gPacks.addChild(new SpecialFirstPayItem(id));
      // Fills the shelf row by row: the pack with index 3 is in column 1 of row 1, at x = 12 + 286
      // = 298 and y = 399.
      item.position.set(x + (i % columns) * pitchX, Math.floor(i / columns) * pitchY);
    });
  }

  override deActive(): void {
    super.deActive();
    // `active` creates new items at each opening, so without this the packs would pile up on the
    // shelf.
    this.gPacks.removeChildren();
  }

  private leave(): void {
    this.close();
    if (this.gIsGreeting) this.appDispatcher(EventName.OPEN_DAILY_PAY_OR_DIRST_PAY_PANEL);
    // Cleared after use, so that leaving again can't send the event for the next window twice.
    this.gIsGreeting = false;
  }
}
