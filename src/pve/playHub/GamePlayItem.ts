/*
 * Draws one play as a row with its picture, rewards and state, and leads into the play on a tap.
 * The state is either the remaining attempts or the condition that opens the play. Rows are reused
 * for other plays, so drawRow sets each changing property in both cases.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { mayUse } from '#guide/functionOpen/mayUse';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import type { GamePlayDicVo } from './GamePlayDicVo';
import { GamePlayManager } from './GamePlayManager';
import { playWaits } from './plays';

const TEXT_LEFT = 7608002;
const LOCKED_TINT = 0x8a8a8a;

const hub = () => GamePlayManager.getInstance();

/**
 * Checks the right to enter itself, since the guide calls it as well as the rows. A system without
 * configuration falls back to handler 0.
 */
export function enterPlay(systemId: number): void {
  if (mayUse(systemId)) HandlerUtil.doHandler(hub().getSysFunOpenData(systemId)?.handlerType ?? 0);
}

export class GamePlayItem extends BaseItemRenderer<GamePlayDicVo> {
  gImgPlay: Image;
  gTxtName: Label;
  gTxtDes: Label;
  gTxtReward: Label;
  gTxtState: Label;
  gStatePlate: DisplayObject;
  gAwards: PropRow;
  gBtnGo: SimpleButton;

  constructor() {
    super('skins.gamePlayItem');
  }

  protected override configUI(): void {
    // The play is read at the time of the tap, because the row may show another one by then. The
    // picture can be tapped even while the play is locked, and enterPlay then decides.
    for (const part of [this.gBtnGo, this.gImgPlay]) this.onTap(part, () => enterPlay(this.data.openId));
  }

  protected override drawRow(play: GamePlayDicVo): void {
    const opening = hub().getSysFunOpenData(play.openId);
    // A play without configuration counts as locked, and its condition stays empty.
    const isOpen = !!opening?.isOpened;
    // Undefined means that no count has come for this play, and no text is shown. A count of 0 is
    // a real value and is shown.
    const left = hub().gamePlayRemainCountData.get(play.id);
    this.gImgPlay.loadByURL(UrlManager.getGamePlayPicUrl(play.pcId));
    this.gImgPlay.tint = isOpen ? 0xffffff : LOCKED_TINT;
    this.gTxtName.text = play.name;
    this.gTxtDes.text = play.tipDes;
    this.gTxtReward.text = play.rewardDes;
    this.gAwards.swap(play.awardList.map((tid) => ({ tid, count: 0 })));
    this.gBtnGo.visible = isOpen;
    this.gBtnGo.marked = playWaits(play.openId);
    if (!isOpen) this.gTxtState.text = opening?.conditionDes ?? '';
    else this.gTxtState.htmlText = left === undefined ? '' : LanguageUtil.getLanguage(TEXT_LEFT, left);
    // An open play has its text above the button, and a locked one has it where the hidden button
    // would be. With the button at 200, the text is at 166 or 220.
    this.gTxtState.y = this.gBtnGo.y + (isOpen ? -34 : 20);
    // The text lies on the picture of a figure, so it has a dark plate behind it.
    this.gStatePlate.visible = this.gTxtState.text !== '';
    // The plate is fitted to the text, so its text and position must be set before this: 10 more
    // on either side, if the text is centred on it.
    this.gStatePlate.width = this.gTxtState.textWidth + 20;
    this.gStatePlate.y = this.gTxtState.y - 5;
  }
}
