import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { questionShown, runAs } from '#core/wire/decisions';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import type { AffairOption } from './AffairConfigVo';

/** One way to settle the current affair. */
export class AffairItem extends BaseContainer {
  gImgBg: Image;
  gTxtDes: Label;
  gPropGrid: PropGrid;
  gBtnHandle: SimpleButton;
  private gOptionId: number;

  constructor() {
    super('skins.affairItem');
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getAffairItemBgUrl());
    this.gBtnHandle.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.choose, this);
  }

  setData({ optionId, des, tid, num }: AffairOption): void {
    this.gOptionId = optionId;
    this.gTxtDes.text = des;
    this.gPropGrid.setData(tid, num);
  }

  onGuideClick(): void {
    this.choose();
  }

  override deActive(): void {
    super.deActive();
    this.gPropGrid.reset();
  }

  private choose(): void {
    // The button reacts as soon as it is touched, and the touch isn't a tap yet. Therefore `runAs` has to mark the
    // request as the player's decision.
    runAs(questionShown(), () => this.appDispatcher(EventName.SEND_AFFAIR_OPTION_CMD, this.gOptionId));
  }
}
