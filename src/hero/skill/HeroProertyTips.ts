/*
 * Lists attributes in two columns on a background that grows with them. The constructor builds the
 * fixed parts, and callers then supply the heading through `setTitleDesc` and the attributes
 * through `updatePropertys`. The labels of the attributes are kept between calls, so that a new
 * list reuses them.
 */
import { AttType } from '#core/const/AttType';
import type { Image } from '#core/picture/Image';
import { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { AttConst } from '../att/AttConst';
import type { AttMsgVo } from '../att/messages';
import { addImage } from '../head/heroLooks';

const TEXT_TITLE = 44002;
const WIDTH = 553;
const COLUMNS = [34, 294];
const ROW_HEIGHT = 48;

/** A window with a title and attributes in two columns. A tap anywhere closes it. */
export class HeroProertyTips extends PopPanel {
  protected readonly gTipsBg: Image;
  private readonly gTitleTxt: Label;
  private readonly gTitleDescTxt: Label;
  private readonly gLabels: Label[] = [];

  constructor() {
    super('', Frame.BARE);
    this.gTipsBg = addImage(this, [0, 0, WIDTH, 357], 'skin_bg_json.skin_bg_25_png');
    this.gTipsBg.scale9Grid = { x: 28, y: 12, width: 2, height: 2 };
    this.gTitleTxt = this.addTitle(0xf3d58c);
    this.gTitleTxt.textId = TEXT_TITLE;
    this.gTitleDescTxt = this.addTitle(0xb9a88a);
    this.setSize(WIDTH, this.gTipsBg.height);
    this.touchEnabled = true;
    // The mask has to receive touches as well, so that a tap beside the window is caught.
    this.gBgMask.touchEnabled = true;
    this.onTap(this, this.close);
  }

  setTitleDesc(title: string, description: string): void {
    this.gTitleTxt.htmlText = title;
    this.gTitleDescTxt.htmlText = description;
    // The description follows the title on the same line, so it can be placed only after the title
    // has its text and its width.
    this.gTitleDescTxt.x = this.gTitleTxt.x + this.gTitleTxt.width + 5;
  }

  /** Without `showAll`, only the common attributes are listed, which end with damage reduction. */
  updatePropertys(list: readonly AttMsgVo[], showAll = false): void {
    // The selection compares type numbers, so it depends on the common attributes having the
    // lowest ones.
    const shown = list.filter(({ type }) => showAll || type.value <= AttType.SHANG_HAI_JIAN_MIAN);
    // Cuts off the labels beyond the new count. Going from eight attributes to five removes the
    // last three; a longer list removes none, and the loop below adds what is lacking.
    for (const label of this.gLabels.splice(shown.length)) label.removeFromParent();
    shown.forEach(({ type, value }, at) => {
      this.gLabels[at] ??= this.addChild(new Label());
      this.gLabels[at].htmlText = AttConst.getAttNameAndValue(type.value, value);
      // Fills row by row, left before right. The sixth attribute (`at` = 5) stands at x = 294 and
      // y = 76 + 48 × 2 = 172.
      this.gLabels[at].position.set(COLUMNS[at % 2], 76 + ROW_HEIGHT * Math.floor(at / 2));
    });
    // An odd last attribute takes a whole row: five need three rows, which gives 79 + 48 × 3 =
    // 223.
    this.gTipsBg.height = 79 + ROW_HEIGHT * Math.ceil(shown.length / 2);
    this.setSize(WIDTH, this.gTipsBg.height);
  }

  private addTitle(colour: number): Label {
    const label = this.addChild(new Label());
    label.size = 25;
    label.textColor = colour;
    // Both labels of the heading start at the same place; `setTitleDesc` moves the second one to
    // the right of the first.
    label.position.set(26, 30);
    return label;
  }
}
