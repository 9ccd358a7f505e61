/*
 * Shows the description, progress and awards of one task, and sends the player to where it can be
 * done. showPanel fills the window from the manager before opening it and keeps the task's config,
 * from which the button later takes its destination. The progress is read once per call, so the
 * window doesn't follow later updates by itself.
 */
import { EventName } from '#core/bus/EventName';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { goToTask } from '#guide/task/goToTask';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { GodWeaponRewardManager, type GodWeaponRewardTaskCfgVo } from './GodWeaponRewardManager';

const TITLE = 167;

/** The window with a task's progress, and a button that leads to the place where the task is done. */
export class GodWeaponRewardTaskPanel extends PopPanel {
  gTxtDesc: Label;
  gProgress: ProgressBar;
  gTxtProgress: Label;
  gAwards: PropRow;
  gBtnGo: SimpleButton;
  private gTask: GodWeaponRewardTaskCfgVo;

  constructor() {
    super('skins.godWeaponRewardTaskPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.onTap(this.gBtnGo, this.go);
  }

  showPanel(taskId: number): void {
    const board = GodWeaponRewardManager.getInstance();
    const task = board.getTaskCfgVo(taskId);
    // An unknown id leaves the window as it was: nothing is filled in and it isn't opened.
    if (!task) return;
    const { desc, needCount, awards } = task;
    const { num } = board.getTaskVo(taskId);
    this.gTask = task;
    this.gTxtDesc.text = desc;
    this.gProgress.maximum = needCount;
    this.gProgress.value = num;
    this.gTxtProgress.text = `${num}/${needCount}`;
    this.gAwards.show(awards);
    this.open();
  }

  /**
   * Closes this window and asks for the activity panel to close before the jump, so that neither
   * is still open over the destination.
   */
  private go(): void {
    const { jump, subPage, guide } = this.gTask;
    this.close();
    this.appDispatcher(EventName.CLOSE_OPERATE_ACTIVITY_PANEL);
    // A subPage of 0 means no parameter and gives an empty list; a subPage of 2 gives [2].
    goToTask({ funId: jump, params: subPage ? [subPage] : [], weakGuideId: guide });
  }
}
