import type { HeroBaseTabView } from './HeroBaseTabView';

export type HeroPageClass = new () => HeroBaseTabView;

const pages = new Map<number, HeroPageClass | null>();

/**
 * Brings the page of one of `PanelTabType`, from a `register.ts`. The window knows the tab's label, lock and red dot,
 * and shows no tab without a page.
 */
export function registerHeroPage(tab: number, Page: HeroPageClass | null): void {
  pages.set(tab, Page);
}

export function heroPageOf(tab: number): HeroPageClass | null {
  return pages.get(tab) ?? null;
}
