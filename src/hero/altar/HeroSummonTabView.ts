/*
 * Fills a tab page with a background picture and a row of items that `amountsOf` makes from the
 * summon configs. Both are set anew on each `show`, so the page keeps no data of its own.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { amountsOf } from '#items/prop/amounts';
import { PopTabView } from '#ui/base/PopTabView';
import type { PropRow } from '#ui/item/PropRow';
import { HeroAltarManager } from './HeroAltarManager';

/** Lists the price of each of the altar's summons. */
export class HeroSummonTabView extends PopTabView {
  gImgBg: Image;
  gCosts: PropRow;

  constructor() {
    super('skins.heroSummonTabView');
  }

  override show(): void {
    const summons = HeroAltarManager.getInstance().getHeroSummonConfigList();
    this.gImgBg.loadByURL(UrlManager.getHeroRebirthBg());
    this.gCosts.show(amountsOf(summons));
  }
}
