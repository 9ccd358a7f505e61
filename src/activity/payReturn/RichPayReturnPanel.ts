/*
 * Shows the remaining gold as a row of digits and offers a button to the recharge view. The amount
 * is read from the manager at each update, so the page keeps no copy of its own.
 */
import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { showGold } from '../shared/showGold';
import { richPayReturnManager } from './richPayReturnManager';

/** The page that shows how much gold can still be paid back. */
export class RichPayReturnPanel extends OperateActivityBaseView {
  gBtnGo: SimpleButton;
  gDigits: Group;

  constructor() {
    super('skins.richReturnViewSkins');
    this.onTap(this.gBtnGo, () => this.appDispatcher(EventName.OPEN_RECHARGE_VIEW));
  }

  protected override registerGlobalEventHandler(): void {
    // A payment can change the amount while the page is open, and this event redraws it.
    this.listen(EventName.UPDATE_RICH_PAY_RETURN_PANEL, this.updateView);
  }

  protected override updateView(): void {
    showGold(this.gDigits, richPayReturnManager.getInstance().getLeftGold());
  }
}
