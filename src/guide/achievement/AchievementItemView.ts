/*
 * Draws one achievement as a list row with its progress and rewards, and at most one of a go
 * button, a claim button and a taken mark. A tap on the claim button just sends the series as an
 * event; the row itself changes when it is drawn with new data.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { stayWhileClaiming } from '#ui/widget/dropStrayTaps';
import { mayUse } from '../functionOpen/mayUse';
import { SystemOpenManager } from '../functionOpen/SystemOpenManager';
import { goToTask } from '../task/goToTask';
import { splitParams } from '../task/rewards';
import type { AchievementVo } from './AchievementVo';
import { AchievementState } from './messages';

export class AchievementItemView extends BaseItemRenderer<AchievementVo> {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtDes: Label;
  gBar: ProgressBar;
  gTxtProgress: Label;
  gRewards: PropRow;
  gBtnGo: SimpleButton;
  gBtnGet: SimpleButton;
  gImgTaken: Image;

  constructor() {
    super('skins.achievementItemView');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGo, this.go);
    this.onTap(this.gBtnGet, () => this.appDispatcher(EventName.SEND_ACHIEVEMENT_TAKE_AWARD, this.data.type));
    stayWhileClaiming(this.gBtnGet, this.gBtnGo);
  }

  protected override drawRow(vo: AchievementVo): void {
    this.gImgIcon.loadByURL(UrlManager.getDailyTaskIconUrl(vo.icon));
    this.gTxtName.text = vo.awardDes;
    this.gTxtDes.text = vo.des;
    this.gBar.maximum = vo.totalProgress;
    this.gBar.value = vo.currentProgress;
    this.gTxtProgress.text = `${vo.currentProgress}/${vo.totalProgress}`;
    // With fewer than two rewards the bar is 226 wide and the rewards start at 358. With more, the
    // bar shrinks to 160 and they start at 288, which gives them 70 more.
    const isAlone = vo.rewards.length < 2;
    this.gBar.width = this.gTxtProgress.width = isAlone ? 226 : 160;
    this.gRewards.x = isAlone ? 358 : 288;
    // Needs the `x` set just before, since the space ends 4 before the go button.
    this.gRewards.fit(vo.rewards, this.gBtnGo.x - this.gRewards.x - 4);
    this.gBtnGo.visible = vo.state === AchievementState.IN_PROGRESS && this.jump[0] > 0;
    this.gBtnGet.visible = vo.state === AchievementState.REACHED;
    this.gImgTaken.visible = vo.state === AchievementState.COMPLETED;
  }

  /**
   * The jump's number, followed by its parameters: "9,305" gives [9, 305]. Without a jump of its
   * own, the achievement uses that of its function. A result of 0 means that there is no target,
   * and hides the go button.
   */
  private get jump(): number[] {
    const { jumpId, funId } = this.data;
    if (jumpId) return splitParams(jumpId).map(Number);
    return [SystemOpenManager.getInstance().getSystempOpenConfigVo(funId)?.handlerType ?? 0];
  }

  private go(): void {
    // If the function is closed, the player gets a message and the task panel stays open.
    if (!mayUse(this.data.funId)) return;
    const [funId, ...params] = this.jump;
    const { weakGuideId } = this.data;
    this.appDispatcher(EventName.CLOSE_TASK_PANEL);
    goToTask({ funId, params, weakGuideId });
  }
}
