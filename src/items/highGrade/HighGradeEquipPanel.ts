/*
 * Puts a level page and a star page behind two tabs and marks each tab according to the manager's
 * bubble state for it. The piece arrives through `showPanel`, is kept in `gParams`, and `setIndex`
 * hands it on to the page that opens. Replies and bag changes lead back to `markTabs`, which looks
 * the worn piece up again before it asks for the states.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { PropEquipSubType } from '../prop/subtypes';
import { HighGradeEquipManager, HighGradeTab } from './HighGradeEquipManager';
import { HighGradeEquipUpGradePanel } from './HighGradeEquipUpGradePanel';
import { HighGradeEquipUpStarPanel } from './HighGradeEquipUpStarPanel';
import { wornPiece } from './wornPiece';

const TAB_TEXTS = [41004, 44020];
const TAB_WIDTH = 152;
const TITLE_TREASURE = 240;
const TITLE_HORSE = 241;

/** The window that raises the level and the stars of a worn treasure or war horse. */
export class HighGradeEquipPanel extends PopTabPanel {
  private gParams: readonly PropVo[];

  constructor() {
    super('', Frame.DIALOG_RISING);
    this.setSize(588, 850);
  }

  protected override initClasss(): void {
    // The order must match `TAB_TEXTS`: index 0 is the level page and index 1 the star page, and
    // `getBubbleTabIndex` returns such an index.
    this.gClass = [HighGradeEquipUpGradePanel, HighGradeEquipUpStarPanel];
  }

  protected override initTabDatas(): void {
    this.gTabDatas = TAB_TEXTS.map((text) => new TabData(TAB_WIDTH, LanguageUtil.getLanguage(text)));
    this.setTabBtnFormat(106, 0, 582, 58);
  }

  /** Ignores the page that the caller asks for: the red dots decide which page opens. */
  override showPanel(_index = 0, params: readonly PropVo[] = []): void {
    if (!params.length) return;
    // Stored before `super.showPanel`, because `setIndex` gives `gParams` to the page and
    // `markTabs` reads its first entry.
    this.gParams = params;
    const piece = wornPiece(params[0]);
    this.setSubImgTitle(piece.subtype === PropEquipSubType.ZHANMA ? TITLE_HORSE : TITLE_TREASURE);
    super.showPanel(HighGradeEquipManager.getInstance().getBubbleTabIndex(piece));
    this.markTabs();
  }

  override setIndex(index: number, _data: unknown = null, force = false, jump = false): void {
    // The caller's data is dropped, so a change of tab hands the page the same piece as the first
    // opening.
    super.setIndex(index, this.gParams, force, jump);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.HIGH_GRADE_EQUIP_UPGRADE_CALLBACK, this.markTabs);
    this.listen(EventName.HIGH_GRADE_EQUIP_UPSTAR_CALLBACK, this.markTabs);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.markTabs);
  }

  private markTabs(): void {
    const manager = HighGradeEquipManager.getInstance();
    const piece = wornPiece(this.gParams[0]);
    this.markTab(HighGradeTab.UPGRADE, manager.getHighGradeEquipUpgradeBubbleState(piece));
    this.markTab(HighGradeTab.UP_STAR, manager.getHighGradeEquipUpStarBubbleState(piece));
  }
}
