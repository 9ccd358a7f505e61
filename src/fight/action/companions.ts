import type { FightSkillActionVo } from '../data/actionVos';
import type { FightGodWeaponVo } from '../data/companions';
import { CompanionSide } from '../hud/companionQuestions';
import { FightGodWeaponLay } from '../hud/FightGodWeaponLay';
import { FightPetLay } from '../hud/FightPetLay';

/** A caster who doesn't stand on the field: a god weapon, or else a pet. */
export interface Companion {
  readonly id: number;
  readonly isAttacker: boolean;
  readonly weapon?: FightGodWeaponVo;
}

export function companionOf({ attackerId: id, fightVo: fight }: FightSkillActionVo): Companion | null {
  // A side without a god weapon has one of id 0.
  if (!id) return null;
  if (id === fight.attGodWeapon.id) return { id, isAttacker: true, weapon: fight.attGodWeapon };
  if (id === fight.defGodWeapon.id) return { id, isAttacker: false, weapon: fight.defGodWeapon };
  if (fight.attPetDic.has(id)) return { id, isAttacker: true };
  return fight.defPetDic.has(id) ? { id, isAttacker: false } : null;
}

export function playPreAttack({ id, isAttacker, weapon }: Companion, then: () => void): void {
  const side = isAttacker ? CompanionSide.ATTACK : CompanionSide.DEFENCE;
  if (weapon) FightGodWeaponLay.getInstance().playPreAtkEffect(weapon.changeId, weapon.tId, side, then);
  else FightPetLay.getInstance().playPreAtkEffect(id, side, then);
}
