// The full picture of a hero, which prison and beauty home show and animate.
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { type Tween, tween } from '#engine/time/tween';
import type { HeroConfigVo } from '#hero/config/configs';

const [WIDTH, HEIGHT] = [420, 760];
const SWING = { angle: 5, time: 70 };

export interface Portrait {
  /** In the skin, the picture's position is that of the hero's feet, around which he swings. */
  readonly gImgHero: Image;
  readonly gImgName: Image;
}

export function showPortrait({ gImgHero, gImgName }: Portrait, hero: HeroConfigVo | null, quality?: number): void {
  gImgHero.visible = gImgName.visible = !!hero;
  if (!hero) {
    gImgHero.reset();
    gImgName.reset();
    return;
  }
  gImgHero.loadByURL(UrlManager.getHeroTransParentImageUrl(hero.headpic));
  gImgHero.width = WIDTH;
  gImgHero.height = HEIGHT;
  gImgHero.pivot.set(WIDTH / 2, HEIGHT);
  gImgName.loadByURL(UrlManager.getHeroNameImgUrl(hero.headpic, quality ?? hero.quality));
}

export function shake(figure: Image): Tween<Image> {
  const { angle, time } = SWING;
  return tween(figure).to({ angle }, time).to({ angle: -angle }, time).to({ angle }, time).to({ angle: 0 }, time);
}
