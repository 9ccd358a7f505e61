import type { PageClass } from '#ui/window/PopTabPanel';

/**
 * The pages of the cultivation window by `HeroUpgradeQualityPanelTab`. Each feature sets its page in `register.ts`. A
 * page's coordinates are those of the window, and its area reaches from y 128 to 1065. When
 * `OPEN_HERO_UPGRADE_QUALITY_PANEL` returns, the page is active, and its `show` has got the event's `params`.
 */
export const cultivationPages: Record<number, PageClass | undefined> = {};
