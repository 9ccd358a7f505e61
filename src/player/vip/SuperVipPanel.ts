/*
 * Presents one of three views each time the popup is activated: a contact as text, a contact as
 * picture, or a hint about what is still needed. Everything shown is read from the config that
 * SuperVipManager holds, and the panel keeps no copy of it.
 */
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoleManager } from '../role/RoleManager';
import { ContactType } from './messages';
import { SuperVipConfigVo, SuperVipManager } from './SuperVipManager';

const TEXT_CONTACT = 1000853;
const TEXT_COPIED = 1000857;
const TEXT_TARGET = 1020264;
const TEXT_PAID = 1020265;
/**
 * Gold per unit of money in the texts: a `payGold` of 2000 is shown as 200.
 */
const GOLD_FOR_MONEY = 10;

/** The window with the service's contact, or with what the player needs to see it. */
export class SuperVipPanel extends PopPanel {
  gImgBg: Image;
  gGroupText: Group;
  gTxtContact: Label;
  gBtnCopy: SimpleButton;
  gGroupPicture: Group;
  gImgContact: Image;
  gTxtHint: Label;
  gTxtTarget: Label;
  gTxtPaid: Label;
  gBtnBack: SimpleButton;

  constructor() {
    super('skins.superVipMainPanelSkin', Frame.BARE);
  }

  protected override configUI(): void {
    this.gImgBg.source = UrlManager.getSuperVipBg('superVipMainBg.png');
    this.onTap(this.gBtnCopy, this.copy);
    this.onTap(this.gBtnBack, this.close);
  }

  override active(): void {
    super.active();
    // Until the server has sent a config, the blank one stands in. Its type and status are 0, so
    // both groups stay hidden and the hint appears.
    const { type, status, value, payGold } = SuperVipManager.getInstance().getSuperVipVo() ?? new SuperVipConfigVo();
    const isPicture = type === ContactType.PICTURE;
    this.gGroupText.visible = type === ContactType.TEXT && status !== 0;
    this.gGroupPicture.visible = isPicture && status !== 0;
    this.gTxtHint.visible = !this.gGroupText.visible && !this.gGroupPicture.visible;
    // Only a picture contact with status 0 shows the two amounts; in the other hint cases the hint
    // stands without them.
    this.gTxtTarget.visible = this.gTxtPaid.visible = isPicture && !status;
    this.gTxtContact.text = LanguageUtil.getLanguage(TEXT_CONTACT, value);
    this.gTxtTarget.text = LanguageUtil.getLanguage(TEXT_TARGET, payGold / GOLD_FOR_MONEY);
    // Rounded down, so 1999 gold reads as 199 and the player is not told that he has reached 200.
    this.gTxtPaid.text = LanguageUtil.getLanguage(
      TEXT_PAID,
      Math.floor(RoleManager.selfPlayerVo.totalPay / GOLD_FOR_MONEY),
    );
    if (this.gGroupPicture.visible) this.gImgContact.source = UrlManager.getSuperVipBg(`${value}.jpg`);
  }

  private copy(): void {
    const config = SuperVipManager.getInstance().getSuperVipVo();
    if (!config) return;
    WebInterfaceUtil.copyToClipboard(config.value);
    Message.say(TEXT_COPIED);
  }
}
