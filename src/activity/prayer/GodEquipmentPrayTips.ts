/*
 * Shows a text that depends on the type of prayer, in a window whose height follows the text.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Label } from '#ui/text/Label';
import { BaseTips } from '#ui/window/BaseTips';
import { PrayType } from './messages';

const TEXTS = { [PrayType.FIRST]: 994760, [PrayType.SECOND]: 994761 };
const WIDTH = 400;
const MARGIN = 25;

/** The tips that list the possible awards of a prayer. */
export class GodEquipmentPrayTips extends BaseTips {
  private readonly gTxtDes: Label;

  constructor() {
    super(WIDTH, 480);
    this.gTxtDes = this.addChild(new Label());
    this.gTxtDes.position.set(MARGIN, MARGIN);
    // Leaves a margin on both sides: 400 - 2 * 25 = 350.
    this.gTxtDes.width = WIDTH - 2 * MARGIN;
    this.gTxtDes.size = 22;
    this.gTxtDes.lineSpacing = 16;
    this.gTxtDes.multiline = true;
    this.gTxtDes.wordWrap = true;
  }

  setTips(type: PrayType): void {
    this.gTxtDes.htmlText = LanguageUtil.getLanguage(TEXTS[type]);
    // The height can be measured only once the text is set. A text 300 high gives a window of 350.
    this.setSize(WIDTH, this.gTxtDes.textHeight + 2 * MARGIN);
    this.open();
  }
}
