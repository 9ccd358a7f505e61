/*
 * Carries the card event between the bus, the server and the windows. Requests from the panels
 * become commands, while config and state messages go to the manager. Answers that bring awards
 * open the reward display directly.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { filled } from '#core/wire/values';
import { PropBaseCmdVo } from '#items/prop/messages';
import { PropShopConfigVo } from '#pay/shop/PropShopConfigVo';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_HAPPY_LOTTERY_DRAW,
  C_HAPPY_LOTTERY_LOTTERY,
  C_HAPPY_LOTTERY_NEXT,
  M_HAPPY_LOTTERY_CFG,
  M_HAPPY_LOTTERY_DRAW,
  M_HAPPY_LOTTERY_INFO,
  M_HAPPY_LOTTERY_LOTTERY,
  M_HAPPY_LOTTERY_MY_INFO,
} from './messages';
import { OpenCardManager } from './OpenCardManager';

export class OpenCardController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.REQUEST_LOTTERY_LOTTERY, ({ data }) =>
      socket.request(C_HAPPY_LOTTERY_LOTTERY, data),
    );
    // The score tells the server which stage is meant, and the award names the player's choice in
    // the form that commands use.
    this.addEventListener(EventName.REQUEST_LOTTERY_STAGE_AWARD, ({ data: { score, tid, count } }) =>
      socket.request(C_HAPPY_LOTTERY_DRAW, { score, award: filled(PropBaseCmdVo, { tid, count }) }),
    );
    this.addEventListener(EventName.REQUEST_NEXT_HAPPY_LOTTERY, () => socket.request(C_HAPPY_LOTTERY_NEXT));
    // Takes either a bare good or a full offer. A bare good is wrapped and so keeps the shop's own
    // price. The check is by class, so a plain object with a good's fields would be taken for an
    // offer.
    this.addEventListener(EventName.OPEN_BUY_CARD_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('BuyCardPanel')?.offerCards(
        data instanceof PropShopConfigVo ? { itemData: data } : data,
      ),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const cards = OpenCardManager.getInstance();
    // The manager's methods are passed unbound here and in the next two lines, so `cards` goes
    // along as their `this`.
    socket.addMsgListener(M_HAPPY_LOTTERY_CFG, cards.getLotteryCfg, cards);
    socket.addMsgListener(M_HAPPY_LOTTERY_INFO, cards.getLotteryInfo, cards);
    socket.addMsgListener(M_HAPPY_LOTTERY_MY_INFO, cards.getLotteryMyInfo, cards);
    socket.addMsgListener(M_HAPPY_LOTTERY_LOTTERY, ({ awardList }) => GetRewardTipsPanel.show(awardList));
    // A stage brings a single award, but the display takes a list. The same message also settles
    // the attempt in `AwardSelectPanel`.
    socket.addMsgListener(M_HAPPY_LOTTERY_DRAW, ({ award }) => GetRewardTipsPanel.show([award]));
  }
}
