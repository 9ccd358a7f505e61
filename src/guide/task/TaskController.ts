/*
 * Stands between the server, the task data and the views for main, daily and side tasks. Claims
 * come in as bus events and leave as requests, each attempted until its own answer arrives.
 * Answers and updates are written to the task manager's data first and announced on the bus
 * afterwards, so listeners read the new state. Rewards are shown when the server has answered, not
 * at the tap.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { TouchUtil } from '#core/util/TouchUtil';
import { attempt } from '#core/wire/Attempt';
import { isRefused } from '#ui/message/isRefused';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { ChapterNotifyManager } from './chapter/ChapterNotifyManager';
import { MainTaskVo } from './MainTaskVo';
import {
  C_DAY_TASK_COMPLETE_REWARD,
  C_DAY_TASK_SUBMIT,
  C_SIDE_TASK_COMPLETE_REWARD,
  C_TASK_SUBMIT,
  M_DAY_TASK_COMPLETE_REWARD,
  M_DAY_TASK_INFO,
  M_DAY_TASK_SUBMIT,
  M_DAY_TASK_UPDATE,
  M_SIDE_TASK_COMPLETE_REWARD,
  M_SIDE_TASK_INFO,
  M_SIDE_TASK_UPDATE,
  M_TASK_INFO,
  M_TASK_SUBMIT,
  M_TASK_UPDATE,
} from './messages';
import { TaskManager } from './TaskManager';

const SOUND_CLAIMED = 3002;

/** Keeps the tasks up to date, claims rewards, and shows them. */
export class TaskController extends Controller {
  private readonly tasks = TaskManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.GET_MAIN_TASK_RAWARD, this.claimMainTask, this);
    this.addEventListener(EventName.SEND_GET_SIDE_TASK_REWARD, this.claimSideTask, this);
    this.addEventListener(EventName.GET_DAILY_COMPLETE_REWARD, this.claimDailyTask, this);
    this.addEventListener(EventName.GET_DAILY_TASK_RAWARD, this.claimBox, this);
    this.addEventListener(EventName.DAILY_TASK_BUBBLE_UPDATE, this.checkDailyTaskRedPoint, this);
    // The icon appears without a red dot, perhaps after the tasks have arrived.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => {
      if (data === SystemIconID.DAILY_TASK_ICON) this.checkDailyTaskRedPoint();
    });
  }

  /**
   * Messages that just change data go straight to the manager; those that also need an event or a
   * reward display pass through a method of this class.
   */
  override registerMsgHandler(): void {
    const { socket, tasks } = this;
    socket.addMsgListener(M_DAY_TASK_INFO, tasks.paraseDailyTaskData, tasks);
    // Just the count is passed on, as this message says nothing about the reward.
    socket.addMsgListener(M_DAY_TASK_UPDATE, ({ id, count }) => tasks.updateDailyTask(id, { count }));
    socket.addMsgListener(M_DAY_TASK_SUBMIT, this.onBoxClaimed, this);
    socket.addMsgListener(M_DAY_TASK_COMPLETE_REWARD, this.onDailyTaskClaimed, this);
    socket.addMsgListener(M_TASK_INFO, this.onMainTask, this);
    socket.addMsgListener(M_TASK_UPDATE, this.onMainProgress, this);
    socket.addMsgListener(M_TASK_SUBMIT, this.onMainTaskClaimed, this);
    socket.addMsgListener(M_SIDE_TASK_INFO, this.onSideTasks, this);
    socket.addMsgListener(M_SIDE_TASK_UPDATE, this.onSideProgress, this);
    socket.addMsgListener(M_SIDE_TASK_COMPLETE_REWARD, this.onSideTaskClaimed, this);
  }

  checkDailyTaskRedPoint(): void {
    const id = SystemIconID.DAILY_TASK_ICON;
    // Adding takes an object with the id, while removing takes the bare id.
    if (this.tasks.checkDayilyBubble()) this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id });
    else this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, id);
  }

  /**
   * No id is sent, as there is a single main task at a time.
   */
  private claimMainTask(): void {
    attempt(C_TASK_SUBMIT).until(M_TASK_SUBMIT);
  }

  private claimSideTask({ data: id }: LumEvent<number>): void {
    attempt(C_SIDE_TASK_COMPLETE_REWARD, { id }).until(M_SIDE_TASK_COMPLETE_REWARD);
  }

  private claimDailyTask({ data: id }: LumEvent<number>): void {
    attempt(C_DAY_TASK_COMPLETE_REWARD, { id }).until(M_DAY_TASK_COMPLETE_REWARD);
  }

  /**
   * A box is identified by the liveness it needs, not by a task id. The answer returns the same
   * kind of value, which finds the reward.
   */
  private claimBox({ data: liveness }: LumEvent<number>): void {
    attempt(C_DAY_TASK_SUBMIT, { liveness }).until(M_DAY_TASK_SUBMIT);
  }

  private onMainTask(message: M_TASK_INFO): void {
    const { tasks } = this;
    tasks.mainTaskVo.parseData(message);
    // The data is filled in before this check, so each message updates the task, but the event for
    // the first arrival is not repeated while the flag is set.
    if (tasks.taskInitComplete) return;
    tasks.taskInitComplete = true;
    this.dispatcherEvent(EventName.MAIN_TASK_INIT_COMPLETE);
  }

  /** `complete` is set first, as setting `count` informs views that show both. */
  private onMainProgress({ count, isComplete }: M_TASK_UPDATE): void {
    const { mainTaskVo } = this.tasks;
    // Must be compared before the next line overwrites the old value.
    const hasEnded = isComplete.value !== mainTaskVo.complete;
    mainTaskVo.complete = isComplete.value;
    // The setter sends UPDATE if the count differs. Going from 3 to 4 informs the views, while 4
    // to 4 does nothing.
    mainTaskVo.count = count;
    // A task may end without a new count, for example if it has none.
    if (hasEnded) mainTaskVo.dispatchEventWith(MainTaskVo.CHANGE);
    this.dispatcherEvent(EventName.MAIN_TASK_BUBBLE_UPDATE);
  }

  private onMainTaskClaimed({ result }: M_TASK_SUBMIT): void {
    if (isRefused({ succ: result.value })) return;
    // The answer carries no task, so id and rewards are read from the current main task. This
    // relies on the next task's info arriving after this answer; otherwise the wrong rewards and
    // chapter would be shown.
    const { id, rewardList } = this.tasks.mainTaskVo;
    celebrate(rewardList);
    const chapter = ChapterNotifyManager.getInstance().getCfgVoByTaskId(id);
    // Just some tasks have a chapter to announce, so the lookup may find nothing.
    if (chapter) this.dispatcherEvent(EventName.OPEN_CHAPTER_NOTIFY_PANEL, chapter);
  }

  private onBoxClaimed({ result, liveness }: M_DAY_TASK_SUBMIT): void {
    if (!isRefused({ succ: result.value })) {
      GetRewardTipsPanel.show(this.tasks.getDailyTaskReward(liveness));
      this.tasks.setDailyTaskRewardGetSucc(liveness);
    }
    // Sent after a refusal too, so that the red dot is worked out again in either case.
    this.dispatcherEvent(EventName.DAILY_TASK_BUBBLE_UPDATE);
  }

  private onDailyTaskClaimed({ id }: M_DAY_TASK_COMPLETE_REWARD): void {
    const task = this.tasks.getDailyTaskData(id);
    if (!task) return;
    // The answer holds just the id, so the amounts come from the stored task. With 500 coins and 0
    // experience, `celebrate` shows one tip.
    celebrate([
      { tid: MoneyId.COPPER_COIN, count: task.rewardSilverCoin },
      { tid: MoneyId.MAINCITY_EXP, count: task.mainCityExp },
    ]);
    // Marks the task as claimed on the client, without waiting for a new list from the server.
    this.tasks.updateDailyTask(id, { rewardStatus: 1 });
  }

  private onSideTasks({ taskList }: M_SIDE_TASK_INFO): void {
    this.tasks.parseSideTasks(taskList);
    // Both events follow the parsing of the whole list, so no listener sees half of it.
    this.dispatcherEvent(EventName.SIDE_TASK_UPDATE_INFO);
    this.dispatcherEvent(EventName.MAIN_TASK_BUBBLE_UPDATE);
  }

  private onSideProgress({ taskList }: M_SIDE_TASK_UPDATE): void {
    // The message can hold several tasks, and each record is handed over on its own.
    for (const record of taskList) this.tasks.updateSideTaskInfo(record);
  }

  private onSideTaskClaimed({ id }: M_SIDE_TASK_COMPLETE_REWARD): void {
    const task = this.tasks.getSideTaskVo(id);
    // An answer for a task the client does not know is dropped without sound or event.
    if (!task) return;
    // Set before the events below, whose listeners get this same object and should find it
    // claimed.
    task.rewardStatus = 1;
    celebrate(task.rewardList);
    this.dispatcherEvent(EventName.SIDE_TASK_GET_REWARD_SUCCESS, task);
    this.dispatcherEvent(EventName.MAIN_TASK_BUBBLE_UPDATE);
  }
}

/**
 * Plays the sound once, however many rewards there are, then shows a tip for each. Amounts of 0
 * are skipped, so callers may pass them unfiltered.
 */
function celebrate(rewards: readonly { tid: number; count: number }[]): void {
  TouchUtil.playSound(SOUND_CLAIMED);
  for (const { tid, count } of rewards) if (count) GlobalTips.getInstance().showGetProp(tid, count);
}
