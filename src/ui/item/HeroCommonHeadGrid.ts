import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '../base/BaseContainer';
import type { Label } from '../text/Label';
import { type HeroLooks, heroQuestions } from './heroQuestions';
import { paintName } from './paintName';

const FRAME = 104;
const TEXT = { level: 18, name: 20, least: 18 };
/** The stars are at the side of the frame. Above the level, they would cover the hero's mouth. */
const STARS = { pitch: 13, bottom: 97 };
/** How far the background of the level reaches below the frame. */
const OVERHANG = 1;

/**
 * A hero in an army. The record can be one of the player's heroes, or have only what the server sends about another
 * player's hero.
 */
interface HeroInArmy {
  readonly heroConfigVo: HeroLooks | null;
  readonly quality: number;
  readonly level: number;
  readonly star: number;
}

/** The head of a hero in formations and reports, with his level and stars. It can also show an empty place. */
export class HeroCommonHeadGrid extends BaseContainer {
  gGroupHero: Group;
  gImgNoHero: Image;
  gImgHero: Image;
  gImgBorder: Image;
  gImgCampIcon: Image;
  gImgArmyTypeIcon: Image;
  gTxtName: Label;
  gTxtLv: Label;
  gImgLvBg: Image;
  gStarBg: DisplayObject;
  gGroupStar: Group;
  private gData?: HeroInArmy | null;
  private hidesName?: boolean;
  private hidesArmyType?: boolean;
  private hidesCamp?: boolean;
  private shade?: number;
  private shownScale?: number;

  constructor() {
    super('skins.heroCommonHeadGrid');
    this.data = null;
  }

  get data(): HeroInArmy | null {
    return this.gData ?? null;
  }

  /** Null shows an empty place. */
  set data(hero: HeroInArmy | null) {
    this.gData = hero;
    const looks = hero?.heroConfigVo ?? null;
    this.gGroupHero.visible = looks !== null;
    this.gImgNoHero.visible = looks === null;
    if (!hero || !looks) return;
    this.gImgHero.loadByURL(UrlManager.getHeroHeadIconUrl(looks.headpic));
    this.gImgBorder.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(hero.quality));
    this.gImgCampIcon.source = `hero_json.hero_campIcon_${looks.belongCamp}_png`;
    this.gImgArmyTypeIcon.source = `hero_json.hero_armType_${looks.armType}_png`;
    this.gTxtName.text = looks.name;
    this.gTxtName.size = this.readable(TEXT.name);
    paintName(this.gTxtName, hero.quality);
    this.showLevel(hero.level);
    this.showStars(hero);
    this.updateParts();
  }

  setData(heroId: number, level: number, quality: number, star: number): void {
    this.data = heroId > 0 ? { heroConfigVo: heroQuestions.looksOf(heroId), level, quality, star } : null;
  }

  /**
   * The scale at which the row shows this head. If it is small, the texts get larger to stay readable. Set this before
   * `data`.
   */
  set shownAt(scale: number) {
    this.shownScale = scale;
  }

  set showName(value: boolean) {
    this.hidesName = !value;
    this.updateParts();
  }

  set showArmyType(value: boolean) {
    this.hidesArmyType = !value;
    this.updateParts();
  }

  set showCamp(value: boolean) {
    this.hidesCamp = !value;
    this.updateParts();
  }

  /** The colour that tints the hero's picture, for example if he is away or dead. */
  set headTint(value: number) {
    this.shade = value;
    this.updateParts();
  }

  private updateParts(): void {
    // An empty place has no name, icons or picture.
    if (!this.gGroupHero.visible) return;
    this.gTxtName.visible = !this.hidesName;
    this.gImgArmyTypeIcon.visible = !this.hidesArmyType;
    this.gImgCampIcon.visible = !this.hidesCamp;
    this.gImgHero.tint = this.shade ?? 0xffffff;
  }

  private readable(size: number): number {
    return Math.max(size, Math.ceil(TEXT.least / (this.shownScale ?? 1)));
  }

  /** Shows the level at the lower edge of the frame, where it doesn't cover the face. */
  private showLevel(level: number): void {
    const { gTxtLv, gImgLvBg } = this;
    gTxtLv.visible = level > 0;
    gImgLvBg.visible = level > 0;
    if (!level) return;
    gTxtLv.size = this.readable(TEXT.level);
    gTxtLv.text = LanguageUtil.getLanguage(TEXT_LEVEL, level);
    gImgLvBg.width = gTxtLv.textWidth + 12;
    gImgLvBg.height = gTxtLv.size + 2;
    gImgLvBg.position.set((FRAME - gImgLvBg.width) / 2, FRAME - gImgLvBg.height + OVERHANG);
    gTxtLv.position.set((FRAME - gTxtLv.textWidth) / 2, gImgLvBg.y + (gImgLvBg.height - gTxtLv.textHeight) / 2 - 1);
  }

  private showStars({ quality, star }: HeroInArmy): void {
    const { starNum, stage } = (quality && star && heroQuestions.starsOf(quality, star)) || { starNum: 0, stage: 0 };
    this.gGroupStar.visible = this.gStarBg.visible = starNum > 0;
    this.gStarBg.height = starNum * STARS.pitch + 4;
    this.gStarBg.y = STARS.bottom - this.gStarBg.height;
    this.gGroupStar.children.forEach((image, i) => {
      image.visible = i < starNum;
      if (image.visible) (image as Image).source = UrlManager.getHeroSmallStarSource3(stage);
    });
  }
}
