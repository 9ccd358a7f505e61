/*
 * Shows one side task on a card that can turn over to the next task. `setData` puts a task on the
 * card at once, while `playGetAwardEffect` changes it halfway through a flip. Both end in
 * `updateView`, which draws whatever `gTask` holds. The buttons share `act`, which decides by the
 * state of the task and not by the button.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { Label } from '#ui/text/Label';
import { stayWhileClaiming } from '#ui/widget/dropStrayTaps';
import { endFlip, flip } from '../flip';
import { goToTask } from '../goToTask';
import type { SideTaskVo } from '../SideTaskVo';
import { TaskManager } from '../TaskManager';
import { taskText } from '../taskText';

/**
 * Milliseconds for each half, so a whole turn takes 600.
 */
const HALF_FLIP = 300;

export class SideTaskItemView extends BaseContainer {
  gGroupCard: Group;
  gImgGlow: Image;
  gTxtTask: Label;
  gRewards: PropRow;
  gBtnGo: SimpleButton;
  gBtnGet: SimpleButton;
  private gTask: SideTaskVo;

  constructor() {
    super('skins.sideTaskItemView');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGo, this.act);
    this.onTap(this.gBtnGet, this.act);
    // The next task's go button may come up in the place of the claim button, where a player who
    // is still tapping would hit it.
    stayWhileClaiming(this.gBtnGet, this.gBtnGo);
  }

  override deActive(): void {
    super.deActive();
    // A card left in the middle of a turn would stay squeezed, glowing and closed to touches.
    endFlip(this.gGroupCard, this.gImgGlow);
  }

  getData(): SideTaskVo {
    return this.gTask;
  }

  setData(task: SideTaskVo): void {
    this.gTask = task;
    // Ends a running turn first, so that its halfway step can't put another task over the one set
    // here.
    endFlip(this.gGroupCard, this.gImgGlow);
    this.updateView();
  }

  updateView(): void {
    const task = this.gTask;
    this.gTxtTask.htmlText = taskText(task);
    this.gRewards.show(task.rewardList);
    this.gBtnGet.visible = task.isFinish && !task.hasGetReward;
    // An unfinished task without a place to go to (`funId` 0) shows neither button.
    this.gBtnGo.visible = !task.isFinish && task.funId > 0;
  }

  /** Claims the task's reward, or leads to the place where the task is done. */
  act(): void {
    const task = this.gTask;
    if (task.isFinish) {
      // Nothing changes on the card yet.
      this.appDispatcher(EventName.SEND_GET_SIDE_TASK_REWARD, task.id);
      return;
    }
    // Closes the task window before the jump, so that it doesn't cover the place the jump leads
    // to.
    this.appDispatcher(EventName.CLOSE_TASK_PANEL);
    goToTask(task);
  }

  /** Turns the card around and shows the next task of the same sub class, if there is one. */
  playGetAwardEffect(done: () => void): void {
    const { mainClass, subClass } = this.gTask;
    const drawNext = () => {
      // With no next task the old one stays and is drawn again. Once it is marked as claimed, it
      // has neither button.
      this.gTask = TaskManager.getInstance().getSideTaskVoByMainClassAndSubClass(mainClass, subClass) ?? this.gTask;
      this.updateView();
    };
    // Starts before the flip, while the cells still hold the claimed rewards; the halfway step
    // fills them for the next task.
    this.showAwardToBag();
    flip(this.gGroupCard, this.gImgGlow, HALF_FLIP, drawNext, done);
  }

  private showAwardToBag(): void {
    MoveMotionUtil.moveToBag(this.gRewards.cells);
  }
}
