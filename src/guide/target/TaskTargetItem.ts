/*
 * Draws one target as a row with its goal, its rewards and what the player can do about it. A tap
 * on the claim button sends the target's id over the bus, and the row changes when it is drawn
 * again with a new state.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { goToTask } from '../task/goToTask';
import { TargetState } from './messages';
import type { TaskTargetCfgVo } from './TaskTargetCfgVo';

const TEXT_GOAL = 7603302;

export class TaskTargetItem extends BaseItemRenderer<TaskTargetCfgVo> {
  gTxtGoal: Label;
  gRewards: PropRow;
  gBtnGo: SimpleButton;
  gBtnGet: SimpleButton;
  gImgTaken: Image;

  constructor() {
    super('skins.taskTargetItem');
  }

  protected override configUI(): void {
    // The id is read at the tap, so the claim is for the target the row holds then.
    this.onTap(this.gBtnGet, () => this.appDispatcher(EventName.GET_TASK_TARGET_AWARD, this.data.id));
    this.onTap(this.gBtnGo, () => {
      // The window is closed first, so that it does not cover the place the jump leads to.
      PopPanelManager.closePanel('taskTarget.TaskTargetPanel');
      goToTask({ funId: HandlerType.OPEN_CITY_MAP_AND_SELECT });
    });
  }

  protected override drawRow(target: TaskTargetCfgVo): void {
    this.gTxtGoal.text = LanguageUtil.getLanguage(TEXT_GOAL, target.taskCount);
    this.gRewards.swap(target.awards);
    // The three states exclude each other, so at most one of these is visible.
    this.gBtnGo.visible = target.state === TargetState.AHEAD;
    this.gBtnGet.visible = target.state === TargetState.CLAIMABLE;
    this.gImgTaken.visible = target.state === TargetState.CLAIMED;
  }
}
