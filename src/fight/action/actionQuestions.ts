import type { HeroSkillShowConfigVo } from '#hero/config/configs';
import type { FightGodWeaponVo } from '../data/companions';

/**
 * Animations that the HUD's widgets play for the actions. The widgets set these functions. The fight waits until a
 * widget has called `then`.
 */
export const actionQuestions = {
  showSkillBanner: (_banner: HeroSkillShowConfigVo, _headId: number, _fromLeft: boolean, then: () => void) => then(),
  /** Hides the banner without calling back. */
  hideSkillBanner: (): void => {},
  playGodWeaponPreAttack: (_weapon: FightGodWeaponVo, _isAttacker: boolean, then: () => void) => then(),
  /** `id` is the pet's fighting id. */
  playPetPreAttack: (_id: number, _isAttacker: boolean, then: () => void) => then(),
};
