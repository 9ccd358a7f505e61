/*
 * Draws a task of the nation as a list row with its progress, its awards and the button or mark
 * for its state. `drawRow` fills the row from the task, while the buttons read `data` at the tap.
 * Claiming is passed on as an event; the other button runs the task's handler and closes the
 * nation's views.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { CountryManager } from '../nation/CountryManager';
import { CountryAwardState } from '../nation/constants';
import type { CountryTaskVo } from '../nation/records';

const TEXT_RUNNING = 1000395;
const TEXT_DONE = 1000396;

/** The row of one of the nation's tasks. */
export class CountryTaskItem extends BaseItemRenderer<CountryTaskVo> {
  gTaskDes: Label;
  gProcess: Label;
  gItemGroup: PropRow;
  gBtn_Go: SimpleButton;
  gBtn_Get: SimpleButton;
  gImgHasGet: Image;

  constructor() {
    super('skin.countryTaskItem');
  }

  protected override configUI(): void {
    this.onTap(this.gBtn_Get, () => this.appDispatcher(EventName.GET_COUNTRY_TASK_AWARD, this.data.taskId));
    this.onTap(this.gBtn_Go, this.go);
  }

  protected override drawRow(task: CountryTaskVo): void {
    const { taskId, state, curCount, maxCount, mainCityLv } = task;
    const country = CountryManager.getInstance();
    // The three states exclude one another, so at most one of these is visible.
    this.gBtn_Go.visible = state === CountryAwardState.RUNNING;
    this.gBtn_Get.visible = state === CountryAwardState.CLAIMABLE;
    this.gImgHasGet.visible = state === CountryAwardState.CLAIMED;
    this.gProcess.visible = state !== CountryAwardState.CLAIMED;
    // Reads the visibility set above and must stay below it. A running task at 3 of 5 gets
    // `TEXT_RUNNING` with 3 and 5.
    this.gProcess.htmlText = LanguageUtil.getLanguage(
      this.gBtn_Go.visible ? TEXT_RUNNING : TEXT_DONE,
      curCount,
      maxCount,
    );
    this.gTaskDes.htmlText = country.getTaskCfg(taskId)?.dec ?? '';
    this.gItemGroup.show(country.getTaskAwardVoArray(taskId, mainCityLv));
  }

  private go(): void {
    const config = CountryManager.getInstance().getTaskCfg(this.data.taskId);
    // Without a config nothing is run, but both views are still closed.
    if (config) HandlerUtil.doHandler(config.funId, config.params);
    this.appDispatcher(EventName.CLOSE_COUNTRY_TASK_VIEW);
    this.appDispatcher(EventName.CLOSE_COUNTRY_VIEW);
  }
}
