/*
 * Carries the daily packs' traffic between the bus, the socket and the manager. Events from the
 * views become a window or a request, and the server's messages are stored in the manager. No
 * answer is awaited here: a view that asks learns the outcome from the next counts.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { DailyWelfarePackManager } from './DailyWelfarePackManager';
import {
  C_DAILY_WELFAREPACK_BUY,
  C_DAILY_WELFAREPACK_GET,
  M_DAILY_WELFAREPACK_CFG,
  M_DAILY_WELFAREPACK_INFO,
} from './messages';

const packs = () => DailyWelfarePackManager.getInstance();

export class DailyWelfarePackController extends Controller {
  override listNotification(): void {
    // An id that isn't among the sold packs, such as the free pack's, gives an empty list.
    this.addEventListener(EventName.OPEN_DAILYWELFARE_PROP_VIEW, ({ data }) =>
      PopPanelManager.creatPanel('dailyWelfarePack.DailyWelfarePropView')?.showProps(
        packs().getDirectBuyPropList(data) ?? [],
      ),
    );
    this.addEventListener(EventName.SEND_DAILYWELFARE_REC, ({ data }) =>
      this.socket.request(C_DAILY_WELFAREPACK_GET, { receiveId: data }),
    );
    this.addEventListener(EventName.SEND_DAILYWELFARE_BUY, ({ data }) =>
      this.socket.request(C_DAILY_WELFAREPACK_BUY, { buyId: data }),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_DAILY_WELFAREPACK_CFG, (message) => packs().initCfgData(message));
    this.socket.addMsgListener(M_DAILY_WELFAREPACK_INFO, (message) => packs().updataInfoData(message));
  }

  /**
   * Sets the dot from counts that are already there; without them it does nothing.
   */
  override gameStartCallBack(): void {
    packs().checkBubbleState();
  }
}
