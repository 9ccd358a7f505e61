/*
 * Draws one day of the login strip: its award, its number, its piece of the progress bar and the
 * marks for waiting or taken rewards. State and login count are read from LoginRewardManager on
 * each draw, so the strip's data must be updated to show a change.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import { ClaimState } from '../shared/ClaimState';
import { type LoginRewardInfo, LoginRewardManager } from './LoginRewardManager';

export const TEXT_DAY = 7608041;

/** A day of the strip, with the piece of the progress bar that leads to it. */
export class NewLoginAwardItem extends BaseItemRenderer<LoginRewardInfo> {
  gImgGroove: Image;
  gImgReached: Image;
  gImgAward: Image;
  gImgSelect: Image;
  gImgDot: Image;
  gImgTaken: Image;
  gTxtDay: Label;

  constructor() {
    super('skins.newLoginAwardItem');
  }

  protected override drawRow(info: LoginRewardInfo): void {
    const { dayId } = info;
    const { loginDays, receiveStateList } = LoginRewardManager.getInstance();
    const state = receiveStateList.get(dayId);
    this.gImgAward.source = `loginReward_json.itemAward_${dayId}_png`;
    this.gTxtDay.text = LanguageUtil.getLanguage(TEXT_DAY, dayId);
    this.gImgGroove.visible = dayId > 1;
    // Day 1 has no piece leading to it. With 3 login days, the pieces of days 2 and 3 are filled.
    this.gImgReached.visible = dayId > 1 && dayId <= loginDays;
    this.gImgDot.visible = dayId <= loginDays && state === ClaimState.READY;
    this.gImgTaken.visible = state === ClaimState.TAKEN;
  }

  /**
   * The image's visibility is the only store of the selection. The getter must be overridden along
   * with the setter, or reading would give undefined.
   */
  override get selected(): boolean {
    return this.gImgSelect.visible;
  }

  override set selected(value: boolean) {
    this.gImgSelect.visible = value;
  }
}
