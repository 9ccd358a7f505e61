/*
 * Shows the leading task in a line at the bottom and, when unfolded, one more line per class of
 * side tasks above it. Nearly every event leads to updateView, which reads the tasks again, reuses
 * the lines and gives them a common width. Unfolding is state of this view alone: it starts folded
 * on each activation, and SIDE_TASKS_UNFOLDED tells others about changes. A claimed side task is
 * the special case, as its line is redrawn first and then animated from the old task to the next.
 * The tutorial and a timed reminder point at the leading line.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { cityLevel } from '#maincity/level/cityLevel';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { tutorial } from '../../tutorial/tutorial';
import { MainTaskVo } from '../MainTaskVo';
import { SideTaskVo } from '../SideTaskVo';
import { TaskManager } from '../TaskManager';
import { MainTaskViewItem } from './MainTaskViewItem';
import { DOT_EVENTS, taskWindowWaits } from './taskDots';

const LINE_PITCH = 42;
const FINGER = { x: 180, y: 43 };
/** Below this level of the main city, a finger points at the main task again after this many milliseconds. */
const REMINDED_BELOW = 10;
const REMINDER_PAUSE = 5000;

/**
 * The task bar. It shows the main task in one line. When it is open, it also shows a side task of each class above
 * that.
 */
export class MainTaskView extends BaseContainer {
  gGroupLine: Group;
  gGroupSide: Group;
  gBtnTasks: Image;
  gImgDot: Image;
  /** The button that shows and hides the side tasks. */
  gGroupNum: Group;
  gTxtNum: Label;
  gImgFold: Image;
  private gLine: MainTaskViewItem;
  private gSideLines: MainTaskViewItem[];
  private gIsUnfolded: boolean;
  private gReminder: number;

  constructor() {
    super('skins.MainTaskView');
    this.touchArea = false;
  }

  protected override configUI(): void {
    this.gSideLines = [];
    this.gLine = this.gGroupLine.addChild(new MainTaskViewItem());
    this.onTap(this.gBtnTasks, () => this.appDispatcher(EventName.OPEN_TASK_PANEL));
    this.onTap(this.gGroupNum, () => this.unfold(!this.gIsUnfolded));
  }

  override active(): void {
    super.active();
    const { mainTaskVo } = TaskManager.getInstance();
    this.listen(mainTaskVo, MainTaskVo.CHANGE, this.updateView);
    this.listen(mainTaskVo, MainTaskVo.UPDATE, this.updateView);
    this.listen(EventName.SIDE_TASK_UPDATE_INFO, this.updateView);
    this.listen(EventName.SIDE_TASK_UPDATE_SINGLE, this.updateView);
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.updateView);
    this.listen(EventName.BUILDING_LEVEL_CHANGE, this.updateView);
    this.listen(EventName.SIDE_TASK_GET_REWARD_SUCCESS, this.onSideTaskClaimed);
    this.listen(EventName.HIDE_MAIN_TASK_VIEW_SIDE_TASK, () => this.unfold(false));
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.listen(LayerManager.stage, EngineTouchEvent.TOUCH_TAP, this.onStageTap);
    for (const event of DOT_EVENTS) this.listenPerFrame(event, this.updateDot);
    this.gIsUnfolded = false;
    this.updateView();
    this.addGuide();
    this.gReminder = Clock.getInstance().setInterval(this.remind, this, REMINDER_PAUSE);
  }

  override deActive(): void {
    super.deActive();
    Clock.getInstance().clearTimeout(this.gReminder);
    // Sent only if the bar was open, so that listeners don't go on treating it as unfolded after
    // it has gone.
    if (this.gIsUnfolded) this.appDispatcher(EventName.SIDE_TASKS_UNFOLDED, false);
  }

  doTask(): void {
    this.gLine.doTask();
  }

  private unfold(isUnfolded: boolean): void {
    // Taps outside the bar and HIDE_MAIN_TASK_VIEW_SIDE_TASK ask for folding even when it is
    // folded already. Returning here saves the reordering, the event and the redraw.
    if (isUnfolded === this.gIsUnfolded) return;
    this.gIsUnfolded = isUnfolded;
    // The open bar covers the other buttons at the left edge, so it comes to the front.
    this.parent?.setChildIndex(this, isUnfolded ? this.parent.children.length - 1 : 0);
    this.appDispatcher(EventName.SIDE_TASKS_UNFOLDED, isUnfolded);
    this.updateView();
  }

  private onStageTap({ target }: EngineTouchEvent): void {
    // Taps inside the bar are left to its own handlers. Without this test, the tap on gGroupNum
    // that unfolds the bar could fold it again at once.
    if (!this.contains(target)) this.unfold(false);
  }

  /** When all main tasks are finished, the first side task takes their line. */
  private updateView(): void {
    const tasks = TaskManager.getInstance();
    const sides = [...tasks.getSideTaskShowListNew().values()].map(([first]) => first);
    // shift() takes the leading side task out of `sides`, so it is neither listed twice nor
    // counted. Without a main task and with three classes, the first fills the line and the number
    // shows 2.
    const leading = tasks.mainTaskVo.id ? tasks.mainTaskVo : sides.shift();
    this.gGroupLine.visible = leading !== undefined;
    if (leading) this.gLine.setData(leading);
    this.showSideTaskGroup(this.gIsUnfolded ? sides : []);
    // Read after showSideTaskGroup, which has just added or removed side lines. Without a leading
    // task there are no side tasks either, and the width becomes 0.
    const lines = leading ? [this.gLine, ...this.gSideLines] : [];
    // The widest line sets the width for all: needs of 392, 450 and 410 give 450 for each.
    const width = Math.max(0, ...lines.map(({ neededWidth }) => neededWidth));
    for (const line of lines) line.stretchTo(width);
    this.gGroupNum.visible = sides.length > 0;
    // Aligns the button's right edge with that of the lines. With a width of 450, a button 40 wide
    // and the line group at 10, x is 420, and both end at 460.
    this.gGroupNum.x = width - this.gGroupNum.width + this.gGroupLine.x;
    this.gTxtNum.text = this.gIsUnfolded ? '' : `${sides.length}`;
    this.gImgFold.visible = this.gIsUnfolded;
    // Needed here as well, because some events that lead to this method, such as
    // SIDE_TASK_UPDATE_SINGLE, aren't in DOT_EVENTS.
    this.updateDot();
  }

  private showSideTaskGroup(tasks: readonly SideTaskVo[]): void {
    for (const line of this.gSideLines.splice(tasks.length)) line.removeFromParent();
    tasks.forEach((task, i) => {
      this.gSideLines[i] ??= this.gGroupSide.addChild(new MainTaskViewItem());
      // The offsets are negative, so the lines stack upwards from the group's origin. Three tasks
      // get -126, -84 and -42.
      this.gSideLines[i].y = LINE_PITCH * (i - tasks.length);
      this.gSideLines[i].setData(task);
    });
  }

  private onSideTaskClaimed({ data: claimed }: LumEvent<SideTaskVo>): void {
    // Puts the next task of the class into its line. The loop then sets the claimed one back and
    // swaps to the next with an animation. If the class has no task left, or the bar is folded,
    // there is no such line and nothing is played.
    this.updateView();
    for (const line of this.gSideLines) {
      const next = line.getData();
      if (!(next instanceof SideTaskVo) || next.mainClass !== claimed.mainClass) continue;
      line.setData(claimed);
      line.swapTo(next);
    }
  }

  private updateDot(): void {
    this.gImgDot.visible = taskWindowWaits();
  }

  /** In the tutorial the player follows his first task, and claims its reward. */
  private addGuide(): void {
    const tap = () => {
      this.doTask();
      this.appDispatcher(EventName.DO_NEXT_GUIDE);
    };
    const here = { stage: 'MAINCITY_UPGRADE_2', view: this, ...FINGER, tap };
    // Both steps can share the same target and tap, because doTask decides by the task's state
    // whether to lead the player on or to claim.
    for (const step of [2, 6]) tutorial.pointAt({ ...here, step });
  }

  private remind(): void {
    const isNovice = cityLevel() < REMINDED_BELOW;
    // The reminder is skipped from level 10 on, when there is no task to point at, and while a
    // window is open.
    if (!isNovice || !this.gGroupLine.visible || PopPanelManager.hasOpenView()) return;
    tutorial.doMainTaskGuide(FINGER.x, FINGER.y, this);
  }
}
