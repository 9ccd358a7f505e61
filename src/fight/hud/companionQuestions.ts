/** How a god weapon, or a form that it has taken on, shows itself. Both are effects. */
export interface GodWeaponLook {
  readonly modelId: number;
  /** 0: the usual one. */
  readonly preAtkEffId: number;
}

/** As callers name the sides of those who fight from beyond the field. */
export const CompanionSide = { ATTACK: 1, DEFENCE: 2 } as const;

const PLAIN_SWORD: GodWeaponLook = { modelId: 7203001, preAtkEffId: 0 };

export const companionQuestions = {
  /**
   * With a `changeId` above 0 that form's; null for one that the tables don't have.
   * @awaits god weapons
   */
  godWeaponLook: (_godWeaponId: number, _changeId: number): GodWeaponLook | null => PLAIN_SWORD,
};
