/*
 * Draws the icon of a skill with a small level badge at its upper right corner. A subclass passes
 * an entry to `showSkill`, which looks up the configuration, greys the icon or not, and loads its
 * picture. The configuration is handed back so that the subclass can fill its own parts without a
 * second lookup.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { HeroSkillConfigVo, HeroSkillEntry } from '../config/configs';
import { addCaption, addImage } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';

/** `pos` is left out, since callers also show skills that have no position. */
export type SkillEntry = Omit<HeroSkillEntry, 'pos'>;

export const SKILL_SIZE = 96;

export function setGrey(icon: Image, isGrey: boolean): void {
  icon.filters = isGrey ? [ColorUtil.GRAY_FILTER] : null;
}

/** The icon of a skill with its level. It is 96 × 96. */
export abstract class SkillCell extends BaseContainer {
  protected gIcon: Image;
  private gLevelBg: Image;
  private gLevelTxt: Label;

  protected override configUI(): void {
    this.width = SKILL_SIZE;
    this.height = SKILL_SIZE;
    this.touchEnabled = true;
    // Touches count for the cell as a whole, so a listener never gets the icon or the badge as its
    // target.
    this.touchChildren = false;
    this.gIcon = addImage(this, [0, 0, SKILL_SIZE, SKILL_SIZE]);
    this.gLevelBg = addImage(this, [68, -4, 32, 32], 'hero_json.HeroUpgrade_skillGrade_png');
    this.gLevelTxt = addCaption(this, [68, -4, 32, 32], 24);
    this.gLevelTxt.text = '1';
  }

  set showLv(value: boolean) {
    this.gLevelBg.visible = value;
    this.gLevelTxt.visible = value;
  }

  protected showSkill({ skillId }: SkillEntry, isGrey: boolean): HeroSkillConfigVo | null {
    const skill = HeroManager.getInstance().getHeroSkillConfigVo(skillId);
    setGrey(this.gIcon, isGrey);
    if (skill) this.gIcon.loadByURL(UrlManager.getHeroSkillIcon(skill.iconId));
    else this.gIcon.reset();
    // An unknown skill and a level of 0 both read as 1.
    this.gLevelTxt.text = `${Math.max(1, skill?.level ?? 1)}`;
    return skill;
  }
}
