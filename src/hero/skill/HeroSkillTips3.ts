/*
 * Describes the skill at a hero's position, with a line below that tells at which star it is
 * unlocked or improved. `show` receives the present and the next entry, either of which may be
 * null, and that pair decides the colour and the wording. The parts are laid out downwards from
 * the description before the panel opens.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Label } from '#ui/text/Label';
import { STEPS_A_STAR } from '../config/growth';
import { HeroManager } from '../own/HeroManager';
import type { SkillEntry } from './SkillCell';
import { bottomOf, colourOfSkill, SkillTipsPanel } from './SkillTipsPanel';

const TEXT_UNLOCKS_AT = 5201;
const TEXT_RISES_AT = 5202;
const TEXT_TOP_LEVEL = 5203;

/** The tips of a skill at one of a hero's positions, with the star that unlocks or improves it. */
export class HeroSkillTips3 extends SkillTipsPanel {
  gLine: Image;
  gConditionTxt: Label;

  constructor() {
    super('skins.heroSkillTips3');
  }

  static getInstance(): HeroSkillTips3 {
    return single(HeroSkillTips3);
  }

  show(current: SkillEntry | null, next: SkillEntry | null, _star: number, parent: DisplayObject, _x = 0, y = 0): void {
    // The present skill has priority, and a locked position shows the one to come. With neither, 0
    // is looked up, and the tips don't open unless that finds a skill.
    const skill = HeroManager.getInstance().getHeroSkillConfigVo((current ?? next)?.skillId ?? 0);
    if (!skill) return;
    this.fillHead(skill);
    this.gDescTxt.textColor = colourOfSkill(!!current);
    this.gDescTxt.htmlText = skill.skillDes;
    this.gLine.y = bottomOf(this.gDescTxt) + 13;
    this.gConditionTxt.y = this.gLine.y + 15;
    // The limit counts steps, and the text names whole stars. If a star had 5 steps, a limit of 12
    // would be shown as 2.
    this.gConditionTxt.htmlText = next
      ? LanguageUtil.getLanguage(current ? TEXT_RISES_AT : TEXT_UNLOCKS_AT, Math.floor(next.limit / STEPS_A_STAR))
      : LanguageUtil.getLanguage(TEXT_TOP_LEVEL);
    this.openAt(parent, y, bottomOf(this.gConditionTxt) + 18);
  }
}
