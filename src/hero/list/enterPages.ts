import type { PageClass } from '#ui/window/PopTabPanel';

export const HeroEnterTab = { OWNED: 0, MISSING: 1, GOD_WEAPON: 2, PET: 3 } as const;

interface EnterPage {
  /** It has the window's coordinates, and the room from y 148 to 1065. */
  readonly page: PageClass;
  /** Asked anew when the bag or the heroes change, and at `PET_UPDATE_RED_TIPS`. */
  readonly hasDot?: () => boolean;
}

/** By tab, set from the `register.ts` of god weapons and pets. */
export const heroEnterPages: Record<number, EnterPage | undefined> = {};
