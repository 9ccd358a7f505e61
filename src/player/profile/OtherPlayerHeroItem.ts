/*
 * Draws one hero of another player as a card in a list. configUI prepares the star line and two
 * looping effects, which stay off until a hero needs them. drawRow hands the hero to updateView,
 * which looks up the hero's config and star config, fills the texts and pictures and switches the
 * effects. deActive switches both effects off again.
 */
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { armIconOf, campIconOf, typeIconOf } from '#hero/head/heroLooks';
import { STAR_PITCH, StarLine } from '#hero/head/StarLine';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import type { OtherPlayerHeroVo } from './OtherPlayerInfoVo';

const GOLDEN_EFFECT = 7011;
const FLOWN_UP_EFFECT = 7013;
/** The card's width at which the golden effect needs no scaling. */
const EFFECT_WIDTH = 150;

export class OtherPlayerHeroItem extends BaseItemRenderer<OtherPlayerHeroVo> {
  gHeroImg: Image;
  gBorder: Image;
  gTypeIcon: Image;
  gArmTypeIcon: Image;
  gCampIcon: Image;
  gStarPlace: Group;
  gNameTxt: Label;
  gLevelTxt: Label;
  gFightTxt: Label;
  private gStars: StarLine;
  private gGolden: LoopingEffect;
  private gFlownUp: LoopingEffect;

  constructor() {
    super('skins.otherPlayerHeroItem');
  }

  protected override configUI(): void {
    this.gStars = new StarLine(this.gStarPlace);
    this.gGolden = new LoopingEffect(GOLDEN_EFFECT, (effect) => {
      // The effect is scaled with the card: a width of 180 gives 180 / 150 = 1.2. The border's
      // child index is looked up when the effect is shown, to place it in the drawing order.
      effect.scale.set(this.width / EFFECT_WIDTH);
      effect.showEffect(this.width / 2, this.height / 2, this, this.getChildIndex(this.gBorder));
    });
    this.gFlownUp = new LoopingEffect(FLOWN_UP_EFFECT, (effect) => {
      effect.scale.set(0.45, 0.2);
      // The effect is centred on the star line, whose middle is half a star pitch below the top of
      // gStarPlace.
      effect.showEffect(this.width / 2, this.gStarPlace.y + STAR_PITCH / 2, this, this.getChildIndex(this.gBorder));
    });
  }

  protected override drawRow(hero: OtherPlayerHeroVo): void {
    this.updateView(hero);
  }

  /**
   * Being public, this can also fill a card that does not belong to a list.
   */
  updateView({ tid, quality, star, level, fight }: OtherPlayerHeroVo): void {
    const heroes = HeroManager.getInstance();
    const config = heroes.getHeroConfigData(tid);
    // Nearly everything below needs the config, so a hero with an unknown tid leaves the card
    // untouched.
    if (!config) return;
    // A missing star config counts as no stars, stage 0 and not flown up, so the card is still
    // drawn.
    const { starNum = 0, stage = 0, isFlyUp = false } = heroes.getStarConfig(quality, star) ?? {};
    this.gNameTxt.text = config.name;
    paintName(this.gNameTxt, quality);
    this.gLevelTxt.text = LanguageUtil.getLanguage(TEXT_LEVEL, level);
    this.gFightTxt.text = fight;
    this.gHeroImg.loadByURL(UrlManager.getHeroImageUrl(config.headpic));
    this.gBorder.loadByURL(UrlManager.getHeroQualityBorderUrl(quality));
    this.gTypeIcon.source = typeIconOf(config.type);
    this.gArmTypeIcon.source = armIconOf(config.armType);
    this.gCampIcon.source = campIconOf(config.belongCamp);
    this.gStars.show(starNum, UrlManager.getHeroSmallStarSource3(stage));
    // Centres the stars by taking the line as one pitch per star: 3 stars leave (width - 3 *
    // STAR_PITCH) / 2 on the left.
    this.gStarPlace.x = (this.width - STAR_PITCH * starNum) / 2;
    // Both effects are set for every hero and not only switched on, since the card may have shown
    // another hero before.
    this.gGolden.shown = quality === ColorType.GOLDEN;
    this.gFlownUp.shown = !!isFlyUp;
  }

  override deActive(): void {
    super.deActive();
    // The next updateView turns the effects on again if its hero calls for them.
    this.gGolden.shown = false;
    this.gFlownUp.shown = false;
  }
}
