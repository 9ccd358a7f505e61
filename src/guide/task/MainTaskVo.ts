import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { PropVo } from '#items/prop/PropVo';
import type { M_TASK_INFO } from './messages';
import { propsOf, splitParams } from './rewards';

/** The player's main task. The same object is kept for the whole run of the client, so listeners can stay on it. */
export class MainTaskVo extends EventDispatcher {
  /** Any part of the task may have changed. */
  static readonly CHANGE = 'CHANGE';
  /** Only the count has changed. */
  static readonly UPDATE = 'UPDATE';

  /** 0 until the server has sent the task, and when all tasks are finished. */
  id = 0;
  des = '';
  maxCount = 0;
  rewardTid = 0;
  rewardCount = 0;
  /** The `HandlerType` of the place where the task is done. */
  funId = 0;
  icon = 0;
  params: string[] = [];
  rewardList: PropVo[] = [];
  weakGuideId = 0;
  complete = 0;
  private progress = 0;
  private isKnown = false;

  get isFinish(): boolean {
    return this.complete === 1;
  }

  get count(): number {
    return this.progress;
  }

  set count(value: number) {
    if (value === this.progress) return;
    this.progress = value;
    this.dispatchEventWith(MainTaskVo.UPDATE);
  }

  parseData(message: M_TASK_INFO): void {
    const isFirst = !this.isKnown;
    const hasChanged = message.id !== this.id || message.isComplete.value !== this.complete;
    this.isKnown = true;
    this.id = message.id;
    this.complete = message.isComplete.value;
    this.des = message.des;
    this.progress = message.count;
    this.maxCount = message.maxCount;
    this.rewardList = propsOf(message.rewardList);
    this.rewardTid = this.rewardList[0]?.tid ?? 0;
    this.rewardCount = this.rewardList[0]?.count ?? 0;
    this.funId = message.funId.value;
    this.icon = message.icon.value;
    this.params = splitParams(message.params);
    this.weakGuideId = message.weakGuideId.value;
    if (isFirst) GameDispatcher.send(EventName.MAIN_TASK_INIT);
    else if (hasChanged) GameDispatcher.send(EventName.MAIN_TASK_CHANGED);
    this.dispatchEventWith(MainTaskVo.CHANGE);
    GameDispatcher.send(EventName.MAIN_TASK_BUBBLE_UPDATE);
  }
}
