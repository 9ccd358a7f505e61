import type { Group } from '#engine/layout/Group';
import type { HeroEquipGrid } from '#hero/info/HeroEquipGrid';
import { PopTabView } from '#ui/base/PopTabView';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';

/** A page of the window for strengthening and jewels, with the chosen piece in its middle. */
export abstract class EquipSystemTabView extends PopTabView {
  gPieceGroup: Group;
  gCentre: PropGrid;
  gTxtName: Label;
  gTxtNoEquip: Label;
  protected gCell?: HeroEquipGrid;

  protected get piece(): PropVo | null {
    return this.gCell?.propVo ?? null;
  }

  /** `isDifferent`: the cell wasn't chosen before. `isTouch`: the player has tapped it. */
  updateView(cell: HeroEquipGrid, _isDifferent: boolean, _isTouch: boolean): void {
    this.gCell = cell;
    this.gPieceGroup.visible = !!cell.propVo;
    this.gTxtNoEquip.visible = !cell.propVo;
  }

  /** Called when the shown piece may have changed. */
  abstract refresh(): void;

  abstract checkTipsIcons(): void;

  clearView(): void {
    this.gCentre.setDataByPropVo();
    this.gCentre.visible = false;
    this.gTxtName.text = '';
  }

  override deActive(): void {
    super.deActive();
    this.clearView();
    this.gCell = undefined;
  }

  protected showInCentre(): void {
    this.gCentre.setDataByPropVo(this.piece);
    this.gCentre.visible = !!this.piece;
  }
}
