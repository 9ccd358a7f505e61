/*
 * Draws one red packet as a row: its text, the city's progress towards its level, and a button or
 * a mark depending on its state. RedPacketManager sets that state, and the row only displays it. A
 * tap sends the draw request or explains what is lacking, and the row changes when the list is
 * next updated.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { cityLevel } from '#maincity/level/cityLevel';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { ClaimState } from '../shared/ClaimState';
import { M_WX_REDBAG_DRAW } from './messages';
import type { RedPacketconfVo } from './RedPacketconfVo';

const TEXT_PACKET = 66170;
const TEXT_TOO_LOW = 66185;
const EFFECT_GLEAM = 4115;
const SAND = '#f0c8a0';

export class RedPacketViewItem extends BaseItemRenderer<RedPacketconfVo> {
  gImgBg: Image;
  gTxtDes: Label;
  gBtnGet: SimpleButton;
  gImgGot: Image;
  readonly gGleam: LoopingEffect;

  constructor() {
    super('skins.redPacketItemView');
    this.gImgBg.loadByURL(UrlManager.getRedPacketItemBg());
    // The effect sits on the button, and its shown property switches it, so drawRow() and
    // deActive() need not create or remove it themselves.
    this.gGleam = new LoopingEffect(EFFECT_GLEAM, (effect) => {
      effect.showEffect(50, 26, this.gBtnGet);
      effect.scale.set(0.7, 0.8);
    });
    this.onTap(this.gBtnGet, this.draw);
  }

  /**
   * Rows are reused for other packets, so each property is set for every state and nothing remains
   * from the packet shown before.
   */
  protected override drawRow(packet: RedPacketconfVo): void {
    const { level, awardValue, states } = packet;
    const city = cityLevel();
    // A city of level 10 and a packet for level 12 give 10/12 in the sand colour. From 12/12 on
    // the text is green.
    const progress = HtmlUtil.color(`${city}/${level}`, city >= level ? ColorUtil.GREEN_STR : SAND);
    this.gTxtDes.htmlText = `${LanguageUtil.getLanguage(TEXT_PACKET, level, awardValue)}  (${progress})`;
    this.gBtnGet.visible = states !== ClaimState.TAKEN;
    // A locked packet keeps its button, but disabled. Once it is taken, the button gives way to
    // the mark.
    this.gBtnGet.enabled = states === ClaimState.READY;
    this.gImgGot.visible = states === ClaimState.TAKEN;
    this.gGleam.shown = states === ClaimState.READY;
  }

  override deActive(): void {
    super.deActive();
    // Stops the looping effect when the row goes out of use. The next drawRow() turns it on again
    // if the packet is READY.
    this.gGleam.shown = false;
  }

  private draw(): void {
    const { id, level, states } = this.data;
    // The disabled button of a locked packet still passes its tap on, so the player learns which
    // level he needs.
    if (states === ClaimState.LOCKED) Message.say(TEXT_TOO_LOW, level);
    else attempt(EventName.REQUEST_REDPACKET_AWARD, { id }).until(M_WX_REDBAG_DRAW);
  }
}
