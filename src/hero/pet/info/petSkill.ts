/*
 * Finds a skill's configuration and writes it into the labels and the icon of whatever object has
 * them. The info page and both tips panels pass themselves in, so a skill reads the same in all
 * three.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Label } from '#ui/text/Label';
import { type HeroSkillConfigVo, HeroSkillType } from '../../config/configs';
import { HeroManager } from '../../own/HeroManager';

const TEXT_TYPE = 994183;
const TEXT_ACTIVE = 994184;
const TEXT_PASSIVE = 994185;

export const skillOfPet = (skillId: number): HeroSkillConfigVo | null =>
  HeroManager.getInstance().getHeroSkillConfigVo(skillId) ?? null;

interface SkillParts {
  readonly gIcon: Image;
  readonly gNameTxt: Label;
  readonly gTypeTxt: Label;
  readonly gLevelTxt: Label;
  readonly gDescTxt: Label;
}

export function describePetSkill(parts: SkillParts, skillId: number): void {
  const skill = skillOfPet(skillId);
  // Every type other than ACTIVE counts as passive. Without a skill this text is computed too, but
  // the type label stays empty.
  const kind = LanguageUtil.getLanguage(skill?.type === HeroSkillType.ACTIVE ? TEXT_ACTIVE : TEXT_PASSIVE);
  parts.gNameTxt.text = skill?.name ?? '';
  parts.gTypeTxt.htmlText = skill ? LanguageUtil.getLanguage(TEXT_TYPE, kind) : '';
  parts.gLevelTxt.text = skill ? `Lv.${skill.level}` : '';
  parts.gDescTxt.htmlText = skill?.skillDes ?? '';
  // Without a skill the icon is reset, or a shared panel would keep the picture of the skill
  // before.
  if (skill) parts.gIcon.loadByURL(UrlManager.getHeroSkillIcon(skill.iconId));
  else parts.gIcon.reset();
}
