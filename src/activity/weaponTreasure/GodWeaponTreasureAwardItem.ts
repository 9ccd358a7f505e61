/*
 * Draws one award of the strip as a prop grid with a mark over it. configUI builds both parts
 * once, and drawRow fills them for the award at hand, so a renderer that gets another award has
 * its mark decided anew.
 */
import { Image } from '#core/picture/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropGrid } from '#ui/item/PropGrid';
import { type GodWeaponTreasureAwardCfgVo, GodWeaponTreasureManager } from './GodWeaponTreasureManager';

const SIZE = { width: 120, height: 122 };
const MARK_Y = 91;

/** An award in the strip. The chosen award has a mark. */
export class GodWeaponTreasureAwardItem extends BaseItemRenderer<GodWeaponTreasureAwardCfgVo> {
  private gGrid: PropGrid;
  private gImgMark: Image;

  protected override configUI(): void {
    this.width = SIZE.width;
    this.height = SIZE.height;
    this.gGrid = this.addChild(new PropGrid());
    this.gGrid.x = 4;
    this.gImgMark = this.addChild(new Image('godWeaponTreasure_json.text2_png'));
    this.gImgMark.position.set(4, MARK_Y);
    this.gImgMark.touchEnabled = false;
  }

  protected override drawRow(award: GodWeaponTreasureAwardCfgVo): void {
    this.gGrid.setData(award.tid, award.num);
    // Compares with the confirmed choice, not with tempSelectId, so marking another award in the
    // window doesn't move this mark. A new selectId shows only when the row is drawn again.
    this.gImgMark.visible = award.id === GodWeaponTreasureManager.getInstance().selectId;
  }
}
