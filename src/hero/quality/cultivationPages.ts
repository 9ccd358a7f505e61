import type { PageClass } from '#ui/window/PopTabPanel';

/**
 * The pages of the cultivation window by `HeroUpgradeQualityPanelTab`, each set from its feature's `register.ts`.
 * A page has the window's coordinates, and the room from y 128 to 1065. It is shown and active by the time that
 * `OPEN_HERO_UPGRADE_QUALITY_PANEL` returns, and its `show` gets that event's `params`.
 */
export const cultivationPages: Record<number, PageClass | undefined> = {};
