import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { HeroTalentConfigVo } from '../../config/configs';
import { skillOfTalent } from '../starRules';

const TEXT_TALENT_NAME = 1000418;
const SIZE = { most: 20, least: 14 };

/** A long description gets smaller, to fit into a `room` of this height. */
export function describeTalent(
  talent: HeroTalentConfigVo | null,
  nameLine: Label,
  description: Label,
  room: number,
): void {
  const skill = skillOfTalent(talent);
  const name = skill && LanguageUtil.getLanguage(TEXT_TALENT_NAME, HtmlUtil.color(skill.name, ColorUtil.GREEN_STR));
  nameLine.htmlText = name ?? '';
  description.size = SIZE.most;
  description.htmlText = skill?.skillDes ?? '';
  while (description.textHeight > room && description.size > SIZE.least) description.size--;
}
