/*
 * Hands a hero, or null, to the common head as its `data`.
 */
import type { HeroVo } from '#hero/own/HeroVo';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';

export class MapHeroHeadView extends HeroCommonHeadGrid {
  updateHeadView(hero: HeroVo | null): void {
    this.data = hero;
  }
}
