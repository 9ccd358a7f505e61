/*
 * Connects the target messages, the manager and the button that leads to the target window. Server
 * messages go into the manager, whose two events make the button check again whether, where and
 * with which target it is shown. A claim takes the other way, from a bus event to a request that
 * is attempted until the award message comes.
 */
import { SceneManager } from '#core/app/SceneManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameUtil } from '#core/util/GameUtil';
import { attempt } from '#core/wire/Attempt';
import { MapManager } from '#pve/campaign/data/MapManager';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { TaskTargetEntryView } from '#ui/target/TaskTargetEntryView';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { SystemOpenManager } from '../functionOpen/SystemOpenManager';
import { CityEntry } from '../task/CityEntry';
import { propsOf } from '../task/rewards';
import {
  C_GET_TASK_TARGET_AWARD,
  M_TASK_TARGET_AWARD,
  M_TASK_TARGET_INFO,
  M_TASK_TARGET_UPDATE,
  M_TASK_TARGET_UPDATE_NUM,
} from './messages';
import { TaskTargetManager } from './TaskTargetManager';

/** New players spend most of their time in the campaign, so the button is also shown there. */
function isBeginnersCampaign(): boolean {
  const limit = param(SystemItemType.PASS_BATTLE_CITY_COUNT);
  // The comparison is strict: with a limit of 5, the button is shown at 4 conquered cities and
  // gone at 5.
  return SceneManager.getInstance().inCopyCityMap() && MapManager.getInstance().getAllPassCityCount() < limit;
}

export class TaskTargetController extends Controller {
  private readonly targets = TaskTargetManager.getInstance();
  /** True while the open task bar covers the button. The button is then hidden, as a part of it would stick out. */
  private isCovered = false;
  private readonly entry = new CityEntry({
    make: () => new TaskTargetEntryView(),
    aboveBottom: 380,
    // Before the table is loaded there are no targets, and `isAllReceive` is then true, so the
    // button stays away. It also goes once the last target is claimed.
    isWanted: () =>
      !this.isCovered &&
      !this.targets.isAllReceive &&
      this.targets.getFirstAwardTask() !== null &&
      SystemOpenManager.getInstance().isSystempOpen(SystemIconID.TASK_TARGET),
    // The x is counted from the right edge, so on a stage 640 wide the button is at 552.
    elsewhere: () => (isBeginnersCampaign() ? { x: GameUtil.stageWidth - 88, y: 492 } : null),
    refresh: (view) => {
      const target = this.targets.getFirstAwardTask();
      if (target) view.onUpdateHandler(target);
    },
  });

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_TASK_TARGET_PANEL, this.togglePanel, this);
    // Nothing is marked as claimed here. The new state arrives with the server's update.
    this.addEventListener(EventName.GET_TASK_TARGET_AWARD, ({ data: id }) =>
      attempt(C_GET_TASK_TARGET_AWARD, { id }).until(M_TASK_TARGET_AWARD),
    );
    this.addEventListener(EventName.SIDE_TASKS_UNFOLDED, ({ data: isUnfolded }) => {
      this.isCovered = isUnfolded;
      this.checkEntry();
    });
    this.targets.addEventListener(TaskTargetManager.UPDATE_TASK, this.checkEntry, this);
    this.targets.addEventListener(TaskTargetManager.UPDATE_NUM, this.checkEntry, this);
  }

  override registerMsgHandler(): void {
    const { socket, targets } = this;
    socket.addMsgListener(M_TASK_TARGET_INFO, targets.parseInfo, targets);
    socket.addMsgListener(M_TASK_TARGET_UPDATE, targets.updateTask, targets);
    socket.addMsgListener(M_TASK_TARGET_UPDATE_NUM, targets.updateNum, targets);
    // This shows the award but leaves the states alone; they change through the info and update
    // messages.
    socket.addMsgListener(M_TASK_TARGET_AWARD, ({ award_list }) => GetRewardTipsPanel.show(propsOf(award_list)));
  }

  override clear(): void {
    // Without this, a button covered at the time of clearing would stay hidden until the next fold
    // event.
    this.isCovered = false;
    this.entry.clear();
  }

  checkEntry(): void {
    this.entry.update();
  }

  /**
   * The same event opens and closes the window, depending on whether it is open now.
   */
  private togglePanel(): void {
    const panel = PopPanelManager.creatPanel('taskTarget.TaskTargetPanel');
    if (panel?.isPop) panel.close();
    else panel?.open();
  }
}
