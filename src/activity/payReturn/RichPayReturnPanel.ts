import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { richPayReturnManager } from './richPayReturnManager';

/** The digits touch each other, so a line of them is a little narrower than its steps. */
const DIGIT = { width: 27, pitch: 28, y: 8 };

/** Shows how much gold waits to be paid back. */
export class RichPayReturnPanel extends OperateActivityBaseView {
  gBtnGo: SimpleButton;
  gDigits: Group;

  constructor() {
    super('skins.richReturnViewSkins');
    this.onTap(this.gBtnGo, () => this.appDispatcher(EventName.OPEN_RECHARGE_VIEW));
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(GameDispatcher.getInstance(), EventName.UPDATE_RICH_PAY_RETURN_PANEL, this.updateView);
  }

  protected override updateView(): void {
    const digits = [...`${richPayReturnManager.getInstance().getLeftGold()}`];
    const start = (this.gDigits.width - DIGIT.width * digits.length) / 2;
    this.gDigits.removeChildren();
    digits.forEach((digit, i) => {
      const picture = this.gDigits.addChild(new Image(`caiYuan_json.yb_${digit}_png`));
      picture.position.set(start + DIGIT.pitch * i, DIGIT.y);
    });
  }
}
