/*
 * Stands between the banquet's views and the server. Events from the views become requests, and
 * the answers go to the manager, which tells the views of new info. The answer to a draw also
 * shows the awards won.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { isRefused } from '#ui/message/isRefused';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import * as wire from './messages';
import { NewYearBanquetManager } from './NewYearBanquetManager';

const manager = () => NewYearBanquetManager.getInstance();

export class NewYearBanquetController extends Controller {
  override listNotification(): void {
    // The event's `index` is already the card's place from 1, so it goes out unchanged.
    this.addEventListener(EventName.REQUEST_BANQUET_LOOTERY, ({ data }) =>
      this.socket.request(wire.C_AA_NEWYEAR_LOTTERY_DO, { pos: data.index }),
    );
    this.addEventListener(EventName.SELECT_BANQUET_AWARD, ({ data }) =>
      this.socket.request(wire.C_AA_NEWYEAR_LOTTERY_SELECT, data),
    );
    this.addEventListener(EventName.REQUEST_NEXT_ONE_BANQUET, () =>
      this.socket.request(wire.C_AA_NEWYEAR_LOTTERY_NEXT, {}),
    );
    this.addEventListener(EventName.OPEN_NEW_YEAR_BANQUET_SELECT_PANEL, () =>
      PopPanelManager.creatPanel('BanquetSelectPanel')?.open(),
    );
  }

  override registerMsgHandler(): void {
    // The info message builds the cards from the number that the manager knows at that time, so
    // the configuration has to arrive first if its number is to count.
    this.socket.addMsgListener(wire.M_AA_NEWYEAR_LOTTERY_CFG, (message) => manager().onLotteryConfigHandler(message));
    this.socket.addMsgListener(wire.M_AA_NEWYEAR_LOTTERY_INFO, (message) => manager().onLotteryInfoHandler(message));
    this.socket.addMsgListener(wire.M_AA_NEWYEAR_LOTTERY_DO, (message) => {
      // Comes before the check for a refusal, because a refused draw has to free the cards too.
      manager().onLotteryDoHandler();
      if (!isRefused(message)) GetRewardTipsPanel.show(message.awardList);
    });
  }
}
