/*
 * Carries the claims of the seven-day payment event to the server and its messages to the manager.
 * A claim's answer only leads to the reward panel; the new states of gifts and boxes come with the
 * separate info message.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_CNT_PAY_AWARD_GET,
  C_CNT_PAY_EXTRA_AWARD_GET,
  CLAIMED,
  M_CNT_PAY_AWARD_CFG,
  M_CNT_PAY_AWARD_GET,
  M_CNT_PAY_AWARD_INFO,
  M_CNT_PAY_EXTRA_AWARD_GET,
  type SevenAddpayStateMsgVo,
} from './messages';
import { type DailyAwardVo, SevenDayAddPayManager } from './SevenDayAddPayManager';

const manager = () => SevenDayAddPayManager.getInstance();

/**
 * Shows the won awards. `state` is the answer's own code, where 2 means success, and not the state
 * of a day or box. A gift that isn't found in the configuration shows nothing.
 */
function showWon({ state }: SevenAddpayStateMsgVo, gift?: DailyAwardVo): void {
  if (gift && state.value === CLAIMED) GetRewardTipsPanel.show(gift.award);
}

export class SevenDayAddPayController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.ACT_SEVEN_DAY_DAILY_PAY_GET_AWARD, ({ data: id }) =>
      attempt(C_CNT_PAY_AWARD_GET, { id }).until(M_CNT_PAY_AWARD_GET),
    );
    this.addEventListener(EventName.ACT_SEVEN_DAY_EXTRA_ADD_AWARD, ({ data: id }) =>
      attempt(C_CNT_PAY_EXTRA_AWARD_GET, { id }).until(M_CNT_PAY_EXTRA_AWARD_GET),
    );
    this.addEventListener(EventName.ACT_SEVEN_DAY_BOX_VIEW, ({ data: box }) => {
      // The box window can't handle a box without configuration, so before the configuration has
      // come a tap does nothing.
      if (manager().extraAwardArr[box - 1])
        PopPanelManager.creatPanel('sevenDayAddPay.SevenDayAddPayBoxView')?.setData(box);
    });
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_CNT_PAY_AWARD_CFG, ({ dailyAward, extraAward }) => {
      manager().parseDailyAwardMsg(dailyAward);
      manager().parseExtraAwardMsg(extraAward);
    });
    socket.addMsgListener(M_CNT_PAY_AWARD_INFO, (info) => manager().parseCntPayAwarfInfo(info));
    socket.addMsgListener(M_CNT_PAY_AWARD_GET, (answer) =>
      showWon(answer, manager().getDailyAwardByDay(answer.id.value)),
    );
    // A box is looked up by its place, counted from 1: id 2 reads index 1.
    socket.addMsgListener(M_CNT_PAY_EXTRA_AWARD_GET, (answer) =>
      showWon(answer, manager().extraAwardArr[answer.id.value - 1]),
    );
  }
}
