/*
 * Shows what a liveness box holds and lets the player claim it. `setData` ties the window to one
 * threshold, and `claim` uses that stored threshold for its check and for the event it sends.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CLAIM, TEXT_CLAIMED } from '#core/text/words';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TaskManager } from '../TaskManager';

const TEXT_TOO_LOW = 54008;
const TEXT_TAKEN = 54009;
const TEXT_NEEDS = 7603004;

/** The window with the contents of a box for liveness. */
export class DailyTaskGetRewardView extends PopPanel {
  gTxtNeeds: Label;
  gRewards: PropRow;
  gBtnGet: SimpleButton;
  private gThreshold: number;

  constructor() {
    super('skins.DailyTaskGetRewardView', Frame.DIALOG);
    this.setSubImgTitle(45);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGet, this.claim);
  }

  /**
   * Has to run before a tap on the button, because `claim` reads the threshold that is stored
   * here.
   */
  setData(threshold: number): void {
    const tasks = TaskManager.getInstance();
    this.gThreshold = threshold;
    this.gTxtNeeds.text = LanguageUtil.getLanguage(TEXT_NEEDS, threshold);
    this.gRewards.show(tasks.getDailyTaskReward(threshold));
    this.gBtnGet.enabled = tasks.canOpenBox(threshold);
    this.gBtnGet.textId = tasks.dailyTaskRewardHasGet(threshold) ? TEXT_CLAIMED : TEXT_CLAIM;
    this.gBtnGet.labelSize = 28;
  }

  private claim(): void {
    const tasks = TaskManager.getInstance();
    // The button shows the state at the time of `setData`, so the box is checked again at the tap.
    // A box that can't be opened gives a message, and the window stays open.
    if (!tasks.canOpenBox(this.gThreshold)) {
      Message.say(tasks.dailyTaskRewardHasGet(this.gThreshold) ? TEXT_TAKEN : TEXT_TOO_LOW);
      return;
    }
    // This only asks for the award. The window closes without waiting for the answer.
    this.appDispatcher(EventName.GET_DAILY_TASK_RAWARD, this.gThreshold);
    this.close();
  }
}
