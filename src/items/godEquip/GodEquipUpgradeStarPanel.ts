/*
 * Raises a piece's star step by step. `showPanel` opens for a piece that has a next step, and
 * `showPiece` then draws the present state and the cost, and asks the server for a preview of the
 * result. `upgrade` sends the order, and its answer goes back into `showPiece`, so the window
 * moves on to the following step, or to the final view when none is left.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { attempt, attemptFreely } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PiecePanel } from '../bag/PiecePanel';
import { amountsOf } from '../prop/amounts';
import type { PropVo } from '../prop/PropVo';
import { GodEquipManager } from './GodEquipManager';
import type { StarSide } from './StarSide';

const TITLE = 425;

const nextStepOf = (piece: PropVo) => GodEquipManager.getInstance().getNextStep(piece);

export class GodEquipUpgradeStarPanel extends PiecePanel {
  gGroupStep: Group;
  gGroupTop: Group;
  gNow: StarSide;
  gNext: StarSide;
  gFinal: StarSide;
  gImgTop: Image;
  gTxtStep: Label;
  gCosts: CostRow;
  gBtnUpgrade: SimpleButton;
  gBtnOverview: SimpleButton;

  constructor() {
    super('skins.godEquipUpgradeStarPanel', Frame.DIALOG);
    this.setImgTitle(TITLE);
    this.gNow.gImgBg.loadByURL(UrlManager.getDragonSoulBg2());
    for (const { gImgBg } of [this.gNext, this.gFinal]) gImgBg.loadByURL(UrlManager.getDragonSoulBg3());
    this.gImgTop.loadByURL(UrlManager.getGodEquipImageURL('upgrade_star_max'));
    this.onTap(this.gBtnUpgrade, this.upgrade);
    this.onTap(this.gBtnOverview, () =>
      this.appDispatcher(EventName.OPEN_GOD_EQUIP_UPGRADE_STAR_OVERVIEW_PANEL, this.piece),
    );
  }

  showPanel(piece: PropVo | null): void {
    if (!piece || !nextStepOf(piece)) return;
    this.open();
    this.showPiece(piece);
  }

  /**
   * Empties all three sides on closing, so that the next opening doesn't begin with the old piece.
   */
  override deActive(): void {
    super.deActive();
    for (const side of [this.gNow, this.gNext, this.gFinal]) side.clear();
  }

  /**
   * Also runs with the piece from an upgrade's answer, which may have no next step. That is why
   * the final view is handled here although `showPanel` turns such pieces away.
   */
  private showPiece(piece: PropVo): void {
    const step = nextStepOf(piece);
    this.piece = piece;
    this.gGroupStep.visible = !!step;
    this.gGroupTop.visible = !step;
    (step ? this.gNow : this.gFinal).show(piece);
    if (!step) return;
    // The preview arrives later. Until then the right side stays empty and doesn't show the result
    // of the step before.
    this.gNext.clear();
    this.gTxtStep.htmlText = step.opDesc;
    this.gCosts.show(amountsOf(step.cost));
    // By the time the answer comes, the window may be closed or show another piece, or a newer
    // record of the same one. Comparing the objects themselves drops a preview that belongs to an
    // earlier state.
    attemptFreely(EventName.GOD_EQUIP_UPGRADE_STAR_PREVIEW, this.place)
      .until(EventName.GOD_EQUIP_UPGRADE_STAR_PREVIEW_SUCCESS)
      .done(({ data }) => this.isPop && this.piece === piece && this.gNext.show(data, step.step, piece));
  }

  private upgrade(): void {
    if (!this.gCosts.checkEnough()) return;
    // Kept from the moment of sending, so that the answer is compared with the piece that was
    // ordered and not with one chosen since.
    const { place } = this;
    this.order = attempt(EventName.GOD_EQUIP_UPGRADE_STAR, place)
      .until(EventName.GOD_EQUIP_UPGRADE_STAR_SUCCESS)
      .done(({ data }) => this.isPop && this.piece.id === place.id && this.showPiece(data));
  }
}
