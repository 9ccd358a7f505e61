/*
 * Fills one shared tips panel with a skill's icon, name, kind, level and description, and below
 * them the next level if there is one. `show` reads both configs from the manager, and `fillNext`
 * lays the second part out under the first. Since `getInstance` hands out a single instance,
 * `show` sets the visibility of the lower part on each call.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Group } from '#engine/layout/Group';
import { HeroSkillType } from '#hero/config/configs';
import { bottomOf, colourOfSkill, SkillTipsPanel } from '#hero/skill/SkillTipsPanel';
import type { Label } from '#ui/text/Label';
import type { HighGradeEquipSkillConfigVo } from './configs';
import { HighGradeEquipManager } from './HighGradeEquipManager';

const TEXT_TYPE = 994183;
const TEXT_ACTIVE = 994184;
const TEXT_PASSIVE = 994185;
const TEXT_UNLOCKED_BY = 1000426;
const MARGIN = 26;

/** The tips of a star skill, with its next level and the stars that it takes. */
export class HighGradeEquipSkillTips extends SkillTipsPanel {
  gCostTxt: Label;
  gNextLine: Image;
  gNextLevelTxt: Label;
  gNextDescTxt: Label;

  constructor() {
    super('skins.heroSkillTips');
    this.gCostTxt.visible = false;
    // A touch on the skin's own background closes tips. This group takes the touches, so that these tips stay open.
    const cover = this.addChild(new Group());
    cover.anchors = { left: 0, right: 0, top: 0, bottom: 0 };
    cover.touchEnabled = true;
    cover.touchArea = true;
  }

  static getInstance(): HighGradeEquipSkillTips {
    return single(HighGradeEquipSkillTips);
  }

  /**
   * An unknown `skillId` returns early, with the old contents untouched. `_x` is ignored.
   */
  show(skillId: number, parent: DisplayObject, _x = 0, y = 0, isActive = true): void {
    const { getLanguage } = LanguageUtil;
    const manager = HighGradeEquipManager.getInstance();
    const skill = manager.getSkillConfigVo(skillId);
    if (!skill) return;
    const kind = getLanguage(skill.type === HeroSkillType.ACTIVE ? TEXT_ACTIVE : TEXT_PASSIVE);
    this.gIcon.source = skill.iconSource;
    this.gNameTxt.text = skill.name;
    this.gTypeTxt.htmlText = getLanguage(TEXT_TYPE, kind);
    this.gDescTxt.textColor = colourOfSkill(isActive);
    this.gDescTxt.htmlText = skill.skillDes;
    this.gLevelTxt.text = `Lv.${skill.skillLevel}`;
    this.gLevelTxt.y = this.gDescTxt.y;

    const next = manager.getSkillConfigVo(skill.nextSkillId);
    for (const part of [this.gNextLine, this.gNextLevelTxt, this.gNextDescTxt]) part.visible = next !== null;
    if (next) this.fillNext(next);
    // The last argument is 26 below the lowest description shown, so it has to be worked out after
    // `fillNext`.
    this.openAt(parent, y, bottomOf(next ? this.gNextDescTxt : this.gDescTxt) + MARGIN);
  }

  private fillNext({ skillDes, skillLevel, unlockStar }: HighGradeEquipSkillConfigVo): void {
    // Needs the text of `gDescTxt` to be in place, since the line hangs on its bottom. If that is
    // at 100, the line goes to 126 and both labels to 137.
    this.gNextLine.y = bottomOf(this.gDescTxt) + MARGIN;
    for (const label of [this.gNextLevelTxt, this.gNextDescTxt]) {
      label.y = this.gNextLine.y + 11;
      // The next level isn't reached yet, so it has the inactive colour even when the present one
      // is active.
      label.textColor = colourOfSkill(false);
    }
    this.gNextLevelTxt.text = `Lv.${skillLevel}`;
    this.gNextDescTxt.htmlText = skillDes + LanguageUtil.getLanguage(TEXT_UNLOCKED_BY, unlockStar);
  }
}
