/*
 * Draws the jewel to be made and up to three cells for the lesser jewels that it takes. `draw`
 * uses the first material of the recipe and hides the cells that the recipe has no need of. The
 * cells in sight tell, one by one, whether the bag can fill them.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { PropGrid } from '#ui/item/PropGrid';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { CompoundManager } from '../CompoundManager';
import { held } from '../TreasureForge';
import { CompoundPage } from './CompoundPage';

/** The page that makes a jewel. The lesser jewels that it takes stand around it, each in its own cell. */
export class JewelCompoundView extends CompoundPage {
  gImgRing: Image;
  gMaterial0: PropGrid;
  gMaterial1: PropGrid;
  gMaterial2: PropGrid;

  constructor() {
    super('skins.jewelCompoundView');
    this.gImgBg.source = UrlManager.getJewelCompoundUrl('compound_bg_1');
    this.gImgRing.source = UrlManager.getJewelCompoundUrl('compound_bg_3');
  }

  protected draw(): void {
    const { gProduct, gCompositeId } = this;
    gProduct.setData(gCompositeId, held(gCompositeId));
    gProduct.hideRBTxt();
    gProduct.showNameLabel();
    const [lesser] = CompoundManager.getInstance().getMaterialDataArray(gCompositeId);
    [this.gMaterial0, this.gMaterial1, this.gMaterial2].forEach((cell, i) => {
      // A recipe without materials leaves `lesser` undefined, which hides all three cells.
      cell.visible = !!lesser && i < lesser.count;
      if (!cell.visible) return;
      const count = held(lesser.tid);
      cell.setData(lesser.tid, count);
      cell.showNameLabel();
      // Cell i is filled if more than i jewels are held: with 2 in the bag, cells 0 and 1 show 1/1
      // and cell 2 shows 0/1.
      cell.updateTxtCount(count > i ? HtmlUtil.color('1/1', '#FFFFFF') : HtmlUtil.color('0/1', ColorUtil.RED_STR));
    });
  }
}
