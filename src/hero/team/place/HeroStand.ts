import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { Body } from '#fight/model/ModelConst';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { armIconOf, campIconOf } from '../../head/heroLooks';
import { HeroManager } from '../../own/HeroManager';
import { EmbattleLivething } from './EmbattleLivething';

const TEXT_LEVEL = 57002;
/** Riders need more room than foot soldiers, so their squad is smaller and stands further from the hero's head. */
const SQUAD = { riders: { scale: 0.5, step: 28 }, others: { scale: 0.62, step: 0 } };

/** The values of a hero that a line-up shows. He may belong to anybody. */
export interface StandingHero {
  readonly heroId: number;
  /** 0 for the quality in the hero's row. */
  readonly quality: number;
  readonly star: number;
  readonly level: number;
  readonly fight: number;
}

/** A hero on the battlefield, of either side: his round head with stars, his name and power, and his squad. */
export abstract class HeroStand extends BaseContainer {
  gItemGroup: Group;
  gGroundGroup: Group;
  gSoldierGroup: Group;
  gCircleBg: Image;
  gHeroImg: Image;
  gBorder: Image;
  gCampIcon: Image;
  gArmyTypeIcon: Image;
  gStarGroup: Group;
  gNameTxt: Label;
  gLevelTxt: Label;
  gFightTxt: Label;
  protected gEmbattleLiveThing: EmbattleLivething | null;

  protected override configUI(): void {
    this.touchChildren = false;
    this.touchArea = true;
    this.showHero(null);
  }

  updateStar(quality: number, star: number): void {
    const { starNum = 0, stage = 1 } = HeroManager.getInstance().getStarConfig(quality, star) ?? {};
    const spots = HeroManager.STAR_POSITION[starNum] ?? [];
    this.gStarGroup.visible = starNum > 0;
    (this.gStarGroup.children as Image[]).forEach((picture, at) => {
      picture.visible = at < spots.length;
      if (!picture.visible) return;
      picture.position.set(...spots[at]);
      picture.source = UrlManager.getHeroEmbattleStarSource(stage);
    });
  }

  override deActive(): void {
    super.deActive();
    this.dropSquad();
  }

  /** Returns the squad, which stands at the origin of `gSoldierGroup`. */
  protected showHero(hero: StandingHero | null, isAttacker = true): EmbattleLivething | null {
    const config = hero && HeroManager.getInstance().getHeroConfigData(hero.heroId);
    this.gItemGroup.visible = !!config;
    this.gGroundGroup.visible = !!config;
    this.dropSquad();
    if (!hero || !config) return null;

    const quality = hero.quality || config.quality;
    this.gCircleBg.source = `heroEmbattle_json.quality_circle_bg_${quality}_png`;
    this.gBorder.source = `heroEmbattle_json.quality_circle_${quality}_png`;
    // These pictures are round already. Masks for six heads would each interrupt the drawing of the frame.
    this.gHeroImg.loadByURL(UrlManager.getHeroRoundHead(config.headpic));
    this.gCampIcon.source = campIconOf(config.belongCamp);
    this.gArmyTypeIcon.source = armIconOf(config.armType);
    this.gNameTxt.text = config.name;
    this.gLevelTxt.text = `${hero.level}${LanguageUtil.getLanguage(TEXT_LEVEL)}`;
    this.gFightTxt.text = `${hero.fight}`;
    this.updateStar(quality, hero.star);

    const squad = this.gSoldierGroup.addChild(EmbattleLivething.getLivething());
    const { scale, step } = config.armType === Body.HORSE ? SQUAD.riders : SQUAD.others;
    squad.setData(hero.heroId, config.armType, isAttacker);
    squad.scale.set(isAttacker ? scale : -scale, scale);
    squad.pivot.x = -step;
    this.gEmbattleLiveThing = squad;
    return squad;
  }

  private dropSquad(): void {
    this.gEmbattleLiveThing?.reset();
    this.gEmbattleLiveThing = null;
  }
}
