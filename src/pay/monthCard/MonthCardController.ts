/*
 * Carries claims to the server and the cards' states to MonthCardManager. Each card has its own
 * claim command and info message; that message ends the claim and brings the new state as well.
 * Once the manager has stored it, its UPDATA_STATE event renews the red dot and the main screen.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { CampaignType } from '#core/const/CampaignType';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { dailyReward, MonthCardManager, type MonthCardMsg } from './MonthCardManager';
import {
  C_MONTH_CARD_GET,
  C_SENIOR_MONTH_CARD_GET,
  CardParam,
  CardState,
  M_MONTH_CARD_INFO,
  M_SENIOR_MONTH_CARD_INFO,
} from './messages';

const cards = () => MonthCardManager.getInstance();

export class MonthCardController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.GET_MONTH_CARD_AWARD, () => attempt(C_MONTH_CARD_GET).until(M_MONTH_CARD_INFO));
    this.addEventListener(EventName.GET_SENIOR_AWARD, () =>
      attempt(C_SENIOR_MONTH_CARD_GET).until(M_SENIOR_MONTH_CARD_INFO),
    );
    cards().addEventListener(MonthCardManager.UPDATA_STATE, () => {
      this.showRedPoint();
      this.dispatcherEvent(EventName.REFRESH_MAIN_UI);
    });
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_MONTH_CARD_INFO, (message) => {
      // Has to run before the parse, which replaces the record that holds the old state.
      // Afterwards the old state would already read CLAIMED, and no reward would be shown.
      showIfClaimed(cards().getMonthCardMsg(), message, CardParam.MONTH);
      cards().parseMonthCardMsgVo(message);
    });
    this.socket.addMsgListener(M_SENIOR_MONTH_CARD_INFO, (message) => {
      showIfClaimed(cards().getSeniorMonthCardMsg(), message, CardParam.SENIOR);
      cards().parseSeniorMonthCardMsgVo(message);
    });
  }

  override gameStartCallBack(): void {
    this.showRedPoint();
  }

  private showRedPoint(): void {
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.MONTH_CARD, Number(cards().hasReward));
  }
}

/**
 * The reward is shown only on the step from CLAIMABLE to CLAIMED. A first message that already
 * says CLAIMED shows nothing, because `before` is still null.
 */
function showIfClaimed(before: MonthCardMsg | null, { state }: M_MONTH_CARD_INFO, param: number): void {
  if (before?.state === CardState.CLAIMABLE && state.value === CardState.CLAIMED)
    GetRewardTipsPanel.show(dailyReward(param));
}
