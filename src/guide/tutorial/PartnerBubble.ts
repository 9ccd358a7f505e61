/*
 * Loads the picture of the player's partner and sets the text, both in the constructor, so the
 * view that shows another line creates another bubble.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { partnerId } from './partner';

/** The partner's picture with one line beside it. */
export class PartnerBubble extends BaseContainer {
  gImgPartner: Image;
  gTxtTalk: Label;

  constructor(textId: number) {
    super('skins.partnerBubble');
    // The bubble takes no touches itself, so a tap on it counts for the view behind it.
    this.touchEnabled = this.touchChildren = false;
    this.gImgPartner.loadByURL(UrlManager.getSelectGrilTalkBgUrl(partnerId()));
    this.gTxtTalk.htmlText = LanguageUtil.getLanguage(textId);
  }
}
