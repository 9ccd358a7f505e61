/*
 * Connects the sign-in page with the server: bus events become claims, and messages go to
 * `SignInManager`. A claim changes no state by itself. The next `M_MONTH_SIGN_INFO` does, and the
 * manager finds out what was claimed by comparing it with the state before, which then decides the
 * awards shown here.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_DAY_SIGN_GET, C_MONTH_SIGN_GET, M_MONTH_SIGN_CFG, M_MONTH_SIGN_INFO } from './messages';
import { SignInManager } from './SignInManager';

const month = () => SignInManager.getInstance();

export class SignInController extends Controller {
  private signing: Attempt<M_MONTH_SIGN_INFO> | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_SIGN_IN_GET_REWARD_VIEW, ({ data: box }) => {
      // An unknown place opens nothing, as `setData` reads the box without a check.
      if (month().addAwardState[box - 1]) PopPanelManager.creatPanel('signIn.SignInBoxView')?.setData(box);
    });
    this.addEventListener(EventName.GET_SIGN_IN_AWARD, ({ data: actDays }) => {
      // A second signing is dropped while the first still waits. Boxes have no such guard.
      if (this.signing?.isWaiting) return;
      // The day is above 0 only if the latest info message turned a claimable day into a claimed
      // one, so an unrelated info message doesn't meet the condition.
      this.signing = attempt(C_DAY_SIGN_GET, { actDays }).until(M_MONTH_SIGN_INFO, () => month().getDailyAwardDay > 0);
    });
    this.addEventListener(EventName.GET_ADD_SIGN_AWARD, ({ data: actDays }) =>
      attempt(C_MONTH_SIGN_GET, { actDays }).until(M_MONTH_SIGN_INFO, () => month().isOpened(actDays)),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_MONTH_SIGN_CFG, (message) => month().analysisConfig(message));
    this.socket.addMsgListener(M_MONTH_SIGN_INFO, (message) => {
      // The state has to be updated first, as `showTips` reads the day and the boxes that this
      // call works out.
      month().UpdateSignInState(message);
      this.showTips();
    });
  }

  private showTips(): void {
    const { getDailyAwardDay: day, openedBoxes, AddAwardCfg } = month();
    // The day's awards come from a method that doubles them for a sufficient VIP level. The boxes
    // below show their awards as configured.
    if (day > 0) GetRewardTipsPanel.show(month().getDailyAwardItem(day));
    for (const box of openedBoxes) GetRewardTipsPanel.show(AddAwardCfg[box - 1]?.awardItem ?? []);
  }
}
