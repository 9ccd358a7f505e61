/*
 * Draws the main task at the top and one view per class of side tasks below it, reading both from
 * TaskManager on each redraw. While the page is active, events drive it: a new count redraws one
 * row, while a side task that can now be claimed rebuilds the whole list. A claimed side task
 * first plays its effect in its row, and the rebuild waits for that. The buttons for the main task
 * only send events or lead the player on; the page doesn't change the task data itself.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { Label } from '#ui/text/Label';
import { stayWhileClaiming } from '#ui/widget/dropStrayTaps';
import { tutorial } from '../tutorial/tutorial';
import { endFlip, flip } from './flip';
import { goToTask } from './goToTask';
import { MainTaskVo } from './MainTaskVo';
import type { SideTaskVo } from './SideTaskVo';
import { SideTaskMainClassItemView } from './side/SideTaskMainClassItemView';
import { TaskManager } from './TaskManager';
import { taskText } from './taskText';

const TEXT_STORY_OVER = 7603003;
const HALF_FLIP = 350;
const CLASS_GAP = 4;

/** The page with the main task, and below it the side tasks, sorted by class. */
export class TaskPanel extends PopTabView {
  gImgTop: Image;
  gGroupMain: Group;
  gImgGlow: Image;
  gTxtTask: Label;
  gRewards: PropRow;
  gBtnGo: SimpleButton;
  gBtnGet: SimpleButton;
  gGroupSide: Group;
  gTxtNoSide: Label;
  private gClasses: SideTaskMainClassItemView[];
  /**
   * The id of the main task on show, or of the one being flipped in. It lets updateMainTask tell
   * progress on the same task from a change to another task.
   */
  private gShownId: number;
  /** How many claimed side tasks are still playing their animation. The list is sorted again after the last one. */
  private gFlips: number;

  constructor() {
    super('skins.TaskPanel');
  }

  protected override configUI(): void {
    this.gClasses = [];
    this.gImgTop.loadByURL(UrlManager.getTaskPanelTopBg());
    this.onTap(this.gBtnGet, () => this.appDispatcher(EventName.GET_MAIN_TASK_RAWARD));
    this.onTap(this.gBtnGo, () => {
      this.appDispatcher(EventName.CLOSE_TASK_PANEL);
      goToTask(TaskManager.getInstance().mainTaskVo);
    });
    stayWhileClaiming(this.gBtnGet, this.gBtnGo);
  }

  override active(): void {
    super.active();
    const { mainTaskVo } = TaskManager.getInstance();
    this.listen(mainTaskVo, MainTaskVo.CHANGE, this.updateMainTask);
    this.listen(mainTaskVo, MainTaskVo.UPDATE, this.updateMainTask);
    this.listen(EventName.SIDE_TASK_UPDATE_INFO, this.buildSideTasks);
    this.listen(EventName.SIDE_TASK_SINGLE_CAN_GET, this.buildSideTasks);
    // TaskManager sends this before SIDE_TASK_SINGLE_CAN_GET, so a task that has just been
    // finished gets its row redrawn first and is then moved by the rebuild. A task without a row
    // is ignored.
    this.listen(EventName.SIDE_TASK_UPDATE_SINGLE, ({ data }) => this.rowOf(data)?.updateView());
    this.listen(EventName.SIDE_TASK_GET_REWARD_SUCCESS, this.onSideTaskClaimed);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.updateView();
    // Has to follow updateView, because it points at a row that buildSideTasks creates.
    this.addGuide();
  }

  override deActive(): void {
    super.deActive();
    endFlip(this.gGroupMain, this.gImgGlow);
  }

  updateView(): void {
    this.gShownId = TaskManager.getInstance().mainTaskVo.id;
    this.drawMainTask();
    this.buildSideTasks();
  }

  updateMainTask(): void {
    const { id } = TaskManager.getInstance().mainTaskVo;
    if (id === this.gShownId) {
      this.drawMainTask();
      return;
    }
    // Set before the flip, so that another event for the same task during the animation only
    // redraws.
    this.gShownId = id;
    // The cells still hold the old task's rewards here. They change in drawMainTask, which flip
    // calls later, so this line must come first.
    MoveMotionUtil.moveToBag(this.gRewards.cells);
    flip(this.gGroupMain, this.gImgGlow, HALF_FLIP, () => this.drawMainTask());
  }

  private drawMainTask(): void {
    const task = TaskManager.getInstance().mainTaskVo;
    this.gTxtTask.htmlText = task.id ? taskText(task) : LanguageUtil.getLanguage(TEXT_STORY_OVER);
    this.gRewards.show(task.rewardList);
    this.gBtnGet.visible = task.isFinish;
    // If the task isn't finished and its funId is 0, neither button is shown.
    this.gBtnGo.visible = !task.isFinish && task.funId > 0;
  }

  /** Classes with a reward to claim come first. */
  private buildSideTasks(): void {
    const classes = [...TaskManager.getInstance().getSideTaskShowListNew()];
    // The first task stands for its class, because TaskManager puts the highest state first within
    // a class. With class 1 at state 0 and class 2 at state 1, class 2 comes first; equal states
    // are ordered by class number. The lists are never empty, as a class is only entered together
    // with a task.
    classes.sort(([a, [first]], [b, [other]]) => other.state - first.state || a - b);
    // Views are reused by position, not by class. With four views and three classes the fourth is
    // removed; with two views nothing is removed, and the loop below creates the third.
    for (const view of this.gClasses.splice(classes.length)) view.removeFromParent();
    let y = 0;
    classes.forEach(([mainClass, tasks], i) => {
      this.gClasses[i] ??= this.gGroupSide.addChild(new SideTaskMainClassItemView());
      this.gClasses[i].setDataList(mainClass, tasks);
      this.gClasses[i].y = y;
      y += this.gClasses[i].height + CLASS_GAP;
    });
    this.gFlips = 0;
    this.gGroupSide.scrollV = 0;
    this.gTxtNoSide.visible = !classes.length;
  }

  private rowOf(task: SideTaskVo) {
    // Comparing by identity works because TaskManager keeps one object per side task and changes
    // it in place.
    return this.gClasses.flatMap(({ rows }) => rows).find((row) => row.getData() === task);
  }

  private onSideTaskClaimed({ data: task }: LumEvent<SideTaskVo>): void {
    const row = this.rowOf(task);
    if (!row) return;
    this.gFlips++;
    // With two claims running, the first to end leaves 1 and does nothing; the second leaves 0 and
    // rebuilds the list.
    row.playGetAwardEffect(() => --this.gFlips || this.buildSideTasks());
  }

  private addGuide(): void {
    const row = this.gClasses[0]?.rows[0];
    if (!row) return;
    const { gBtnGo: view } = row;
    tutorial.pointAt({ view, stage: 'BRANCH_TASK_1', step: 2, tap: () => row.act() });
  }
}
