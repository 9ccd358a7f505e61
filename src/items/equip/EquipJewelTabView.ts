/*
 * Shows the holes of the chosen piece and the total of its jewel attributes. The base page
 * supplies the piece; `refresh` draws the centre, the name and the sum, then hands each visible
 * row its hole. Marks on the buttons can be renewed alone.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { AttConst } from '#hero/att/AttConst';
import type { HeroEquipGrid } from '#hero/info/HeroEquipGrid';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { PropManager } from '../prop/PropManager';
import type { EquipJewelItemView } from './EquipJewelItemView';
import { EquipSystemTabView } from './EquipSystemTabView';

/**
 * These numbers serve both as the suffixes of the rows in the skin and as the indexes into
 * `jewelList`, so they start at 1.
 */
const HOLES = [1, 2, 3];

/** The page for the jewels of one piece, with the sum of what they give. */
export class EquipJewelTabView extends EquipSystemTabView {
  [row: `gHole_${number}`]: EquipJewelItemView;
  gTxtSum: Label;

  constructor() {
    super('skins.equipJewelTabView');
  }

  override updateView(cell: HeroEquipGrid, isDifferent: boolean, isTouch: boolean): void {
    super.updateView(cell, isDifferent, isTouch);
    this.refresh();
  }

  /**
   * May be called at any time, since without a piece it leaves the page untouched.
   */
  refresh(): void {
    const { piece } = this;
    if (!piece) return;
    this.showInCentre();
    this.gTxtName.text = piece.name;
    paintName(this.gTxtName, piece.color);
    this.gTxtSum.htmlText = piece.jewelAttList
      .map(({ type, value }) => AttConst.getAttNameAndValue2(type, value, '#d6cead', 22, ColorUtil.GREEN_STR, 22, ' '))
      .join('　');
    // With two limits rows 1 and 2 show and row 3 hides; a piece without a config shows none.
    const count = PropManager.getInstance().getEquipPropConfigData(piece.tid)?.holeQualityLimit.length ?? 0;
    for (const index of HOLES) {
      const row = this[`gHole_${index}`];
      row.visible = index <= count;
      if (row.visible) row.updateView(piece.jewelList[index] ?? null, piece, index);
    }
  }

  checkTipsIcons(): void {
    for (const index of HOLES) this[`gHole_${index}`].checkTipsIcon();
  }
}
