/*
 * Writes a talent's name, in green within a translated text, and its skill's description into two
 * labels. Without a skill both are emptied, so neither keeps the text of an earlier talent.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { HeroTalentConfigVo } from '../../config/configs';
import { skillOfTalent } from '../starRules';

const TEXT_TALENT_NAME = 1000418;

export function describeTalent(talent: HeroTalentConfigVo | null, nameLine: Label, description: Label): void {
  const skill = skillOfTalent(talent);
  const name = skill && LanguageUtil.getLanguage(TEXT_TALENT_NAME, HtmlUtil.color(skill.name, ColorUtil.GREEN_STR));
  nameLine.htmlText = name ?? '';
  description.htmlText = skill?.skillDes ?? '';
}
