/*
 * Fills the card for a new hero and closes it after ten seconds unless a tap does so first. `show`
 * in `NewHeroShow` opens the window and then calls `updateView`, which loads the frame by quality,
 * starts the countdown and writes the hero's data. `deActive` undoes this before the base class
 * ends the effects and reports the end.
 */
import { ColorType } from '#core/color/ColorType';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { HeroVo } from '../own/HeroVo';
import { NewHeroShow } from './NewHeroShow';
import { grandPictures } from './showLooks';

const TEXT_CLOSES_IN = 43009;
const SECONDS = 10;
/** The number before the effects of light around the card. Add the hero's quality. */
const BORDER_EFFECTS = 2023;

/** Presents a hero below purple quality on a card, which closes by itself. */
export class HeroNewTipsPanel extends NewHeroShow {
  gImgGround: Image;
  gTopTitleImg: Image;
  gBorderImg: Image;
  gCampIconBg: Image;
  gHeroImg: Image;
  gHeroTypeIcon: Image;
  gCampIcon: Image;
  gImgArmType: Image;
  gHeroNameTxt: Label;
  gTimeLabel: Label;
  /** The number is the attribute type of the aptitude. */
  gPropertyTxt_1: Label;
  gPropertyTxt_2: Label;
  gPropertyTxt_3: Label;

  constructor() {
    super('skins.heroNewTipsPanel', 1000);
  }

  protected updateView(hero: HeroVo, quality: number): void {
    // Picture addresses and effect ids need a whole number. A quality of 3.5 gives grade 3 and the
    // effect 2023 + 3 = 2026, while the name's colour below is still chosen by 3.5.
    const grade = Math.floor(quality);
    // The background of the larger presentation is used here too, in a dimmer light. It is already loaded.
    this.gImgGround.loadByURL(grandPictures(ColorType.PURPLE).gImgBg);
    this.gTopTitleImg.loadByURL(UrlManager.getHeroNewTipsTitleBgUrl(grade));
    this.gBorderImg.loadByURL(UrlManager.getHeroNewTipsBorderBgUrl(grade));
    this.gCampIconBg.loadByURL(UrlManager.getHeroNewTipsCampBorderBgUrl(grade));
    this.makeEffect(BORDER_EFFECTS + grade).showEffect(320, 505, this);
    const write = (seconds: number) => LanguageUtil.getLanguage(TEXT_CLOSES_IN, seconds);
    // The end is a point in time, not a duration: the client's time now plus 10.
    countDown(this.gTimeLabel, GameManager.getInstance().clientTime + SECONDS, write, () => this.close());
    const row = hero.heroConfigVo;
    // The countdown already runs here, so a window for a hero without a configuration still closes
    // by itself.
    if (!row) return;
    this.gHeroNameTxt.htmlText = HtmlUtil.color(row.name, ColorUtil.getPropColor(quality));
    this.gHeroImg.loadByURL(UrlManager.getHeroTransParentImageUrl(row.headpic));
    // The digits before the value belong to the picture's name: type 2 gives
    // `hero_typeIcon_102_png`, and arm type 3 below gives `hero_armType_13_png`.
    this.gHeroTypeIcon.source = `hero_json.hero_typeIcon_10${row.type}_png`;
    this.gCampIcon.source = `hero_json.hero_campIcon_10${row.belongCamp}_png`;
    this.gImgArmType.source = `hero_json.hero_armType_1${row.armType}_png`;
    // The aptitudes come from the hero, not from his configuration row.
    this.gPropertyTxt_1.text = `${hero.attackAptitude}`;
    this.gPropertyTxt_2.text = `${hero.defenseAptitude}`;
    this.gPropertyTxt_3.text = `${hero.hpAptitude}`;
  }

  override deActive(): void {
    // A tap can close the window before the ten seconds are over. Without this, the countdown
    // would go on and call `close` again.
    stopCountDown(this.gTimeLabel);
    const { gImgGround, gTopTitleImg, gBorderImg, gCampIconBg, gHeroImg } = this;
    // These are the pictures that `updateView` loads by address. The icons set through `source`
    // aren't reset here.
    for (const picture of [gImgGround, gTopTitleImg, gBorderImg, gCampIconBg, gHeroImg]) picture.reset();
    super.deActive();
  }
}
