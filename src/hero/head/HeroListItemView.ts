/*
 * Adds the level to the card that `HeroCard` draws. `updateView` lets the base class take the hero
 * first and then writes the level text, and `msgVo` hands out the base class's hero, which may be
 * null.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import type { Label } from '#ui/text/Label';
import type { HeroVo } from '../own/HeroVo';
import { HeroCard } from './HeroCard';

/** A hero's large card with his level. It is 204 × 284. */
export class HeroListItemView extends HeroCard {
  gLevelTxt: Label;

  constructor() {
    super('skins.heroListItem');
  }

  get msgVo(): HeroVo | null {
    return this.gHeroVo;
  }

  override updateView(hero: HeroVo): void {
    super.updateView(hero);
    this.gLevelTxt.text = LanguageUtil.getLanguage(TEXT_LEVEL, hero.level);
  }
}
