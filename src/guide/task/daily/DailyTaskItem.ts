/*
 * Draws one daily task as a row of the list, with its progress, its awards and the button that
 * fits its state. `drawRow` sets everything from the task, and the taps read the same task again
 * through `data`. Claiming goes out as an event with the task's id, while `go` leads the player to
 * where the task is done.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { HandlerType } from '#core/const/HandlerType';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { stayWhileClaiming } from '#ui/widget/dropStrayTaps';
import { mayUse } from '../../functionOpen/mayUse';
import type { DailyTaskVo } from '../DailyTaskVo';
import { goToTask } from '../goToTask';

const COLORS = { words: '#d6cead', target: '#9d8b71', short: ColorUtil.RED_STR, reached: ColorUtil.GREEN_STR };

export class DailyTaskItem extends BaseItemRenderer<DailyTaskVo> {
  gImgIcon: Image;
  gTxtTask: Label;
  gTxtLiveness: Label;
  gTxtSilver: Label;
  gBtnGo: SimpleButton;
  gBtnGet: SimpleButton;
  gImgTaken: Image;

  constructor() {
    super('skins.DailyTaskItem');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGo, this.go);
    this.onTap(this.gBtnGet, () => this.appDispatcher(EventName.GET_DAILY_COMPLETE_REWARD, this.data.id));
    // After a claim the next task's go button can appear where the claim button was. A quick
    // further tap must not press it.
    stayWhileClaiming(this.gBtnGet, this.gBtnGo);
  }

  protected override drawRow(task: DailyTaskVo): void {
    const { color } = HtmlUtil;
    // A count of 1/3 is red and 3/3 is green. Only the count has this colour; the brackets and the
    // maximum around it take the colour `target`.
    const count = color(task.count, task.count < task.maxCount ? COLORS.short : COLORS.reached);
    this.gTxtTask.htmlText = color(task.des, COLORS.words) + color(` (${count}/${task.maxCount})`, COLORS.target);
    this.gImgIcon.loadByURL(UrlManager.getDailyTaskIconUrl(task.icon));
    this.gTxtLiveness.text = `${task.reward}`;
    this.gTxtSilver.text = `${task.rewardSilverCoin}`;
    this.gImgTaken.visible = task.hasGetReward;
    this.gBtnGet.visible = task.canClaim;
    // A task without a place to go to has a `jumpId` of 0 and gets no go button, even while it is
    // unfinished.
    this.gBtnGo.visible = !task.isFinish && !task.hasGetReward && task.jumpId > 0;
  }

  private go(): void {
    const { funId, jumpId, paramId, weakGuideId } = this.data;
    // Checked before anything is closed, so a function that may not be used yet leaves the task
    // window open.
    if (funId && !mayUse(funId)) return;
    // The window of the military rank doesn't open above the task window, so the task window is closed. All other
    // windows open above it, and the player comes back to it when he closes them.
    if (jumpId === HandlerType.OPEN_MILITARY_UPGRADE) this.appDispatcher(EventName.CLOSE_TASK_PANEL);
    // The two `funId` differ: the task's own is the function that it needs, while `goToTask`
    // expects the kind of jump, which is `jumpId` here.
    goToTask({ funId: jumpId, params: [paramId], weakGuideId });
  }
}
