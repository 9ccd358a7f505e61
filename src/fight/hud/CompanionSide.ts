/** The numbers of the two sides in calls about god weapons and pets. */
export const CompanionSide = { ATTACK: 1, DEFENCE: 2 } as const;
