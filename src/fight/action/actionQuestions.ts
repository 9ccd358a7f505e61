import type { HeroSkillShowConfigVo } from '#hero/config/configs';
import type { FightGodWeaponVo } from '../data/companions';

/** What the actions ask of the widgets. The fight stands still until `then` has been called. */
export const actionQuestions = {
  showSkillBanner: (_banner: HeroSkillShowConfigVo, _headId: number, _fromLeft: boolean, then: () => void) => then(),
  /** Without calling back. */
  hideSkillBanner: (): void => {},
  playGodWeaponPreAttack: (_weapon: FightGodWeaponVo, _isAttacker: boolean, then: () => void) => then(),
  /** By the pet's fighting id. */
  playPetPreAttack: (_id: number, _isAttacker: boolean, then: () => void) => then(),
};
