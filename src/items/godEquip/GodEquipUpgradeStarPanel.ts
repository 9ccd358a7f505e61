import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { amountsOf } from '../prop/amounts';
import type { PropVo } from '../prop/PropVo';
import { GodEquipManager } from './GodEquipManager';
import type { StarSide } from './StarSide';

const TITLE = 425;

const nextStepOf = (piece: PropVo) => GodEquipManager.getInstance().getNextStep(piece);

export class GodEquipUpgradeStarPanel extends PopPanel {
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
  private piece: PropVo;
  /** The pieces that come with answers don't name their wearer. */
  private heroId: number;
  /** The piece that was last sent to be raised. What comes back for it may have an id of its own. */
  private raisedId: number;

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
    this.heroId = piece.heroId;
    this.open();
    this.showPiece(piece);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.GOD_EQUIP_UPGRADE_STAR_SUCCESS, ({ data }) => {
      if (this.raisedId === this.piece.id) this.showPiece(data);
    });
    this.listen(EventName.GOD_EQUIP_UPGRADE_STAR_PREVIEW_SUCCESS, ({ data }) =>
      this.gNext.show(data, nextStepOf(this.piece)?.step, this.piece),
    );
  }

  override deActive(): void {
    super.deActive();
    for (const side of [this.gNow, this.gNext, this.gFinal]) side.clear();
  }

  private showPiece(piece: PropVo): void {
    const step = nextStepOf(piece);
    this.piece = piece;
    this.gGroupStep.visible = !!step;
    this.gGroupTop.visible = !step;
    (step ? this.gNow : this.gFinal).show(piece);
    if (!step) return;
    this.gNext.clear();
    this.gTxtStep.htmlText = step.opDesc;
    this.gCosts.show(amountsOf(step.cost));
    this.appDispatcher(EventName.GOD_EQUIP_UPGRADE_STAR_PREVIEW, { heroId: this.heroId, id: piece.id });
  }

  private upgrade(): void {
    if (!this.gCosts.checkEnough()) return;
    this.raisedId = this.piece.id;
    this.appDispatcher(EventName.GOD_EQUIP_UPGRADE_STAR, { heroId: this.heroId, id: this.piece.id });
  }
}
