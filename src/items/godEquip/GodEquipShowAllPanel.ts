/*
 * Lists the god equipment of the catalogue in a grid, one suit at a time. The tabs have no pages
 * of their own: a single list serves them all, and `setIndex` fills it with the pieces of the
 * chosen suit. The cells show sample pieces that nobody owns, and a tap on one opens its tips.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropGrid } from '#ui/item/PropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import { sampleOf } from '../prop/propOf';
import type { GodEquipShowAllConfigVo } from './configs';
import { GodEquipConst } from './GodEquipConst';
import { GodEquipManager } from './GodEquipManager';
import { GodEquipShowAllTips } from './GodEquipShowAllTips';
import { TEXT_SUIT } from './texts';

const TITLE = 423;

const manager = () => GodEquipManager.getInstance();

class GodEquipShowAllItem extends BaseItemRenderer<GodEquipShowAllConfigVo> {
  gGrid: PropGrid;
  gTxtName: Label;
  gTxtSuit: Label;

  constructor() {
    super('skins.godEquipShowAllItem');
    this.touchChildren = false;
    this.touchArea = true;
    // `data` is read at the tap, so the tips belong to the row that the cell holds at that moment.
    this.onTap(this, () => GodEquipShowAllTips.showTips(this.data));
  }

  protected override drawRow(row: GodEquipShowAllConfigVo): void {
    // The sample is made with the highest quality, and the grid and the coloured name both take
    // their look from it.
    const piece = sampleOf(row.itemId, { godEquipQuality: GodEquipConst.TOP_QUALITY });
    this.gGrid.setDataByPropVo(piece);
    this.gTxtName.htmlText = piece.colorName;
    this.gTxtSuit.text = manager().getSuitName(row.suitId) + LanguageUtil.getLanguage(TEXT_SUIT);
  }
}

/** The catalogue of all god equipment, with a tab for each suit. */
export class GodEquipShowAllPanel extends PopTabPanel {
  private gList: LumScroller;

  constructor() {
    super('', Frame.DIALOG);
    this.setSize(588, 878);
    this.setImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(GodEquipShowAllItem, 552, 730, 8, 8));
    this.gList.setOrientation('rows', 4);
    this.gList.position.set(18, 126);
  }

  protected override initClasss(): void {
    // Left empty on purpose of the shared list: there is no page class to create for a tab.
    this.gClass = [];
  }

  protected override initTabDatas(): void {
    // The names come in the order of `showAllSuitIdList`, so a tab's index also finds its suit id.
    this.gTabDatas = manager()
      .getShowAllSuitNameList()
      .map((name) => new TabData(124, name));
    this.setTabBtnFormat(106, 0, 582, 58);
  }

  override setIndex(index: number, data: unknown = null, force = false, jump = false): void {
    // Choosing the current tab again changes nothing, so the list isn't refilled unless `force` is
    // set.
    if (index === this.gCurIndex && !force) return;
    super.setIndex(index, data, force, jump);
    // With suit ids [3, 5], index 1 shows suit 5. An index outside the list finds no suit, and the
    // list is then empty.
    this.gList.updateData(manager().getShowAllConfigVoListBySuit(manager().showAllSuitIdList[index]), true);
  }
}
