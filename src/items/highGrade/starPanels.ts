/*
 * Two pop-ups share one skin that shows a piece at one star and at the next, with the attributes
 * and perhaps a skill that the star gives. The base class looks up the star's row, fills the skin,
 * sizes the window and opens it. The subclasses only choose the star: the preview takes the next
 * one, the success window the one just reached. Going inactive resets the grids, so every opening
 * has to go through `showPanel`.
 */
import type { Image } from '#core/picture/Image';
import { SoundUtil } from '#core/sound/SoundUtil';
import type { Group } from '#engine/layout/Group';
import { AttConst } from '#hero/att/AttConst';
import { HeroEquipGrid } from '#hero/info/HeroEquipGrid';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PropVo } from '../prop/PropVo';
import { GRADE_STEPS_A_STAR } from './configs';
import { HighGradeEquipManager } from './HighGradeEquipManager';
import { SOUND_SUCCESS } from './RaisingPage';

const TITLE_DETAIL = 242;
const TITLE_SUCCESS = 7306001;
const EFFECT_SPARKLE = 5056;
const WIDTH = 588;
/**
 * A star with a skill makes the window 170 taller and moves the button down by the same 170, so it
 * stays 84 above the bottom edge in both layouts.
 */
const WITH_SKILL = { height: 780, buttonY: 696 };
const WITHOUT_SKILL = { height: 610, buttonY: 526 };

/** Shows a piece before and after a whole star, with what the star gives. */
abstract class WholeStarPanel extends PopPanel {
  /**
   * The constructor uses these parts right after `super()`, so they must be filled by then. An
   * initial value here would run after `super()` and overwrite the part.
   */
  gGroupPiece0: Group;
  gGroupPiece1: Group;
  gTxtName0: Label;
  gTxtName1: Label;
  gTxtGain0: Label;
  gTxtGain1: Label;
  gTxtGain2: Label;
  gGroupSkill: Group;
  gImgSkill: Image;
  gTxtSkillName: Label;
  gTxtSkillDesc: Label;
  gBtnOk: SimpleButton;
  private readonly gGrids: HeroEquipGrid[];

  constructor(title: number) {
    super('skins.highGradeEquipUpStarDetailPanel', Frame.DIALOG);
    this.setSubImgTitle(title);
    this.gGrids = [this.gGroupPiece0, this.gGroupPiece1].map((place) => place.addChild(new HeroEquipGrid()));
    for (const grid of this.gGrids) grid.canTouch = false;
    this.onTap(this.gBtnOk, this.close);
  }

  override deActive(): void {
    super.deActive();
    for (const grid of this.gGrids) grid.reset();
  }

  /** Opens the window, unless the piece can't have this many stars. */
  protected showStar(piece: PropVo, stars: number): void {
    const manager = HighGradeEquipManager.getInstance();
    // Rows are found by steps, not stars: star 3 is the row at 3 * GRADE_STEPS_A_STAR. Without a
    // row the method returns before it has touched any part.
    const row = manager.getUpStarConfigVo(stars * GRADE_STEPS_A_STAR, piece.tid);
    if (!row) return;
    this.gGrids.forEach((grid, at) => {
      grid.setDataByPropVo(piece);
      // Both grids get the same record, so the star count has to be given separately. For star 3
      // the first grid gets 2 and the second 3.
      grid.givenStars = stars - 1 + at;
    });
    for (const label of [this.gTxtName0, this.gTxtName1]) label.htmlText = piece.colorName;
    [this.gTxtGain0, this.gTxtGain1, this.gTxtGain2].forEach((label, at) => {
      // The skin has three labels. A star with fewer gains hides the rest, so no text stays from
      // an earlier piece.
      const gain = row.attrChange[at];
      label.visible = gain !== undefined;
      if (gain) label.htmlText = `${AttConst.getAttTipsName(gain[0])}：${AttConst.getAttValue(...gain, null, 0)}`;
    });

    const skill = manager.getSkillConfigVo(row.activeSkillId);
    this.gGroupSkill.visible = skill !== null;
    if (skill) {
      this.gImgSkill.source = skill.iconSource;
      this.gTxtSkillName.text = skill.name;
      this.gTxtSkillDesc.htmlText = skill.skillDes;
    }
    const { height, buttonY } = skill ? WITH_SKILL : WITHOUT_SKILL;
    this.gBtnOk.y = buttonY;
    this.setSize(WIDTH, height);
    this.open();
  }
}

/** Previews the star for which the piece collects steps. */
export class HighGradeEquipUpStarDetailPanel extends WholeStarPanel {
  constructor() {
    super(TITLE_DETAIL);
  }

  /**
   * A piece with two whole stars previews the third. After the last star in the table, no row is
   * found and nothing opens.
   */
  showPanel(piece: PropVo): void {
    this.showStar(piece, HighGradeEquipManager.getInstance().getStarCount(piece.star) + 1);
  }
}

/** Celebrates a star that the piece has just completed. */
export class HighGradeEquipUpStarSuccessPanel extends WholeStarPanel {
  private readonly gSparkle = new LoopingEffect(EFFECT_SPARKLE, (effect) => effect.showEffect(WIDTH / 2, 150, this));

  constructor() {
    super(TITLE_SUCCESS);
  }

  /**
   * Needs the record as it is after the upgrade, because the star shown is the one that the piece
   * already has.
   */
  showPanel(piece: PropVo): void {
    this.showStar(piece, HighGradeEquipManager.getInstance().getStarCount(piece.star));
  }

  override active(): void {
    super.active();
    this.gSparkle.shown = true;
    SoundUtil.playEffectSound(SOUND_SUCCESS);
  }

  override deActive(): void {
    super.deActive();
    this.gSparkle.shown = false;
  }
}
