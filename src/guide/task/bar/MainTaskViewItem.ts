/*
 * Draws one main or side task as a line of text on a background that can be stretched, and acts on
 * it when tapped. MainTaskView supplies the task, asks for neededWidth, and then calls stretchTo
 * with the width shared by all lines. Setting a task directly and swapping to it with an animation
 * both end in updateData, and endSwap brings the line back to rest from any phase of the
 * animation.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { goToTask } from '../goToTask';
import type { MainTaskVo } from '../MainTaskVo';
import { SideTaskVo } from '../SideTaskVo';
import { taskText } from '../taskText';

const FINISHED = 5027;
const TEXT_MARGIN = 50;
const SWAP_TIME = 300;
const SWAP_WAY = 120;
const TAP_PAUSE = 500;

/** A line in the task bar. A tap claims the task's reward, or leads to the place where the task is done. */
export class MainTaskViewItem extends BaseContainer {
  static readonly BG_MIN_WIDTH = 392;

  gImgBg: Image;
  gImgIcon: Image;
  gGroupText: Group;
  gTxtTask: Label;
  private gTask: MainTaskVo | SideTaskVo;
  private gGleam: LoopingEffect;
  private gGuard: TapGuard;

  constructor() {
    super('skins.MainTaskViewItem');
  }

  protected override configUI(): void {
    this.gGuard = new TapGuard(TAP_PAUSE);
    this.gGleam = new LoopingEffect(FINISHED, (effect) => {
      const { width, height } = this.gImgBg;
      // The effect is scaled with the background: at a width of 588 the factor is 588 / 392 = 1.5.
      effect.customScaleX = width / MainTaskViewItem.BG_MIN_WIDTH;
      effect.customScaleY = 0.5;
      effect.showEffect(width / 2, height / 2, this);
    });
    // The guard applies to taps on the background only. Calls of doTask from outside, as from the
    // tutorial, don't pass through it.
    this.onTap(this.gImgBg, () => this.gGuard.pass() && this.doTask());
  }

  override deActive(): void {
    super.deActive();
    this.endSwap();
    this.gGleam.shown = false;
  }

  getData(): MainTaskVo | SideTaskVo {
    return this.gTask;
  }

  setData(task: MainTaskVo | SideTaskVo): void {
    this.gTask = task;
    // Stops a running swap first; otherwise the new text could stay shifted or half transparent.
    this.endSwap();
    this.updateData();
  }

  /** Replaces the text by that of another task, with an animation. */
  swapTo(task: SideTaskVo): void {
    this.gTask = task;
    this.endSwap();
    // gTask is already the new task while the old text is still visible. Without this, a tap could
    // act on a task that the player doesn't see yet.
    this.touchChildren = false;
    // The old text fades out to x = 120, jumps to -120 while invisible, gets the new content
    // there, and fades in towards 0.
    tween(this.gGroupText)
      .to({ alpha: 0, x: SWAP_WAY }, SWAP_TIME)
      .set({ x: -SWAP_WAY })
      .call(() => this.updateData())
      .to({ alpha: 1, x: 0 }, SWAP_TIME)
      .call(() => this.endSwap());
  }

  get neededWidth(): number {
    // A text at x = 60 that is 350 wide needs 60 + 350 + 50 = 460; short texts get the minimum of
    // 392.
    return Math.max(MainTaskViewItem.BG_MIN_WIDTH, this.gTxtTask.x + this.gTxtTask.textWidth + TEXT_MARGIN);
  }

  stretchTo(width: number): void {
    if (width === this.gImgBg.width) return;
    this.gImgBg.width = width;
    // The effect takes its size from the background when it is shown, so it is switched off and on
    // again after a change of width. The early return above spares it a restart when the width
    // stays the same.
    this.gGleam.shown = false;
    this.gGleam.shown = this.gTask.isFinish;
  }

  doTask(): void {
    const task = this.gTask;
    if (!task.isFinish) {
      // Folds the bar even if funId is 0 and there is no place to lead to.
      this.appDispatcher(EventName.HIDE_MAIN_TASK_VIEW_SIDE_TASK);
      if (task.funId) goToTask(task);
    } else if (task instanceof SideTaskVo) this.appDispatcher(EventName.SEND_GET_SIDE_TASK_REWARD, task.id);
    else this.appDispatcher(EventName.GET_MAIN_TASK_RAWARD);
  }

  private updateData(): void {
    const task = this.gTask;
    this.gImgIcon.visible = task instanceof SideTaskVo;
    if (task instanceof SideTaskVo) this.gImgIcon.source = `mainUI_json.task_mainClass_icon_${task.mainClass}_png`;
    this.gTxtTask.htmlText = taskText(task);
    this.gGleam.shown = task.isFinish;
  }

  private endSwap(): void {
    stopTweens(this.gGroupText);
    this.gGroupText.x = 0;
    this.gGroupText.alpha = 1;
    this.touchChildren = true;
  }
}
