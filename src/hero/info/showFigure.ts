import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { ImageFront } from '#ui/text/ImageFront';
import type { HeroVo } from '../own/HeroVo';

const FIGHT_FONT = 'font_fightHero';
const FIGHT_SPACING = -5;

interface Painting {
  readonly gHeroImg: Image;
  readonly gCampIcon: Image;
  readonly gFightTxt: ImageFront;
}

/** Draws the upper part that the windows of the player's heroes and of other players' heroes share. */
export function showFigure({ gHeroImg, gCampIcon, gFightTxt }: Painting, hero: HeroVo, fight: number): void {
  const { headpic = 0, belongCamp = 0 } = hero.heroConfigVo ?? {};
  gHeroImg.source = UrlManager.getHeroTransParentImageUrl(headpic);
  gCampIcon.source = `hero_json.hero_bigCampIcon_${belongCamp}_png`;
  gFightTxt.setText(fight, FIGHT_FONT, FIGHT_SPACING);
}
