import type { PageClass } from '#ui/window/PopTabPanel';

export const HeroEnterTab = { OWNED: 0, MISSING: 1, GOD_WEAPON: 2, PET: 3 } as const;

interface EnterPage {
  /** The page. Its coordinates are those of the window, and its area reaches from y 148 to 1065. */
  readonly page: PageClass;
  /** Whether the tab has a red dot. Called after changes of the bag and of heroes, and after `PET_UPDATE_RED_TIPS`. */
  readonly hasDot?: () => boolean;
}

/** The pages by tab. God weapons and pets add theirs in their `register.ts`. */
export const heroEnterPages: Record<number, EnterPage | undefined> = {};
