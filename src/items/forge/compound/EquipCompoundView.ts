/*
 * Draws the chosen product in one cell and its materials in a row. Both are read from
 * `gCompositeId`, so that id must be set before `draw` runs; the background is set once, on
 * construction.
 */
import { UrlManager } from '#core/url/UrlManager';
import type { PropRow } from '#ui/item/PropRow';
import { CompoundManager } from '../CompoundManager';
import { CompoundPage } from './CompoundPage';

/** The page that makes a hero's treasure or a war horse. */
export class EquipCompoundView extends CompoundPage {
  gMaterials: PropRow;

  constructor() {
    super('skins.equipCompoundView');
    this.gImgBg.source = UrlManager.getEquipCompoundUrl();
  }

  protected draw(): void {
    this.gProduct.setData(this.gCompositeId);
    this.gMaterials.show(CompoundManager.getInstance().getMaterialDataArray(this.gCompositeId), (cell) => {
      cell.showCost = true;
    });
  }
}
