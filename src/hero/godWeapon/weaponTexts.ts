import { LanguageUtil } from '#core/text/LanguageUtil';
import type { GodWeaponVo } from './GodWeaponVo';

const TEXT_TALENT_LIT = 1000405;
const TEXT_TALENT_DARK = 1000406;

/** The message in the weapons' windows when the player can't pay. */
export const TEXT_WEAPON_SHORT = 1000403;

/** The weapon's talents as markup, one line each. */
export const talentText = ({ talent, skillLevel, isAction }: GodWeaponVo): string =>
  talent.reduce(
    (text, { need_skill_lvl: level, des }) =>
      LanguageUtil.getLanguage(isAction && skillLevel >= level ? TEXT_TALENT_LIT : TEXT_TALENT_DARK, text, level, des),
    '',
  );
