import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { showPortrait } from '../prison/portrait';
import { NAME_QUALITY } from './beautyLooks';
import { ArrestBeautyInfoVo } from './records';

const TEXT_WON_OVER = 30201;

/** The window that offers to invite a held beauty who has no loyalty left. */
export class BeautyHomeSuccPanel extends PopPanel {
  gImgBg: Image;
  gImgHero: Image;
  gImgName: Image;
  gTxtDes: Label;
  gBtnInvite: SimpleButton;
  private held = new ArrestBeautyInfoVo();

  constructor() {
    super('skins.beautyHomeSuccPanel', Frame.BARE);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getCommonImageUrl('successbg1'));
    this.onTap(this.gBtnInvite, this.invite);
    // The player can close the window without answering, as the beauty's card repeats the offer.
    this.onTap(this, this.close);
  }

  override open(held = this.held): void {
    const { heroConfig } = held.beautyInfo;
    this.held = held;
    showPortrait(this, heroConfig, NAME_QUALITY);
    this.gTxtDes.htmlText = LanguageUtil.getLanguage(TEXT_WON_OVER, heroConfig?.colorName);
    super.open();
  }

  private invite(tap: EngineTouchEvent): void {
    // A tap beside the button closes the window.
    tap.stopPropagation();
    const { player64Id: playerId, beautyInfo } = this.held;
    const beauty = { playerId, beautyId: beautyInfo.beautyId };
    this.closeIfSent(() => this.appDispatcher(EventName.OPERATE_INTERROGATE_LOVE_CMD, beauty));
  }
}
