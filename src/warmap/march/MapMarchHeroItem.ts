/*
 * Fills one cell with a hero or hides its content. Cells are used again when the army changes, so
 * `setData` sets each picture, text and bar value anew for a hero that has a config.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { armIconOf, typeIconOf } from '#hero/head/heroLooks';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { amountsWithin } from '#ui/item/countText';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';

/**
 * Just the fields read here, so a caller needs no complete `HeroVo`.
 */
type ShownHero = Pick<HeroVo, 'heroConfigVo' | 'quality' | 'level' | 'fight' | 'leftBingli' | 'totalHp'>;

/** One of the six places of a marching army. */
export class MapMarchHeroItem extends BaseContainer {
  gContent: Group;
  gImgHero: Image;
  gImgBorder: Image;
  gImgType: Image;
  gImgArm: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtFight: Label;
  gTxtTroops: Label;
  gBar: ProgressBar;

  constructor() {
    super('skins.mapMarchHeroItem');
  }

  setData(hero: ShownHero | null): void {
    const config = hero?.heroConfigVo;
    // A hero without a config is treated like an empty place. The old pictures stay in the hidden
    // group until the next hero overwrites them.
    this.gContent.visible = !!config;
    if (!config) return;
    this.gImgHero.loadByURL(UrlManager.getHeroImageUrl(config.headpic));
    this.gImgBorder.loadByURL(UrlManager.getHeroQualityBorderUrl(hero.quality));
    this.gImgType.source = typeIconOf(config.type);
    this.gImgArm.source = armIconOf(config.armType);
    this.gTxtName.text = config.name;
    paintName(this.gTxtName, hero.quality);
    this.gTxtLevel.text = hero.level + LanguageUtil.getLanguage(TEXT_LEVEL_UNIT);
    // The detail window adds up the same `getShownFight` values, so its total agrees with the
    // cells.
    this.gTxtFight.text = `${HeroManager.getInstance().getShownFight(hero)}`;
    const { gBar, gTxtTroops } = this;
    gTxtTroops.text = amountsWithin(gBar.width, gTxtTroops.size, hero.leftBingli, hero.totalHp);
    // Set before the value, so that the new troops aren't held against the last hero's total.
    this.gBar.maximum = hero.totalHp;
    this.gBar.value = hero.leftBingli;
  }
}
