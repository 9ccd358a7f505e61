/*
 * Draws one task with its progress, its reward and one of three states: a button to go there, a
 * button to claim, or a mark that the reward was taken. setData stores the task and redraws
 * everything from it; it has to run before isReady and the two actions, which read the stored
 * task. The buttons and the tutorial share these actions.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_TEN_THOUSAND } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { MilitaryRankManager } from './MilitaryRankManager';
import { MilitaryTaskType } from './messages';
import { type MilitaryPerTaskCfgVo, ONE_STEP_TASK } from './rankRecords';

const DIM = '#9d8b71';

/**
 * Rounds down from ten thousand on: 9999 stays as it is, 25999 becomes 2 with the word for ten
 * thousand.
 */
const short = (count: number): string =>
  count < 10000 ? `${count}` : Math.floor(count / 10000) + LanguageUtil.getLanguage(TEXT_TEN_THOUSAND);

export class MilitaryRankTaskItem extends BaseContainer {
  gReward: PropRow;
  gTxtDes: Label;
  gBtnGo: SimpleButton;
  gBtnTake: SimpleButton;
  gImgGot: Image;
  private gTask: MilitaryPerTaskCfgVo;

  constructor() {
    super('skins.militaryRankTaskItem');
  }

  protected override configUI(): void {
    this.gBtnTake.addBubble();
    this.onTap(this.gBtnGo, this.onGuideTodoTask);
    this.onTap(this.gBtnTake, this.onGuideGetAward);
  }

  /** True if the task's reward can be claimed. */
  get isReady(): boolean {
    return this.gTask.taskStatus === MilitaryTaskType.CANRECEIVE;
  }

  setData(task: MilitaryPerTaskCfgVo): void {
    this.gTask = task;
    const { type, complete, total, taskStatus, taskDes, awardTid, awardCount } = task;
    const isOpen = taskStatus === MilitaryTaskType.INCOMPLETE;
    // A task without a count shows 0/1 while it is incomplete and 1/1 from then on, even if its
    // reward is still unclaimed.
    const [done, goal] = type === ONE_STEP_TASK ? [Number(!isOpen), 1] : [complete, total];
    const count = HtmlUtil.color(short(done), done < goal ? DIM : ColorUtil.GREEN_STR);
    this.gTxtDes.htmlText = `${HtmlUtil.color(taskDes, '#d6cead')}\n(${count}/${short(goal)})`;
    this.gBtnGo.visible = isOpen;
    this.gBtnTake.visible = taskStatus === MilitaryTaskType.CANRECEIVE;
    this.gImgGot.visible = taskStatus === MilitaryTaskType.HASGOT;
    this.gReward.show([{ tid: awardTid, count: awardCount }]);
  }

  onGuideGetAward(): void {
    // The tutorial calls this too, without the button's visibility as a guard, so nothing is sent
    // for a task that isn't ready.
    if (!this.isReady) return;
    const { type } = this.gTask;
    // Looks for the task in the manager's current list, because an update may concern another task
    // and must not count as success for this one.
    const isClaimed = () =>
      MilitaryRankManager.getInstance().tasks.some(
        (task) => task.type === type && task.taskStatus === MilitaryTaskType.HASGOT,
      );
    // The reward flies only once the claim is confirmed, and not if the cell has left the stage by
    // then.
    attempt(EventName.MILITARYRANK_AWARD_DRAW, type)
      .until(EventName.MILITARYRANK_TASK_UPDATE, isClaimed)
      .done(() => this.stage && MoveMotionUtil.moveToBag(this.gReward.children));
  }

  onGuideTodoTask(): void {
    const { funcId, param: parameter } = this.gTask;
    this.appDispatcher(EventName.CLOSE_MILITARYRANKSYSTEM_VIEW);
    // An empty parameter becomes an empty list, not a list with an empty string.
    HandlerUtil.doHandler(funcId, parameter ? [parameter] : []);
  }
}
