import { LanguageUtil } from '#core/text/LanguageUtil';
import type { GodWeaponVo } from './GodWeaponVo';

const TEXT_TALENT_LIT = 1000405;
const TEXT_TALENT_DARK = 1000406;

/** What the weapons' windows say when a price can't be paid. */
export const TEXT_WEAPON_SHORT = 1000403;

/** Markup, a line for each talent. */
export const talentText = ({ talent, skillLevel, isAction }: GodWeaponVo): string =>
  talent.reduce(
    (text, { need_skill_lvl: level, des }) =>
      LanguageUtil.getLanguage(isAction && skillLevel >= level ? TEXT_TALENT_LIT : TEXT_TALENT_DARK, text, level, des),
    '',
  );
