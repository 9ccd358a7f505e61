import type { FightSkillActionVo } from '../data/actionVos';
import type { FightGodWeaponVo } from '../data/companions';
import { actionQuestions } from './actionQuestions';

/** A caster who doesn't stand on the field: a god weapon or a pet. */
interface Companion {
  readonly id: number;
  readonly isAttacker: boolean;
  readonly weapon?: FightGodWeaponVo;
}

export function companionOf({ attackerId: id, fightVo: fight }: FightSkillActionVo): Companion | null {
  // A side without a god weapon has a record with the id 0, which must not match.
  if (!id) return null;
  if (id === fight.attGodWeapon.id) return { id, isAttacker: true, weapon: fight.attGodWeapon };
  if (id === fight.defGodWeapon.id) return { id, isAttacker: false, weapon: fight.defGodWeapon };
  if (fight.attPetDic.has(id)) return { id, isAttacker: true };
  return fight.defPetDic.has(id) ? { id, isAttacker: false } : null;
}

export function playPreAttack({ id, isAttacker, weapon }: Companion, then: () => void): void {
  if (weapon) actionQuestions.playGodWeaponPreAttack(weapon, isAttacker, then);
  else actionQuestions.playPetPreAttack(id, isAttacker, then);
}
