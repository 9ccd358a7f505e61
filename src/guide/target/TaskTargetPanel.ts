/*
 * Shows one page of targets with a progress bar and two buttons for turning pages. The window
 * keeps nothing but the page number and reads the rest from the manager at each refresh. Both a
 * page turn and a change in the manager end in `refresh`.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TargetState } from './messages';
import { TaskTargetItem } from './TaskTargetItem';
import { TaskTargetManager } from './TaskTargetManager';

const TEXT_PAGE = 7603301;

/** The window with the targets, one page at a time. */
export class TaskTargetPanel extends PopPanel {
  gTxtPage: Label;
  gBar: ProgressBar;
  gTxtCount: Label;
  gBtnPrevious: SimpleButton;
  gBtnNext: SimpleButton;
  private gList: LumScroller;
  private gPage: number;

  constructor() {
    super('skins.taskTargetPanel', Frame.DIALOG);
    this.setSubImgTitle(7603300);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(TaskTargetItem, 552, 574, 0, 6));
    this.gList.position.set(18, 212);
    this.onTap(this.gBtnPrevious, () => this.turnTo(this.gPage - 1));
    this.onTap(this.gBtnNext, () => this.turnTo(this.gPage + 1));
  }

  override active(): void {
    super.active();
    const targets = TaskTargetManager.getInstance();
    // Either event redraws the page that is open, so a claim does not turn the page.
    this.listen(targets, TaskTargetManager.UPDATE_TASK, this.refresh);
    this.listen(targets, TaskTargetManager.UPDATE_NUM, this.refresh);
    // This sets `gPage`, which has no value before, and draws the window for the first time.
    this.turnTo(targets.getHasAwardOrNewestPage());
  }

  /**
   * The page is not checked here. It stays in range because `refresh` hides the button that would
   * lead past either end.
   */
  private turnTo(page: number): void {
    this.gPage = page;
    this.gList.updateData([], true);
    this.refresh();
  }

  private refresh(): void {
    const targets = TaskTargetManager.getInstance();
    const { gPage } = this;
    const goal = targets.getPageCount(gPage);
    // The count runs over all pages, so it is capped at this page's goal: a count of 12 with a
    // goal of 10 shows 10/10, not 12/10.
    const reached = Math.min(targets.num, goal);
    this.gTxtPage.text = LanguageUtil.getLanguage(TEXT_PAGE, gPage, targets.maxPage);
    this.gBar.maximum = goal;
    this.gBar.value = reached;
    this.gTxtCount.text = `${reached}/${goal}`;
    this.gList.updateData(targets.getTaskListByPage(gPage));
    // Claimable targets are taken from all pages, so that each button can point to awards in its
    // direction. On page 2, one waiting on page 1 marks the previous button.
    const waiting = targets.getTaskCfgList().filter(({ state }) => state === TargetState.CLAIMABLE);
    offer(
      this.gBtnPrevious,
      gPage > 1,
      waiting.some(({ taskPage }) => taskPage < gPage),
    );
    offer(
      this.gBtnNext,
      gPage < targets.maxPage,
      waiting.some(({ taskPage }) => taskPage > gPage),
    );
  }
}

function offer(button: SimpleButton, leadsOn: boolean, awardWaits: boolean): void {
  button.visible = leadsOn;
  // The bubble has to be removed explicitly, as the same button serves every page.
  if (awardWaits) button.addBubble();
  else button.removeBubble();
}
