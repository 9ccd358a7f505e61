/*
 * Draws pieces of advice with a button that takes the player to the right place. The base class
 * fills the texts and handles the tap, and its subclasses add a picture or an item.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { followJump } from '../functionOpen/followJump';
import { mayUse } from '../functionOpen/mayUse';
import type { StrongerConfigVo, StrongerSecondConfigVo } from './StrongerManager';

/** A row with a button that leads to the place where the player can follow the advice. */
abstract class JumpRow extends BaseContainer {
  gTxtName: Label;
  gTxtDes: Label;
  gBtnGo: SimpleButton;

  constructor(skinName: string, { name, des, jumpId, funId }: StrongerSecondConfigVo) {
    super(skinName);
    this.gTxtName.htmlText = name;
    this.gTxtDes.htmlText = des;
    // Parsing stops at the first comma, so "12,3" gives 12 and shows the button. An empty text
    // gives NaN, which isn't above 0, so the button is hidden as it is for "0".
    this.gBtnGo.visible = Number.parseInt(jumpId, 10) > 0;
    this.onTap(this.gBtnGo, () => {
      // A `funId` of 0 asks for no function. If `mayUse` refuses, the window stays open.
      if (funId > 0 && !mayUse(funId)) return;
      followJump(jumpId, () => this.appDispatcher(EventName.CLOSE_STRONGER_PANEL));
    });
  }
}

export class StrongerItemView extends JumpRow {
  gImgIcon: Image;

  constructor(advice: StrongerConfigVo) {
    super('skins.strongerItemView', advice);
    this.gImgIcon.source = UrlManager.getStrongerIcon(advice.icon);
  }
}

export class StrongerGetResourceSecondItem extends JumpRow {
  gItem: PropRow;

  constructor(way: StrongerSecondConfigVo) {
    super('skins.strongerGetResourceSecondItem', way);
    // Here `icon` is used as an item's id. It is handed down from the advice that this way belongs
    // to.
    this.gItem.show([{ tid: way.icon, count: 0 }]);
  }
}
