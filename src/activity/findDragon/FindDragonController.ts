/*
 * Passes requests for the ranking to the server and its messages to the manager, and opens the
 * windows for rewards. The news of a run takes a detour through the controller, because it also
 * starts a timer that watches for the end of the run. When no time is left, the timer stops and
 * the hall is closed.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { Timer } from '#core/time/Timer';
import { attempt } from '#core/wire/Attempt';
import { isRefused } from '#ui/message/isRefused';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FindDragonManager } from './FindDragonManager';
import {
  C_ACT_TREASURE_RANK_DRAW,
  C_ACT_TREASURE_RANK_LIST,
  M_ACT_TREASURE_RANK_CFG,
  M_ACT_TREASURE_RANK_DRAW,
  M_ACT_TREASURE_RANK_INFO,
  M_ACT_TREASURE_RANK_LIST,
  M_ACT_TREASURE_RANK_MY_INFO,
} from './messages';

const race = () => FindDragonManager.getInstance();

export class FindDragonController extends Controller {
  override listNotification(): void {
    super.listNotification();
    this.addEventListener(EventName.REQUEST_FIND_DRAGON_RANK_LIST, ({ data }) =>
      this.socket.request(C_ACT_TREASURE_RANK_LIST, data),
    );
    // Unlike the list, a claim is an attempt that lasts until its answer arrives.
    this.addEventListener(EventName.REQUEST_FIND_DRAGON_RANK_DRAW, ({ data }) =>
      attempt(C_ACT_TREASURE_RANK_DRAW, data).until(M_ACT_TREASURE_RANK_DRAW),
    );
    this.addEventListener(EventName.OPEN_FIND_DRAGON_RANK_GET_REWARD_VIEW, ({ data: stageId }) =>
      PopPanelManager.creatPanel('TreasureRankGetRewardView')?.setData(stageId),
    );
    // The awards and the player's own place are read when the window opens, so they are as fresh
    // as the manager's data.
    this.addEventListener(EventName.OPEN_FIND_DRAGON_RANK_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('TreasureRankAwardPanel')?.showAwards(race().getRankConfVoList(), race().ownPlace),
    );
  }

  override registerMsgHandler(): void {
    super.registerMsgHandler();
    const { socket } = this;
    socket.addMsgListener(M_ACT_TREASURE_RANK_INFO, this.getTreasureRankInfo, this);
    socket.addMsgListener(M_ACT_TREASURE_RANK_CFG, race().getTreasureRankConfig, race());
    socket.addMsgListener(M_ACT_TREASURE_RANK_MY_INFO, race().getTreasureRankMyInfo, race());
    socket.addMsgListener(M_ACT_TREASURE_RANK_LIST, race().getTreasureRankList, race());
    socket.addMsgListener(M_ACT_TREASURE_RANK_DRAW, this.getTreasureRankDraw, this);
  }

  /**
   * Without this the timer would go on checking after the controller is cleared.
   */
  override clear(): void {
    Timer.remove(this, this.closeAtEnd);
  }

  private getTreasureRankInfo(message: M_ACT_TREASURE_RANK_INFO): void {
    // The run is stored before the timer starts, as `closeAtEnd` reads the time left from it.
    race().setRun(message);
    Timer.add(2, 0, this, this.closeAtEnd);
  }

  /** Closes the celebration's hall when the search for the dragon ends, whichever page is shown. */
  private closeAtEnd(): void {
    if (race().getSurplusTime()) return;
    // The timer goes first, so that the event isn't sent again at the next tick.
    Timer.remove(this, this.closeAtEnd);
    this.dispatcherEvent(EventName.CLOSE_KINGDOM_CELEBRATION_PANEL);
  }

  private getTreasureRankDraw(answer: M_ACT_TREASURE_RANK_DRAW): void {
    const stage = race().stageOf(answer.stageId);
    // The awards come from the stage that the manager knows, so an unknown stage shows nothing.
    // `isRefused` is called first and thus runs in that case too.
    if (!isRefused(answer) && stage) GetRewardTipsPanel.show(stage.awards);
  }
}
