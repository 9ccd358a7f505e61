/*
 * Runs the dialog that takes one piece apart. `setData` shows the piece and asks for its terms,
 * which the controller stores in the manager; the manager's event then makes the panel draw them.
 * `itemId` holds this together: terms are shown and acted on if the manager has them for this very
 * id, and otherwise the panel waits.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PropVo } from '../prop/PropVo';
import { PropEquipSubType } from '../prop/subtypes';
import { EquipDecomposeManager } from './EquipDecomposeManager';
import { EquipDecompseController } from './EquipDecompseController';

const TEXT_TREASURE = 30033;
const TEXT_HORSE = 30034;
const TEXT_WAIT = 7306012;
const TITLE_HORSE = 276;
const TITLE_TREASURE = 277;

/** Shows what the player gets when he takes a treasure or a war horse apart, and the price in gold. */
export class EquipDecomposePanel extends PopPanel {
  gPiece: PropGrid;
  gTxtName: Label;
  gTxtDesc: Label;
  gReturns: PropRow;
  gTxtWait: Label;
  gGroupCost: Group;
  gImgGold: Image;
  gTxtCost: Label;
  gBtnCancel: SimpleButton;
  gBtnDecompose: SimpleButton;
  private itemId: number;

  constructor() {
    super('skins.equipDecomposeView', Frame.DIALOG);
    this.gImgGold.source = MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN_CONFIG);
    this.onTap(this.gBtnCancel, this.closeBtnTouchHandler);
    this.onTap(this.gBtnDecompose, this.decompose);
  }

  setData(piece: PropVo): void {
    const isHorse = piece.subtype === PropEquipSubType.ZHANMA;
    this.itemId = piece.id;
    this.setSubImgTitle(isHorse ? TITLE_HORSE : TITLE_TREASURE);
    this.gPiece.setDataByPropVo(piece);
    this.gTxtName.htmlText = piece.colorName;
    this.gTxtDesc.htmlText = LanguageUtil.getLanguage(isHorse ? TEXT_HORSE : TEXT_TREASURE);
    // Asking also drops the stored preview, so the `showTerms` below begins with the waiting text
    // even if this piece was looked at before.
    const request = EquipDecompseController.getInstance().getDecomposeMaterial(piece.id);
    this.showTerms();
    request.failed(() => {
      // By the time a request fails, the panel may show another piece, and then it has to stay
      // open for that one.
      if (this.itemId === piece.id) this.close();
    });
  }

  /**
   * The event carries no data, so `showTerms` finds out for itself whether the new terms are for
   * this piece.
   */
  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATE_EQUIP_DECOMPSE_PANEL, this.showTerms);
  }

  override deActive(): void {
    super.deActive();
    this.gPiece.reset();
  }

  private showTerms(): void {
    const manager = EquipDecomposeManager.getInstance();
    const isKnown = manager.hasPreviewOf(this.itemId);
    this.gReturns.show(isKnown ? manager.getAwardList() : []);
    this.gTxtWait.visible = !isKnown;
    this.gGroupCost.visible = isKnown;
    // Written even when the terms aren't this piece's; the hidden group keeps the number out of
    // sight.
    this.gTxtCost.text = `${manager.cost}`;
  }

  private decompose(): void {
    const manager = EquipDecomposeManager.getInstance();
    // Without this check the price would be 0 or that of another piece, and the gold check below
    // would prove nothing.
    if (!manager.hasPreviewOf(this.itemId)) Message.say(TEXT_WAIT);
    else if (MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, manager.cost)) {
      // Closing depends on the attempt, not on the tap.
      this.closeAfter(EquipDecompseController.getInstance().sendDecomposeCMD(this.itemId));
    }
  }
}
