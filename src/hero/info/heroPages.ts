import { HeroUpgrades } from '../own/HeroUpgrades';
import type { HeroVo } from '../own/HeroVo';
import type { HeroBaseTabView } from './HeroBaseTabView';

type HeroPageClass = new () => HeroBaseTabView;

type Mark = (hero: HeroVo) => boolean;

const pages = new Map<number, HeroPageClass | null>();
const marks = new Map<number, Mark[]>();

/**
 * Adds the page for a tab (`PanelTabType`). Call this in a `register.ts`. The window knows the tab's text and its lock;
 * it shows only tabs that have a page.
 */
export function registerHeroPage(tab: number, Page: HeroPageClass | null): void {
  pages.set(tab, Page);
}

/** Adds a condition under which the page's tab has a red dot. */
export function markHeroPage(tab: number, isMarked: Mark): void {
  marks.set(tab, [...(marks.get(tab) ?? []), isMarked]);
}

/** Adds a condition under which a hero in a team has a red dot. The page's tab gets the dot too. */
export function markHeroAndPage(tab: number, isMarked: Mark): void {
  HeroUpgrades.dots.push(isMarked);
  markHeroPage(tab, isMarked);
}

export function isHeroPageMarked(tab: number, hero: HeroVo): boolean {
  return marks.get(tab)?.some((isMarked) => isMarked(hero)) ?? false;
}

export function heroPageOf(tab: number): HeroPageClass | null {
  return pages.get(tab) ?? null;
}
