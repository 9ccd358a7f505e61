/*
 * Carries the payment race between server, manager and windows. Messages about the race go
 * straight to the manager, requests from the page become commands, and two events open windows
 * filled with the manager's data.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { isRefused } from '#ui/message/isRefused';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_ACT_PAY_RANK_DRAW,
  C_ACT_PAY_RANK_LIST,
  C_ACT_PAY_RANK_SET_SHOW_NAME,
  M_ACT_PAY_RANK_CFG,
  M_ACT_PAY_RANK_DRAW,
  M_ACT_PAY_RANK_INFO,
  M_ACT_PAY_RANK_LIST,
  M_ACT_PAY_RANK_MY_INFO,
} from './messages';
import { RechargeRankManager } from './RechargeRankManager';

export class RechargeRankController extends Controller {
  override init(): void {
    const { socket } = this;
    const race = RechargeRankManager.getInstance();
    // The methods are passed unbound, so `race` has to come along as the third argument to be
    // their `this`.
    socket.addMsgListener(M_ACT_PAY_RANK_INFO, race.setRun, race);
    socket.addMsgListener(M_ACT_PAY_RANK_CFG, race.getPayRankConfig, race);
    socket.addMsgListener(M_ACT_PAY_RANK_MY_INFO, race.getPayRankMyInfo, race);
    socket.addMsgListener(M_ACT_PAY_RANK_LIST, race.getPayRankList, race);
    socket.addMsgListener(M_ACT_PAY_RANK_DRAW, this.getPayRankDraw, this);
    this.addEventListener(EventName.REQUEST_PAY_RANK_LIST, ({ data }) => socket.request(C_ACT_PAY_RANK_LIST, data));
    // Only an answer for the same stage ends the attempt. If stage 2 was asked for, an answer for
    // stage 3 leaves it open.
    this.addEventListener(EventName.REQUEST_PAY_RANK_DRAW, ({ data }) =>
      attempt(C_ACT_PAY_RANK_DRAW, data).until(M_ACT_PAY_RANK_DRAW, ({ stageId }) => stageId === data.stageId),
    );
    this.addEventListener(EventName.SET_IS_SHOW_NAME, ({ data }) => socket.request(C_ACT_PAY_RANK_SET_SHOW_NAME, data));
    this.addEventListener(EventName.OPEN_RECHARGE_RANK_GET_REWARD_VIEW, ({ data: id }) =>
      PopPanelManager.creatPanel('RechargeRankGetRewardView')?.showStage(id),
    );
    this.addEventListener(EventName.OPEN_RANK_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('RechargeRankAwardPanel')?.showAwards(race.getRankConfVoList(), race.ownPlace),
    );
  }

  /**
   * The answer names only the stage, so the awards come from the configuration that the manager
   * already holds. `isRefused` is asked first and therefore sees each answer, even one for an
   * unknown stage.
   */
  private getPayRankDraw(answer: M_ACT_PAY_RANK_DRAW): void {
    const stage = RechargeRankManager.getInstance().stageOf(answer.stageId);
    if (!isRefused(answer) && stage) GetRewardTipsPanel.show(stage.awards);
  }
}
