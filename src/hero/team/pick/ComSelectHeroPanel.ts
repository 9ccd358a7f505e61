import { EventName } from '#core/bus/EventName';
import { ComSelectHeroItem } from '../../head/ComSelectHeroItem';
import type { HeroVo } from '../../own/HeroVo';
import { HeroPicker } from './HeroPicker';

/** The choice of heroes for the team window of the challenge modes. */
export class ComSelectHeroPanel extends HeroPicker {
  static readonly COM_HERO_SELECT_ITEM = EventName.COM_HERO_SELECT_ITEM;

  constructor() {
    super(ComSelectHeroItem);
  }

  protected announce(hero: HeroVo): void {
    this.appDispatcher(ComSelectHeroPanel.COM_HERO_SELECT_ITEM, hero);
  }
}
