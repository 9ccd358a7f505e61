/*
 * Shows a list of rewards with a title and the next level, in a window whose height follows the
 * number of rows. A tap on the mask or on either background closes it.
 */
import type { Image } from '#core/picture/Image';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const PICTURE = 'seasonOrder_json.lvlUpBg_png';
const COLUMNS = 4;
/** With more rows the window scrolls. */
const MOST_ROWS = 3;
const HEIGHT = { around: 330, row: 130 };

/** The window with the rewards of the levels that the player has bought. */
export class WarriorsUpLevelReturnPanel extends PopPanel {
  gImgBg: Image;
  gImgGround: Image;
  gTxtRisen: Label;
  gTxtNextLevel: Label;
  gAwards: PropRow;

  constructor() {
    super('skins.warriosUpLevelReturnSkin', Frame.BARE);
    this.gImgBg.source = PICTURE;
    this.gBgMask.touchEnabled = true;
    for (const part of [this.gBgMask, this.gImgBg, this.gImgGround]) this.onTap(part, this.close);
  }

  showPanel(list: readonly PropLike[], title: string, nextLevel: number): void {
    // Between one and three rows: no items still give 1 row and a height of 460, 5 items give 2
    // rows and 590, and 13 items would need 4 but stay at 3 and 720.
    const rows = Math.min(MOST_ROWS, Math.max(1, Math.ceil(list.length / COLUMNS)));
    this.setSize(this.width, HEIGHT.around + rows * HEIGHT.row);
    this.gAwards.show(list);
    this.gTxtRisen.htmlText = title;
    this.gTxtNextLevel.text = `${nextLevel}`;
    this.open();
  }
}
