/*
 * Draws a hero's card for pickers, adding stars, camp, a progress bar and a second looping effect
 * to what the base card shows. A hero enters through updateView, which fills the base parts first
 * and then looks up the star row that decides the star line and the height of the band behind the
 * power. The effects follow the stored hero through updateEffects, which the base calls whenever
 * the hero or the card's activity changes.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import type { HeroStarConfigVo } from '../config/growth';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { HeroCard } from './HeroCard';
import { campIconOf, hasFlownUp } from './heroLooks';
import { STAR_PITCH, StarLine } from './StarLine';

const FLY_UP_EFFECT = 7102003;
/**
 * The band's heights without and with a row of stars.
 */
const FIGHT_BAND = { plain: 26, underStars: 40 };

/** A hero's card in a picker. It is 176 × 252. */
export class ComSelectHeroItem extends HeroCard {
  gFightTxtBg: Image;
  gStarBg: Image;
  gGroupStar: Group;
  gCountryIcon: Image;
  gProgressBar: Image;
  gProgressBarBg: Image;
  /** Hidden here. Modes in which a hero's losses are lasting show these two. */
  gDeathImg: Image;
  gHpProgress: UIProgressBar;
  private gStars: StarLine;
  private gFlyUpEffect: LoopingEffect;

  constructor(skinName = 'skins.ComSelectHeroItem') {
    super(skinName);
  }

  protected override configUI(): void {
    super.configUI();
    this.gHpProgress = UIManager.createProgressBar(this.gProgressBar, this.gProgressBarBg);
    this.gHpProgress.visible = false;
    this.gStars = new StarLine(this.gGroupStar);
    // The callback reads the card's size when the effect is shown. At 176 × 252 the centre is 88,
    // 126.
    this.gFlyUpEffect = new LoopingEffect(FLY_UP_EFFECT, (effect) => {
      effect.showEffect(this.width / 2, this.height / 2, this, this.getChildIndex(this.gBorder));
    });
  }

  /**
   * Filters out the hidden stars of the line and builds a new array at each call, so changing the
   * result doesn't alter the line.
   */
  get gStarList(): readonly Image[] {
    return this.gStars.stars.filter(({ visible }) => visible);
  }

  override updateView(hero: HeroVo): void {
    super.updateView(hero);
    this.gStarBg.source = `hero_json.hero_quality_star_bg_${hero.quality}_png`;
    this.gCountryIcon.source = hero.heroConfigVo && campIconOf(hero.heroConfigVo.belongCamp);
    // A mode may have shown the bar for the previous hero, so each update hides it again. Show it
    // after this call, not before.
    this.gHpProgress.visible = false;
    this.updateStar(HeroManager.getInstance().getStarConfig(hero.quality, hero.star));
  }

  /**
   * No row counts as no stars of stage 1: the star background is hidden and the band is 26 high. A
   * row with 3 stars makes the group 3 × STAR_PITCH wide and the band 40 high.
   */
  updateStar(row: Pick<HeroStarConfigVo, 'starNum' | 'stage'> | null): void {
    const { starNum = 0, stage = 1 } = row ?? {};
    this.gStars.show(starNum, UrlManager.getHeroSmallStarSource3(stage));
    this.gGroupStar.width = STAR_PITCH * starNum;
    this.gStarBg.visible = starNum > 0;
    this.gFightTxtBg.height = starNum > 0 ? FIGHT_BAND.underStars : FIGHT_BAND.plain;
  }

  showFlyUpEffect(): void {
    this.gFlyUpEffect.shown = true;
  }

  closeFlyUpEffect(): void {
    this.gFlyUpEffect.shown = false;
  }

  override deActive(): void {
    super.deActive();
    this.closeFlyUpEffect();
  }

  override reset(): void {
    super.reset();
    this.gCountryIcon.reset();
    this.updateStar(null);
  }

  /**
   * Overrides the base's hook, so reset also ends this effect: by then the hero is null.
   */
  protected override updateEffects(): void {
    super.updateEffects();
    this.gFlyUpEffect.shown = hasFlownUp(this.gHeroVo);
  }
}
