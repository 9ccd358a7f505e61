import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '../base/BaseContainer';
import type { Label } from '../text/Label';

/** A picture with a text, which is shown in place of an empty list. */
export class BeautyTipsView extends BaseContainer {
  gImgBg: Image;
  gTxtDesc: Label;

  constructor() {
    super('beautyTipsView');
  }

  protected override configUI(): void {
    this.touchEnabled = false;
    this.touchChildren = false;
    this.gImgBg.loadByURL(UrlManager.getDesBgUrl());
  }

  set desc(markup: string) {
    this.gTxtDesc.htmlText = markup;
  }
}
