/*
 * Lets the base class update the button first, then turns on its item group and has
 * `showBattlePrice` fill it for `gOpId`.
 */
import { ZhengbaBuildingOpItem } from '../map/ZhengbaBuildingOpItem';
import { showBattlePrice } from './prices';

/** A city's button that has a price. */
export class ZhengbaCityBattleBuildingOpItem extends ZhengbaBuildingOpItem {
  override updateUI(): void {
    super.updateUI();
    this.gGroupItem.visible = true;
    showBattlePrice(this.gOpId, this.gImgItem, this.gTxtItem);
  }
}
