/*
 * Shows a weapon's model, growth, skill and talent, and sells the weapon if it isn't active yet.
 * showPanel() fills everything from the record and the manager's tables before it opens the
 * window, and activate() sends the request once the costs are covered.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import type { ModelStage } from '#ui/effect/ModelStage';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type GrowthTable, growthOf } from '../att/GrowthTable';
import { GodWeaponController } from './GodWeaponController';
import { GodWeaponManager } from './GodWeaponManager';
import type { GodWeaponVo } from './GodWeaponVo';
import type { WeaponSkillCard } from './WeaponSkillCard';
import { TEXT_WEAPON_SHORT, talentText } from './weaponTexts';

const TEXT_LEVEL = 7615010;
const TEXT_TO_TOP = 7615011;
/**
 * The smaller height is for active weapons, which show neither price nor button.
 */
const HEIGHT = { withPrice: 1010, plain: 880 };

/** Shows what a weapon gives. Here the player activates a new weapon. */
export class GodWeaponPreviewView extends PopPanel {
  gImgBg: Image;
  gModel: ModelStage;
  gImgName: Image;
  gTxtHeading: Label;
  gGrowth: GrowthTable;
  gSkill: WeaponSkillCard;
  gTxtTalent: Label;
  gCosts: CostRow;
  gBtnActivate: SimpleButton;
  private weapon: GodWeaponVo;

  constructor() {
    super('skins.godWeaponPreviewSkin', Frame.DIALOG);
    this.setSize(588, HEIGHT.withPrice);
    this.setSubImgTitle(761501);
    this.gImgBg.source = UrlManager.getGodWeaponBg();
    this.gModel.mirrored = true;
    this.onTap(this.gBtnActivate, this.activate);
  }

  /**
   * asOwned takes the player's own levels; otherwise the weapon is shown at level 1. atItsBest
   * adds a comparison with the top level.
   */
  showPanel(weapon: GodWeaponVo, asOwned: boolean, atItsBest: boolean): void {
    const { id } = weapon;
    const { levels, skills } = GodWeaponManager.getInstance();
    const level = asOwned ? weapon.level : 1;
    const top = levels.topOf(id);
    // Null at the top level, where there is nothing left to compare. With a top of 100, level 30
    // is set against the row of 100 under TEXT_TO_TOP, while level 100 stands alone under
    // TEXT_LEVEL.
    const best = atItsBest && level < top ? levels.get(id, top) : null;
    this.weapon = weapon;
    this.gModel.show(weapon.modelId, weapon.offsetX, weapon.offsetY);
    this.gImgName.source = UrlManager.getGodWeaponName(id);
    this.gTxtHeading.text = LanguageUtil.getLanguage(best ? TEXT_TO_TOP : TEXT_LEVEL, level, top);
    // A level without a row gives an empty list of attributes instead of an error.
    this.gGrowth.show(growthOf(levels.get(id, level)?.attList ?? [], best?.attList));
    this.gSkill.show(skills.get(id, asOwned ? weapon.skillLevel : 1));
    this.gTxtTalent.htmlText = talentText(weapon);
    this.gBtnActivate.visible = !weapon.isAction;
    this.gCosts.show(weapon.isAction ? [] : weapon.itemCost);
    this.setSize(588, weapon.isAction ? HEIGHT.plain : HEIGHT.withPrice);
    this.open();
  }

  private activate(): void {
    // If something is short, no request is sent and the window stays open.
    if (!this.gCosts.checkEnough(TEXT_WEAPON_SHORT)) return;
    this.closeAfter(GodWeaponController.getInstance().onSendWeaponActiveCMDHandler(this.weapon.id));
  }
}
