/*
 * Links the lottery windows to the event bus and the socket. Requests raised as events go out with
 * their data unchanged, and the server's answers go to `LotteryDrawManager`, which stores them and
 * tells the views that listen. Three more events open or close the windows, and changes of the bag
 * or of a level have the red dots worked out again. The class keeps no state of its own.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { mayUse } from '#guide/functionOpen/mayUse';
import { BagManager } from '#items/bag/BagManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { LotteryTabType } from './LotteryDrawConst';
import { LotteryDrawManager } from './LotteryDrawManager';
import {
  C_ACT_TREASURE_DO,
  C_ACT_TREASURE_HISTORY,
  C_ACT_TREASURE_REFRESH,
  M_ACT_TREASURE,
  M_ACT_TREASURE_DO,
  M_ACT_TREASURE_HISTORY,
  M_ACT_TREASURE_REFRESH,
} from './messages';

export class LotteryDrawController extends Controller {
  override listNotification(): void {
    super.listNotification();
    const { socket } = this;
    const lottery = LotteryDrawManager.getInstance();
    this.addEventListener(EventName.SEND_LOTTERYDRAW_REQ, ({ data }) => socket.request(C_ACT_TREASURE_DO, data));
    this.addEventListener(EventName.REFRESH_LOTTERYDRAW, ({ data }) => socket.request(C_ACT_TREASURE_REFRESH, data));
    this.addEventListener(EventName.REQ_LOTTERYDRAW_LOG, ({ data }) => socket.request(C_ACT_TREASURE_HISTORY, data));
    this.addEventListener(EventName.OPEN_LOTTERY_PANEL, ({ data }) =>
      this.onOpenPanel(data?.tabIndex ?? LotteryTabType.SILVER),
    );
    this.addEventListener(EventName.OPEN_LOTTERY_LOG_PANEL, ({ data }) => this.onOpenLog(data));
    this.addEventListener(EventName.OPEN_LOTTERY_PRIVIEW_PANEL, ({ data }) => this.onOpenPreivewPanelHandler(data));
    const updateDots = () => oncePerFrame(lottery.updateRedTips, lottery);
    // Tickets are bag items, so a bag change can make the dot appear or vanish.
    BagManager.getInstance().addEventListener(BagManager.UPDATE, updateDots);
    // These levels can open the second wheel, for which the player may have tickets already.
    for (const event of [EventName.BUILDING_LEVEL_CHANGE, EventName.VIP_LEVEL_CHANGE])
      this.addEventListener(event, updateDots);
  }

  override registerMsgHandler(): void {
    super.registerMsgHandler();
    const { socket } = this;
    const lottery = LotteryDrawManager.getInstance();
    socket.addMsgListener(M_ACT_TREASURE, lottery.updatePanelMsg, lottery);
    socket.addMsgListener(M_ACT_TREASURE_REFRESH, lottery.updateRefreshInfo, lottery);
    socket.addMsgListener(M_ACT_TREASURE_HISTORY, lottery.parseLogData, lottery);
    // The other answers go to the manager whole. Here it takes three values, with the wheel's
    // number unwrapped from `type`.
    socket.addMsgListener(M_ACT_TREASURE_DO, ({ type, list, storelist }) =>
      lottery.updateResultData(type.value, list, storelist),
    );
  }

  onOpenPanel(tab: number): void {
    if (!mayUse(SystemIconID.LOTTERY_DRAW)) return;
    const panel = PopPanelManager.creatPanel('lotteryDraw.LotteryDrawPanel');
    const lottery = LotteryDrawManager.getInstance();
    if (panel?.isPop) panel.close();
    else {
      // The panel's `active()` goes back to the first wheel, so a tab set before opening would be
      // lost.
      panel?.open();
      panel?.setType(tab);
    }
    // Set before `updateRedTips()`, which reads it: from now on the hall icon shows no dot, while
    // the building still does if tickets wait.
    lottery.isOpenPanel = true;
    lottery.updateRedTips();
  }

  private onOpenLog(type: number): void {
    const log = PopPanelManager.creatPanel('lotteryDraw.LotteryDrawLogView');
    if (log?.isPop) log.close();
    else {
      log?.setType(type);
      log?.open();
    }
  }

  private onOpenPreivewPanelHandler(type: number): void {
    const preview = PopPanelManager.creatPanel('lotteryDraw.LotteryDrawPreviewView');
    if (!preview) return;
    // A second request doesn't close this window as it does the other two, but gives it the new
    // wheel.
    preview.type = type;
    preview.open();
  }
}
