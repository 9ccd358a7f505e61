/*
 * Provides the common part of the hero cards: it fills pictures, name and power from a hero and
 * keeps a looping effect in step with him. The list hands a row to drawRow, which passes it to
 * updateView; that stores the hero, draws him and ends with updateEffects. The stored hero is the
 * shared state from which active and reset decide the effect anew.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { armIconOf, isGolden, typeIconOf } from './heroLooks';

const GOLDEN_EFFECT = 7011;
/** The width for which the effect was drawn. Wider cards enlarge it. */
const EFFECT_WIDTH = 150;

/** The base of all hero cards: half of his figure in a frame, his name, kind and power. */
export abstract class HeroCard extends BaseItemRenderer<HeroVo | null> {
  gHeroImg: Image;
  gBorder: Image;
  gTypeIcon: Image;
  gArmTypeIcon: Image;
  gNameTxt: Label;
  gFightTxt: Label;
  protected gHeroVo: HeroVo | null;
  private gHeroEffect: LoopingEffect;

  protected override configUI(): void {
    this.gHeroVo = null;
    this.gHeroEffect = new LoopingEffect(GOLDEN_EFFECT, (effect) => {
      const { x, y, width, height } = this.gBorder;
      // A border 180 wide scales the effect by 180 / 150 = 1.2, in both directions.
      effect.scale.set(width / EFFECT_WIDTH);
      effect.showEffect(x + width / 2, y + height / 2, this, this.getChildIndex(this.gBorder));
    });
  }

  /**
   * An empty row draws nothing and leaves the card as it was; call reset to clear the pictures.
   */
  protected override drawRow(hero: HeroVo | null): void {
    if (hero) this.updateView(hero);
  }

  get heroVo(): HeroVo | null {
    return this.gHeroVo;
  }

  updateView(hero: HeroVo): void {
    this.gHeroVo = hero;
    const config = hero.heroConfigVo;
    // The hero is stored even when his config is absent, but then none of the base's parts are
    // redrawn. Overrides still run their own lines after this return.
    if (!config) return;
    this.gNameTxt.text = config.name;
    paintName(this.gNameTxt, hero.quality);
    this.gFightTxt.text = `${HeroManager.getInstance().getShownFight(hero)}`;
    this.gHeroImg.loadByURL(UrlManager.getHeroImageUrl(config.headpic));
    this.gBorder.loadByURL(UrlManager.getHeroQualityBorderUrl(hero.quality));
    this.gTypeIcon.source = typeIconOf(config.type);
    this.gArmTypeIcon.source = armIconOf(config.armType);
    this.updateEffects();
  }

  showHeroEffect(): void {
    this.gHeroEffect.shown = true;
  }

  closeHeroEffect(): void {
    this.gHeroEffect.shown = false;
  }

  /**
   * Leaving the stage ended the effect, so it must be decided again from the stored hero on
   * return.
   */
  override active(): void {
    super.active();
    this.updateEffects();
  }

  override deActive(): void {
    super.deActive();
    this.closeHeroEffect();
  }

  reset(): void {
    this.gHeroVo = null;
    for (const picture of [this.gHeroImg, this.gBorder, this.gTypeIcon, this.gArmTypeIcon]) picture.reset();
    this.updateEffects();
  }

  /**
   * Subclasses with effects of their own extend this and call super. It also runs with a null
   * hero, after reset.
   */
  protected updateEffects(): void {
    this.gHeroEffect.shown = isGolden(this.gHeroVo);
  }
}
