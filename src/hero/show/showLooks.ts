import { ColorType } from '#core/color/ColorType';
import { RESProxy } from '#core/res/RESProxy';
import { UrlManager } from '#core/url/UrlManager';

const TITLES: Readonly<Record<number, string | undefined>> = {
  [ColorType.PURPLE]: 'newHero_purpleTitle',
  [ColorType.RED]: 'newHero_redTitle',
  [ColorType.GOLDEN]: 'newHero_goldTitle',
};

/** The pictures of the larger presentation, by the names of their parts. */
export function grandPictures(quality: number) {
  const isPurple = quality === ColorType.PURPLE;
  const colour = isPurple ? 'blue' : 'red';
  return {
    gImgBg: UrlManager.getNewHeroBgUrl(isPurple ? 'newHero_purple_borderBg' : 'newHero_borderBg'),
    gBgRedTitleBg: UrlManager.getNewHeroTitleBg(isPurple ? 'newHero_purpleTitleBg' : 'newHero_redTitleBg'),
    gBgTitle: UrlManager.getNewHeroTitle(TITLES[quality] ?? 'newHero_yellowTitle'),
    gImgNameBg: UrlManager.getNewNameBg(isPurple ? 'blue' : 'orange'),
    gBgPole: UrlManager.getNewHeroPole(colour),
    gBgCloth: UrlManager.getNewHeroInfoBg(colour),
    gImgFight: UrlManager.getNewHeroFight(colour),
  };
}

/**
 * Loads the pictures and effects of the most frequent presentations in advance, so that a summon needn't wait for them.
 */
export function preloadShows(): void {
  for (const url of [
    UrlManager.getHeroNewTipsBorderBgUrl(ColorType.BLUE),
    UrlManager.getHeroNewTipsTitleBgUrl(ColorType.BLUE),
    ...Object.values(grandPictures(ColorType.PURPLE)),
  ]) {
    RESProxy.getInstance().getResByUrl(url);
  }
}
