/*
 * Lets the player pick one of two portraits and sends the sex that belongs to it. The two marks
 * hold the choice: a tap on a group moves the mark, and the OK button reads the mark back to
 * decide what to send. Opening the panel marks the player's current sex.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoleManager } from '../role/RoleManager';
import { Sex } from './messages';

export class ReSexPanel extends PopPanel {
  gMale: Group;
  gFemale: Group;
  gImgMale: Image;
  gImgFemale: Image;
  gMarkMale: Group;
  gMarkFemale: Group;
  gBtnOk: SimpleButton;

  constructor() {
    super('skins.reSexPanelSkins', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(454);
  }

  protected override configUI(): void {
    this.gImgMale.source = UrlManager.getRoleRectHeadUrl(Sex.MALE);
    this.gImgFemale.source = UrlManager.getRoleRectHeadUrl(Sex.FEMALE);
    this.onTap(this.gMale, () => this.choose(Sex.MALE));
    this.onTap(this.gFemale, () => this.choose(Sex.FEMALE));
    this.onTap(this.gBtnOk, () => {
      const sex = this.gMarkMale.visible ? Sex.MALE : Sex.FEMALE;
      this.closeIfSent(() => this.appDispatcher(EventName.SEND_RESEX, sex));
    });
  }

  override active(): void {
    super.active();
    this.choose(RoleManager.selfPlayerVo.sex);
  }

  private choose(sex: number): void {
    // Exactly one mark is visible after this. A value other than 1 counts as female, so 0 would
    // mark the female portrait.
    this.gMarkMale.visible = sex === Sex.MALE;
    this.gMarkFemale.visible = sex !== Sex.MALE;
  }
}
