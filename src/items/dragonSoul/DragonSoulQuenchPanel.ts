/*
 * Shows a soul beside what its next quench step would make of it, and carries out that step.
 * Opening draws the present soul and its cost at once, then asks the server for a preview that
 * fills the other half when it arrives. A finished quench brings the new soul back, which either
 * starts the same round again or closes the window.
 */
import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { attempt, attemptFreely } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PiecePanel } from '../bag/PiecePanel';
import type { PropVo } from '../prop/PropVo';
import { type DragonSoulQuenchConfigVo, QuenchType } from './configs';
import { DragonSoulManager } from './DragonSoulManager';
import { SoulSide } from './SoulSide';
import { DragonSoulQuenchSkillItem } from './skillItems';

const TITLE = 362;
const SIDE_Y = 186;

export class DragonSoulQuenchPanel extends PiecePanel {
  gImgNowBg: Image;
  gImgNextBg: Image;
  gGroupNow: Group;
  gGroupNext: Group;
  gGridNow: PropGrid;
  gGridNext: PropGrid;
  gTxtNowName: Label;
  gTxtNextName: Label;
  gTxtStep: Label;
  gBtnSteps: SimpleButton;
  gCosts: CostRow;
  gBtnQuench: SimpleButton;
  private now: SoulSide;
  private next: SoulSide;
  /**
   * The step that would come next, or null if the table has none. It is kept because the preview
   * needs it after the answer arrives.
   */
  private step: DragonSoulQuenchConfigVo | null;

  constructor() {
    super('skins.dragonSoulQuenchPanel', Frame.DIALOG_NO_STRIP);
    this.setImgTitle(TITLE);
    this.gImgNowBg.loadByURL(UrlManager.getDragonSoulBg2());
    this.gImgNextBg.loadByURL(UrlManager.getDragonSoulBg3());
    this.now = this.addSide(this.gGroupNow);
    this.next = this.addSide(this.gGroupNext);
    // The piece is read at the tap, so the list of steps opens for the soul as it is after earlier
    // quenches.
    this.onTap(this.gBtnSteps, () => this.appDispatcher(EventName.OPEN_DRAGON_SOUL_QUENCH_VIEW_PANEL, this.piece));
    this.onTap(this.gBtnQuench, this.quench);
  }

  showPanel(soul: PropVo | null): void {
    if (!soul) return;
    // The preview is not known yet at opening. The half for it stays hidden until showPreview
    // turns it on.
    this.gGroupNext.visible = false;
    this.open();
    this.showSoul(soul);
  }

  private addSide(group: Group): SoulSide {
    // Object.assign returns the child it was given, so the side is added, placed and handed back
    // in one expression.
    return Object.assign(group.addChild(new SoulSide(DragonSoulQuenchSkillItem)), { y: SIDE_Y });
  }

  private showSoul(soul: PropVo): void {
    this.piece = soul;
    // A soul at level 0 looks for step 1, one at level 2 for step 3.
    this.step = DragonSoulManager.getInstance().getQuenchCfg(soul.quenchLv + 1);
    this.gGridNow.setDataByPropVo(soul);
    this.gTxtNowName.htmlText = soul.colorName;
    this.now.showAttributes(soul.dragonSoulAttrList);
    this.now.showSkills(soul.dragonSoulSkillIdList);
    this.gTxtStep.htmlText = this.step?.opDesc ?? '';
    this.gCosts.show(this.step?.cost ?? []);
    const { heroId, id: itemId } = this.place;
    attemptFreely(EventName.SEND_DRAGON_SOUL_QUENCH_VIEW, { heroId, itemId })
      .until(EventName.DRAGON_SOUL_QUENCH_VIEW)
      .done(({ data }) => this.isPop && this.piece === soul && this.showPreview(data));
  }

  private showPreview(soul: PropVo): void {
    const { step } = this;
    // Without a step this is false, and the preview is drawn with no growth.
    const grows = step?.type === QuenchType.ATTRIBUTE;
    this.gGroupNext.visible = true;
    this.gGridNext.setDataByPropVo(soul);
    this.gTxtNextName.htmlText = soul.colorName;
    this.next.showAttributes(soul.dragonSoulAttrList, Number(grows), grows);
    this.next.showSkills(soul.dragonSoulSkillIdList);
    for (const [at, skill] of this.next.skills.entries()) {
      // The parameter counts skills from 1 and the loop from 0, so a parameter of 2 marks the
      // second skill. The others are set to false, which clears marks from an earlier preview.
      skill.isNew = step?.type === QuenchType.SKILL && step.param === at + 1;
    }
  }

  /**
   * Sends nothing while the cost cannot be paid. The answer is matched by the id that was sent, so
   * it is ignored after closing or a change to another soul.
   */
  private quench(): void {
    if (!this.gCosts.checkEnough()) return;
    const { heroId, id: itemId } = this.place;
    this.order = attempt(EventName.SEND_DRAGON_SOUL_QUENCH, { heroId, itemId })
      .until(EventName.DRAGON_SOUL_QUENCH)
      .done(({ data }) => this.isPop && this.piece.id === itemId && this.showQuenched(data));
  }

  private showQuenched(soul: PropVo): void {
    // The last step moves the soul out of the golden colour. Nothing is left to preview then, so
    // the window closes.
    if (soul.color === ColorType.GOLDEN) this.showSoul(soul);
    else this.close();
  }
}
