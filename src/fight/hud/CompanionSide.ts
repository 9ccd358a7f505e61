/** As callers name the sides of those who fight from beyond the field. */
export const CompanionSide = { ATTACK: 1, DEFENCE: 2 } as const;
