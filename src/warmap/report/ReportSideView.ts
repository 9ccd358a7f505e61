/*
 * Fills the view of one side in two steps: `showLeader` or `showNation` for who it is, then
 * `showTroops` for the numbers.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { MapConst } from '../tile/MapConst';
import type { TileLink } from './TileLink';

/** The remaining and the lost troops share one line. The font gets smaller for the large numbers of a nation's war. */
const LOSS = { room: 246, iconAndGaps: 28, size: 18, smallest: 14 };

/** One side of a battle: who it is, and its troops. */
export class ReportSideView extends BaseContainer {
  gHead: Image;
  gRim: Image;
  gTxtName: Label;
  gLink: TileLink;
  gTxtTotal: Label;
  gTxtLeft: Label;
  gLoss: Group;
  gTxtLoss: Label;

  constructor() {
    super('skins.reportSideView');
  }

  showLeader(head: string, camp: number, name: string, x: number, y: number): void {
    this.gHead.source = head;
    this.gRim.source = UrlManager.getRoleHeadIconFrame();
    // The label reads markup, so the name is escaped and only the colour in front of it takes
    // effect.
    this.gTxtName.htmlText = MapConst.getCampColorName2(camp) + escapeMarkup(name);
    this.gLink.show(x, y);
  }

  /**
   * Changes the scale, place and font size of the skin's parts. `showLeader` doesn't set them
   * back, so a view should stay with one of the two methods.
   */
  showNation(camp: number): void {
    this.gHead.source = UrlManager.getCampIcon(camp);
    this.gHead.scale.set(0.7);
    this.gHead.position.set(24, 20);
    this.gTxtName.htmlText = MapConst.getCampColorName3(camp);
    this.gTxtName.size = 28;
    this.gTxtName.y = 36;
  }

  showTroops(total: string, left: string, loss: number): void {
    this.gTxtTotal.text = total;
    this.gTxtLeft.text = left;
    this.gLoss.visible = loss > 0;
    this.gTxtLoss.text = `${loss}`;
    const texts = [this.gTxtLeft, this.gTxtLoss];
    // Back to full size before measuring, or the widths would be those of the font chosen by the
    // last call.
    for (const text of texts) text.size = LOSS.size;
    const share = (LOSS.room - LOSS.iconAndGaps) / (this.gTxtLeft.textWidth + this.gTxtLoss.textWidth);
    // The room for text is 246 - 28 = 218. Texts 260 wide give 18 * 218 / 260, about 15.1, so size
    // 15; texts 300 wide would give 13 and are held at 14.
    for (const text of texts) text.size = Math.max(LOSS.smallest, Math.floor(LOSS.size * Math.min(1, share)));
  }
}
