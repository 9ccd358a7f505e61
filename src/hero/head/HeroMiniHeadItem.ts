/*
 * Shows a hero of a report from a plain record, so it doesn't ask whether the player owns him.
 * Heads are taken from a shared pool with `getItem`, filled with `setData` and emptied with
 * `reset`. The skin supplies the pictures and labels, and the troop bar is built on two of them.
 */
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import type { HeroMiniHeadItemVo } from './HeroMiniHeadItemVo';
import { armIconOf } from './heroLooks';

/** A small head with the number of the hero's troops, for reports. */
export class HeroMiniHeadItem extends BaseContainer {
  static readonly WIDTH = 108;
  static readonly ITEM_LIST = new Pool(() => new HeroMiniHeadItem());

  gBorder: Image;
  gHeadImg: Image;
  gArmTypeIcon: Image;
  gLevelTxt: Label;
  gNameTxt: Label;
  gProgressBar: Image;
  gProgressBarBg: Image;
  private gTroops: UIProgressBar;

  constructor() {
    super('skins.HeroMiniHeadViewSkin');
    // The bar wraps two images of the skin, so it can be made only after `super` has loaded that
    // skin.
    this.gTroops = UIManager.createProgressBar(this.gProgressBar, this.gProgressBarBg, 2, 0, 3, 3, 18);
  }

  static getItem(): HeroMiniHeadItem {
    return HeroMiniHeadItem.ITEM_LIST.take();
  }

  setData(hero: HeroMiniHeadItemVo | null): void {
    // Null leaves the head as it is. To empty it, call `reset`.
    if (!hero) return;
    this.gBorder.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(hero.quality));
    this.gHeadImg.loadByURL(UrlManager.getHeroHeadIconUrl(hero.headpic));
    this.gArmTypeIcon.source = armIconOf(hero.heroType);
    this.gLevelTxt.text = hero.lv + LanguageUtil.getLanguage(TEXT_LEVEL_UNIT);
    this.gNameTxt.text = hero.name;
    paintName(this.gNameTxt, hero.quality);
    this.gTroops.setValue(hero.soldiers, hero.maxSoldiers);
  }

  /**
   * Clears the two loaded pictures and the texts. The arm icon and the troop bar keep their last
   * state until the next `setData`, and the head isn't given back to `ITEM_LIST` here.
   */
  reset(): void {
    this.gBorder.reset();
    this.gHeadImg.reset();
    this.gLevelTxt.text = '';
    this.gNameTxt.text = '';
  }
}
