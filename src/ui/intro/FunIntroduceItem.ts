/*
 * Fills one entry with a picture, a title and a text, and sets its height to fit them.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '../base/BaseContainer';
import type { Label } from '../text/Label';
import type { FunIntroduceVo } from './FunIntroducePanelVo';

const BELOW = 10;
const UNDER_TITLE = 14;

/** One entry of an introduction. Its height depends on its text. */
export class FunIntroduceItem extends BaseContainer {
  gImgPic: Image;
  gTxtTitle: Label;
  gTxtDesc: Label;

  constructor() {
    super('skins.funIntroduceItemSkin');
  }

  static getItem(): FunIntroduceItem {
    return new FunIntroduceItem();
  }

  setData({ title, pic, desc }: FunIntroduceVo, _index: number): void {
    this.gImgPic.loadByURL(UrlManager.getFunIntroductionBgUrl(pic));
    this.gTxtTitle.htmlText = title;
    this.gTxtDesc.htmlText = desc;
    // Both texts must be set before this, since their heights are used. With a title at 20 that is
    // 30 high, the text starts at 64; if the text is 100 high, the entry becomes 174 high.
    this.gTxtDesc.y = this.gTxtTitle.y + this.gTxtTitle.height + UNDER_TITLE;
    this.height = this.gTxtDesc.y + this.gTxtDesc.height + BELOW;
  }

  reset(): void {
    this.removeFromParent();
  }
}
