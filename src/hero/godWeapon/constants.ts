/** The four ways to raise a weapon. `GODWEAPON_UPGRADE_SUCCESS` sends these numbers. */
export const GodWeaponTrack = { LEVEL: 1, SKILL: 2, REFINE: 3, CASTING: 4 } as const;
export type GodWeaponTrack = (typeof GodWeaponTrack)[keyof typeof GodWeaponTrack];

export const GodWeaponChangeTaskStatus = { INCOMPLETE: 0, CANRECEIVE: 1, HASGOT: 2 } as const;

export const WeaponRebirthMode = { PLAIN: 0, WITH_ITEM: 1 } as const;

export const WEAPON_REBIRTH_ITEM = 110118;
export const SIGNET_ITEM = 761520;
/** The system parameter with the power that one signet adds. */
export const SIGNET_FIGHT = 827;
/** The `activeType` of forms that the player earns by tasks. */
export const ACTIVE_BY_TASKS = 1;
