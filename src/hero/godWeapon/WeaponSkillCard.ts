/*
 * Turns a level's row into the hero skill it refers to and displays that skill, with a preview of
 * the next level's skill if one is passed. The card hides itself when there is nothing to show.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';
import type { GodWeaponCastingVo, GodWeaponSkillVo } from './configs';

const TEXT_NEXT = 7615009;

type SkillRow = GodWeaponSkillVo | GodWeaponCastingVo;

/**
 * Only the first skill in the list counts. A null row gives null without a lookup.
 */
const skillOf = (row: SkillRow | null) => row && HeroManager.getInstance().getHeroSkillConfigVo(row.skillList[0]);

/** Shows the skill that a weapon has at a level of the skill track or the casting track. */
export class WeaponSkillCard extends BaseContainer {
  gImgIcon: Image;
  gTxtLevel: Label;
  gTxtName: Label;
  gTxtDesc: Label;

  constructor() {
    super('skins.godWeaponSkillCard');
  }

  show(row: SkillRow | null, next: SkillRow | null = null): void {
    const skill = skillOf(row);
    const coming = skillOf(next);
    this.visible = !!skill;
    // A hidden card keeps its old texts; they are overwritten at the next successful show.
    if (!row || !skill) return;
    this.gImgIcon.source = UrlManager.getHeroSkillIcon(skill.iconId);
    // The level is that of the track's row, not of the skill.
    this.gTxtLevel.text = `Lv.${row.level}`;
    this.gTxtName.text = skill.name;
    this.gTxtDesc.htmlText = skill.skillDes + (coming ? LanguageUtil.getLanguage(TEXT_NEXT, coming.skillDes) : '');
  }
}
