/*
 * Links the festival's windows with the server. Events from the windows become requests or open
 * other windows, and the server's messages go to the manager. Where awards are shown after a
 * message, the manager handles it first, because the award window reads what the manager has just
 * stored.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { isRefused } from '#ui/message/isRefused';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import * as wire from './messages';
import { RomanticQiXiManager } from './RomanticQiXiManager';

const manager = () => RomanticQiXiManager.getInstance();

export class RomanticQiXiController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_ROMANTIC_LOTTERY, ({ data }) =>
      this.socket.request(wire.C_AA_DOUBLE_7_LOTTERY, { type: data }),
    );
    this.addEventListener(EventName.REQUEST_ROMANTIC_STAGE_DRAW, ({ data }) =>
      this.socket.request(wire.C_AA_DOUBLE_7_STAGE_DRAW, data),
    );
    this.addEventListener(EventName.REQUEST_ROMANTIC_SHOP_BUY, ({ data }) =>
      this.socket.request(wire.C_AA_DOUBLE_7_SHOP_BUY, { id: data }),
    );
    this.addEventListener(EventName.REQUEST_ROMANTIC_REFRESH, () =>
      this.socket.request(wire.C_AA_DOUBLE_7_REFRESH, {}),
    );
    // The pools hand out readonly lists, so the request gets arrays of its own.
    this.addEventListener(EventName.ROMANTIC_SELF_SELECT_AWARD, ({ data: { danList, duoList } }) =>
      this.socket.request(wire.C_AA_DOUBLE_7_SELECT, { danSelect: [...danList], duoSelect: [...duoList] }),
    );
    this.addEventListener(EventName.OPEN_ROMANTIC_QIXI_SHOP, ({ data }) =>
      PopPanelManager.creatPanel('RomanticShopPanel')?.setData(data),
    );
    // If no panel comes back, nothing is opened.
    this.addEventListener(EventName.OPEN_ROMANTIC_SELECT_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('RomanticSelectAwardPanel')?.open(),
    );
    this.addEventListener(EventName.OPEN_ROMANTIC_STAGE_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('RomanticStageAwardPanel')?.open(),
    );
    this.addEventListener(EventName.OPEN_ROMANTIC_NORMAL_AWARD_PRE_PANEL, () =>
      PopPanelManager.creatPanel('RomanticNormalAwardTip')?.showNormalAwards(),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(wire.M_AA_DOUBLE_7_CFG, (message) => manager().onQiXiCfgHandler(message));
    this.socket.addMsgListener(wire.M_AA_DOUBLE_7_INFO, (message) => manager().onQiXiInfoHandler(message));
    this.socket.addMsgListener(wire.M_AA_DOUBLE_7_LOTTERY, (message) => {
      // This call fills `prop` and, with the animation on, sends the event that starts the page's
      // light, so it has to come before the check below.
      manager().onQiXiLotteryHandler(message);
      // With the animation, the page shows the awards when the light stops.
      const isPageOpen = GameDispatcher.getInstance().hasEventListener(EventName.ROMANTIC_QIXI_LOTTERY_RETURN);
      // `isRefused` stands first so that it runs for each answer. After a success the window opens
      // here if the animation is off, or if it is on but no page listens to run the light. With
      // the page open and the animation on, it would otherwise appear before the light has
      // stopped.
      if (!isRefused(message) && (manager().isShowMove || !isPageOpen)) GetRewardTipsPanel.show(manager().prop);
    });
    this.socket.addMsgListener(wire.M_AA_DOUBLE_7_STAGE_DRAW, (message) => {
      manager().onQiXiStageDrawHandler(message);
      // The answer is matched to its stage by id, since the awards are taken from the manager's
      // list; an unknown id shows nothing.
      const stage = manager()
        .getStageAwardList()
        .find(({ id }) => id === message.id);
      if (!isRefused(message) && stage) GetRewardTipsPanel.show(stage.awardList);
    });
    this.socket.addMsgListener(wire.M_AA_DOUBLE_7_SHOP_BUY, (message) => {
      manager().onQiXiShopBuyHandler(message);
      // The result isn't needed here, as the manager has already checked `succ` itself.
      isRefused(message);
    });
    // The manager takes nothing from this answer or the next one. It replaces the board only when
    // `M_AA_DOUBLE_7_INFO` arrives.
    this.socket.addMsgListener(wire.M_AA_DOUBLE_7_REFRESH, isRefused);
    this.socket.addMsgListener(wire.M_AA_DOUBLE_7_SELECT, isRefused);
  }
}
