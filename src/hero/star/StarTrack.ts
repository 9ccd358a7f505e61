/*
 * Keeps six star places, all built in the constructor, and afterwards shows, moves and repaints
 * them from a star config. `showStars` lays out the row and its twinkles, while `showBar` sets the
 * bar and the glow on it. The fields `progress` and `glow` remember what is on screen, so a
 * repeated call with the same config leaves a running animation alone. `middleOf` reads the
 * positions that `showStars` has set, so it needs that call first.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { Effect } from '#ui/effect/Effect';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { type HeroStarConfigVo, STEPS_A_STAR } from '../config/growth';
import { addImage } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';

/**
 * The bar is full one step before the star, because the last step makes the star itself: with six
 * steps to a star, five fill the bar.
 */
export const FULL_BAR = STEPS_A_STAR - 1;
const MOST_STARS = 6;
const STAR = 48;
const PITCH = 54;
const TWINKLE = 7105001;
const GLOW = { id: 5050, y: 11 };
/** The effects of a full bar at the stages that have their own colour. */
const GLOWS: Readonly<Record<number, typeof GLOW | undefined>> = { 2: { id: 10011, y: 12 }, 3: { id: 10013, y: 12 } };

/** A hero's progress: his whole stars, and a bar with the steps towards the next one. */
export class StarTrack {
  private readonly bar: UIProgressBar;
  private readonly stars: { readonly place: Container; readonly image: Image; readonly twinkle: LoopingEffect }[];
  /**
   * It starts at 0, so a first `showBar` with nothing filled leaves the bar untouched.
   */
  private progress = 0;
  private glow: { readonly id: number; readonly effect: Effect } | null = null;

  constructor(
    private readonly starGroup: Group,
    filling: Image,
    groove: Image,
  ) {
    this.bar = UIManager.createProgressBar(filling, groove);
    this.stars = Array.from({ length: MOST_STARS }, () => {
      const place = starGroup.addChild(new Container());
      const image = addImage(place, [0, 0, STAR, STAR]);
      const twinkle = new LoopingEffect(TWINKLE, (effect) => {
        // Random first frames keep the stars from twinkling in unison.
        effect.randomStartFrame = true;
        effect.showEffect(STAR / 2, STAR / 2, place);
      });
      return { place, image, twinkle };
    });
  }

  showStars({ emptyStar, starNum, stage }: HeroStarConfigVo): void {
    // Centres the row. With a width of 400 and 5 places, the row takes 48 + 4 × 54 = 264, so it
    // starts at 68.
    const left = (this.starGroup.width - STAR - PITCH * (emptyStar - 1)) / 2;
    this.stars.forEach(({ place, image, twinkle }, at) => {
      place.visible = at < emptyStar;
      place.x = left + PITCH * at;
      image.source = at < starNum ? UrlManager.getHeroBigStarSource(stage) : 'heroStar_json.heroStar_place_png';
      twinkle.shown = at < starNum;
    });
  }

  /** The bar is also full at the highest star. */
  showBar({ starLv, quality, progress, stage }: HeroStarConfigVo, animate = false): void {
    const filled = starLv >= HeroManager.getInstance().getHeroStarMaxLvByQuality(quality) ? FULL_BAR : progress;
    // Setting the same value again would stop the bar's present animation.
    if (filled !== this.progress) this.bar.setValue(filled, FULL_BAR, animate);
    this.progress = filled;
    // This tests `progress`, not `filled`: a bar that is full just because the hero has the
    // highest star gets no glow.
    if (progress === FULL_BAR) this.addMaxProgressEffect(stage);
    else this.removeGlow();
  }

  /** The middle of a star in the page's coordinates. Stars are counted from 1. */
  middleOf(starNum: number): Point {
    const { x, y } = this.starGroup;
    return { x: x + (this.stars[starNum - 1]?.place.x ?? 0) + STAR / 2, y: y + STAR / 2 };
  }

  stopEffects(): void {
    for (const { twinkle } of this.stars) twinkle.shown = false;
    this.removeGlow();
  }

  private addMaxProgressEffect(stage: number): void {
    const { id, y } = GLOWS[stage] ?? GLOW;
    // Stages without an entry in `GLOWS` share one id, so a change between them doesn't restart
    // the effect.
    if (this.glow?.id === id) return;
    this.removeGlow();
    this.glow = { id, effect: Effect.createEffect(id) };
    this.glow.effect.showEffect(187, y, this.bar);
  }

  private removeGlow(): void {
    this.glow?.effect.reset();
    this.glow = null;
  }
}
