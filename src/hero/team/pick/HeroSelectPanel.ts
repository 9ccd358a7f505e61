/*
 * Offers heroes on `SelectHeroItemView` cards and sends the chosen one as `HERO_SELECT_ITEM`.
 * Listing, opening and closing come from the base class.
 */
import { EventName } from '#core/bus/EventName';
import { SelectHeroItemView } from '../../head/SelectHeroItemView';
import type { HeroVo } from '../../own/HeroVo';
import { HeroPicker } from './HeroPicker';

export class HeroSelectPanel extends HeroPicker {
  static readonly HERO_SELECT_ITEM = EventName.HERO_SELECT_ITEM;

  constructor() {
    super(SelectHeroItemView);
  }

  protected announce(hero: HeroVo): void {
    this.appDispatcher(HeroSelectPanel.HERO_SELECT_ITEM, hero);
  }
}
