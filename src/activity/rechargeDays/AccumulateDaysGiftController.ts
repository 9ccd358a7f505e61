/*
 * Links the gifts for days of payment to the server: a claim goes out as a command, and the
 * answers go to the manager, which tells the page.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { AccumulateDaysGiftManager } from './AccumulateDaysGiftManager';
import { C_ACC_DAY_CHARGE_TAKE_AWARD, M_ACC_DAY_CHARGE_INFO, M_ACC_DAY_CHARGE_TAKE_AWARD_RETURN } from './messages';

const manager = () => AccumulateDaysGiftManager.getInstance();

export class AccumulateDaysGiftController extends Controller {
  override listNotification(): void {
    // The attempt lasts until the answer arrives. A second tap before that sends no second
    // command.
    this.addEventListener(EventName.SEND_ACC_DAY_ITEM_CMD, ({ data: day }) =>
      attempt(C_ACC_DAY_CHARGE_TAKE_AWARD, { day }).until(M_ACC_DAY_CHARGE_TAKE_AWARD_RETURN),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ACC_DAY_CHARGE_INFO, (info) => manager().initAccumulateDaysGiftHandler(info), this);
    this.socket.addMsgListener(M_ACC_DAY_CHARGE_TAKE_AWARD_RETURN, this.onTaken, this);
  }

  /**
   * The manager is updated first, so the list behind the reward window already shows the gift as
   * claimed.
   */
  private onTaken(answer: M_ACC_DAY_CHARGE_TAKE_AWARD_RETURN): void {
    manager().updateAccumulateDaysGiftHandler(answer);
    GetRewardTipsPanel.show(answer.awardList);
  }
}
