/*
 * Draws a hero's head whose frame, background, name colour and effect follow the quality set by
 * `showQuality`, so a step can be shown before it is taken. A soul icon lies on top, and the
 * caller can hide it.
 */
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { paintName } from '#ui/item/paintName';
import { HeroHeadBaseView } from '../head/HeroHeadBaseView';
import { addImage } from '../head/heroLooks';

/** A hero's head, shown in any quality. */
export class HeroUpgradeQualityHeadView extends HeroHeadBaseView {
  private gSoulIcon: Image;

  protected override configUI(): void {
    super.configUI();
    this.isShowEmBattleId = false;
    this.gSoulIcon = addImage(this, [120, -10], 'skin_icon_json.skin_icon_103_png');
  }

  /** Set this after the hero. */
  set showQuality(quality: number) {
    this.gQualityBg.loadByURL(this.frameOf(quality));
    this.gQualityHeadBg.loadByURL(UrlManager.geHeroHeadQualityBgUrl(quality));
    paintName(this.gNameTxt, quality);
    // The effect is closed for other qualities, because the same view may have shown a golden hero
    // before.
    if (quality === ColorType.GOLDEN) this.showHeroEffect();
    else this.closeHeroEffect();
  }

  set showSoulIcon(value: boolean) {
    this.gSoulIcon.visible = value;
  }

  protected override get showsInColour(): boolean {
    return true;
  }
}
