import { HeroUpgrades } from '../own/HeroUpgrades';
import type { HeroVo } from '../own/HeroVo';
import type { HeroBaseTabView } from './HeroBaseTabView';

type HeroPageClass = new () => HeroBaseTabView;

type Mark = (hero: HeroVo) => boolean;

const pages = new Map<number, HeroPageClass | null>();
const marks = new Map<number, Mark[]>();

/**
 * Brings the page of one of `PanelTabType`, from a `register.ts`. The window knows the tab's label and lock, and shows
 * no tab without a page.
 */
export function registerHeroPage(tab: number, Page: HeroPageClass | null): void {
  pages.set(tab, Page);
}

/** Gives the page's tab a reason for its red dot. */
export function markHeroPage(tab: number, isMarked: Mark): void {
  marks.set(tab, [...(marks.get(tab) ?? []), isMarked]);
}

/** Gives a hero in the team a reason for his red dot, which also marks the tab of the page that deals with it. */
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
