/*
 * Builds the privileges of one level from its config row, with one `PrivilegeLine` for each line
 * of the markup. All of it happens in the constructor, so a page keeps the content it was made
 * with.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { VipConfigVo } from './VipManager';

const TEXT_HEADING = 63008;
/** The space above and below a privilege. */
const MARGINS = 16;

class PrivilegeLine extends BaseContainer {
  gImgBullet: Image;
  gTxtLine: Label;
  gImgNew: Image;

  constructor(markup: string, isNew: boolean) {
    super('skins.vipPrivilegeLine');
    this.gImgBullet.source = UrlManager.getVipPanelRectText();
    this.gTxtLine.htmlText = markup;
    // Read after the text is set, because the height depends on it.
    this.height = this.gTxtLine.textHeight + MARGINS;
    this.gImgNew.visible = isNew;
  }
}

/** The page with the privileges of a VIP level. */
export class VipPrivilegePage extends BaseContainer {
  gTxtHeading: Label;
  gLines: Group;

  constructor({ level, exp, des, new_line }: VipConfigVo) {
    super('skins.vipPrivilegePage');
    this.gTxtHeading.htmlText = LanguageUtil.getLanguage(TEXT_HEADING, exp, level);
    // "1,3" marks the lines with index 0 and 2. An empty list becomes [0], which matches no line.
    const news = new_line.split(',').map(Number);
    for (const [i, line] of des.split('\n').entries())
      this.gLines.addChild(new PrivilegeLine(line, news.includes(i + 1)));
  }
}
