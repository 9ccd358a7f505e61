/*
 * Shows a row for each entry that `getUpgradeAttrArray` returns for the piece, with a tip about
 * the next unlock level. Rows come from a pool and stay in `gRows` between openings, so
 * `showPanel` reuses them, adds what is lacking and gives back the surplus.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PropVo } from '../prop/PropVo';
import { HighGradeEquipManager } from './HighGradeEquipManager';
import { HighGradeEquipUpGradeSpecialAttrItem } from './HighGradeEquipUpGradeSpecialAttrItem';

const TEXT_LEVEL = 44008;
const TEXT_NEXT = 994197;
const TITLE = 214;
const PITCH = 127;

/** Lists the special attributes that a piece has unlocked, and the next one. */
export class HighGradeEquipUpGradeAttrDetailPanel extends PopPanel {
  gTxtStageHeading: Label;
  gScroller: Scroller;
  gGroupRows: Group;
  gTxtTips: Label;
  private readonly gRows: HighGradeEquipUpGradeSpecialAttrItem[] = [];

  constructor() {
    super('skins.heroUpgradeStagePreviewPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.fitTo(this.gScroller);
    this.gTxtStageHeading.text = LanguageUtil.getLanguage(TEXT_LEVEL);
  }

  showPanel({ tid, level }: PropVo): void {
    const entries = HighGradeEquipManager.getInstance().getUpgradeAttrArray(tid, level);
    // `splice` cuts off the rows past the new count, so that a row given back to the pool isn't
    // left in `gRows`.
    for (const row of this.gRows.splice(entries.length)) row.reset();
    entries.forEach((entry, at) => {
      this.gRows[at] ??= this.gGroupRows.addChild(HighGradeEquipUpGradeSpecialAttrItem.getItem());
      this.gRows[at].y = PITCH * at;
      this.gRows[at].updateView(level, entry);
    });
    // At level 25 with entries for 10, 20 and 30, the tip names 30. Without entries the level
    // falls back to 0 and the tip stays empty.
    const lastLevel = entries[entries.length - 1]?.[0] ?? 0;
    this.gTxtTips.htmlText = level < lastLevel ? LanguageUtil.getLanguage(TEXT_NEXT, lastLevel) : '';
    this.gScroller.stopAnimation();
    this.gScroller.scrollV = 0;
    this.open();
  }
}
