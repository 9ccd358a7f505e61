/*
 * Shows one beauty with her charm, and leads on to the windows for gifts and skills, handing over
 * the same beauty object. Opening, updating and closing come from `BeautyPanel`; the `refresh`
 * here runs on each of its updates.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { BeautyPanel } from './BeautyPanel';
import { hasSkillToRaise, showBeauty } from './beautyLooks';

const TITLE = 7304101;
const TEXT_CHARM = 7304114;

export class BeautyHomeOnlyPanel extends BeautyPanel {
  gImgBg: Image;
  gImgHero: Image;
  gImgName: Image;
  gTxtCharm: Label;
  gBtnGift: SimpleButton;
  gBtnSkills: SimpleButton;

  constructor() {
    super('skins.beautyHomeOnlyPanel', TITLE);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGift, () => this.appDispatcher(EventName.OPEN_BEAUTY_HOME_GRANT_AWARD_PANEL, this.beauty));
    this.onTap(this.gBtnSkills, () => this.appDispatcher(EventName.OPEN_BEAUTY_HOME_SKILL_PANEL, this.beauty));
  }

  protected override refresh(): void {
    super.refresh();
    showBeauty(this, this.beauty);
    this.gTxtCharm.text = LanguageUtil.getLanguage(TEXT_CHARM, this.beauty.charm);
    // The window may stay open while the last skill that could be raised is dealt with, so the
    // bubble has to be taken away as well as added.
    if (hasSkillToRaise(this.beauty)) this.gBtnSkills.addBubble();
    else this.gBtnSkills.removeBubble();
  }
}
