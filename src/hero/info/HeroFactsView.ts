/*
 * Shows the facts of one hero record and keeps the row of skill items in step with it. `show` is
 * the way in: it stores the record, fills stars, level, kind and attributes, and then lets
 * `updateSkill` reuse, add or remove items. The stored record is needed again when a skill is
 * tapped. Taps on the arm type and the hero type are passed on as events, so other code opens
 * those explanations.
 */
import { EventName } from '#core/bus/EventName';
import { AttType } from '#core/const/AttType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { armIconOf, typeIconOf } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';
import { HeroUtil } from '../own/HeroUtil';
import type { HeroVo } from '../own/HeroVo';
import { HeroInfoSkillItem } from '../skill/HeroInfoSkillItem';
import { HeroSkillTips3 } from '../skill/HeroSkillTips3';
import { skillsByPosition } from './skillsByPosition';

const TEXT_MORE = 44005;
const TEXT_HERO_TYPES = 44101;
/** The text id before the name of the first arm type. */
const ARM_NAMES = 14139;
const MOST_STARS = 6;
const SKILL_PITCH = 130;

/** The part of a window with a hero's stars, level, kind, attributes and skills. He may be another player's. */
export class HeroFactsView extends BaseContainer {
  [star: `gStar${'Bg' | '_'}${number}`]: Image;
  [attribute: `gPropertyTxt_${number}`]: Label;
  gTxtLevel: Label;
  gImgAptitude: Image;
  gGroupArmyType: Group;
  gImgArmyType: Image;
  gTxtArmyType: Label;
  gGroupType: Group;
  gImgType: Image;
  gTxtType: Label;
  /** A link to more attributes. The window decides what it opens. */
  gClickTxt: Label;
  gGroupSkill: Group;
  /**
   * One item for each shown position, from left to right. `configUI` creates the array, so `show`
   * needs that to have run.
   */
  private gSkills: HeroInfoSkillItem[];
  private gHeroVo: HeroVo;

  constructor() {
    super('skins.heroFactsView');
  }

  protected override configUI(): void {
    this.gClickTxt.htmlText = HtmlUtil.u(LanguageUtil.getLanguage(TEXT_MORE));
    this.gSkills = [];
    this.onTap(this.gGroupArmyType, () => this.appDispatcher(EventName.OPEN_HERO_ARMY_RELATION_TIPS));
    this.onTap(this.gGroupType, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_HERO_TYPES }));
  }

  show(hero: HeroVo): void {
    this.gHeroVo = hero;
    const { armType = 0, type = 0, typeDesc = '' } = hero.heroConfigVo ?? {};
    const row = HeroManager.getInstance().getStarConfig(hero.quality, hero.star);
    // Without a row for this quality and star, no stars are shown, and the hero's own level stands
    // in for the limit, as in "45/45".
    const { stage = 1, starNum = 0, emptyStar = 0, upgradeMaxLv = hero.level } = row ?? {};
    for (let at = 1; at <= MOST_STARS; at++) {
      // Empty places appear only in stage 1. With 2 stars and 5 places, backgrounds 1 to 5 and
      // stars 1 and 2 are visible, and the sixth place stays hidden.
      this[`gStarBg${at}`].visible = stage === 1 && at <= emptyStar;
      this[`gStar_${at}`].visible = at <= starNum;
      this[`gStar_${at}`].source = UrlManager.getHeroSmallStarSource(stage);
    }
    this.gTxtLevel.text = `${hero.level}/${upgradeMaxLv}`;
    this.gImgAptitude.source = HeroUtil.getHeroTotalAptitudeGradeUrlByQuality(hero.quality);
    for (const attribute of [AttType.GONG_JI, AttType.FANG_YU, AttType.DAI_BING_SHU]) {
      // The skin's labels are numbered by the values of `AttType`, so the two have to agree.
      this[`gPropertyTxt_${attribute}`].text = `${hero.getProperty(attribute)}`;
    }
    this.gImgArmyType.source = armIconOf(armType);
    this.gTxtArmyType.textId = ARM_NAMES + armType;
    this.gImgType.source = typeIconOf(type);
    this.gTxtType.text = typeDesc;
    this.updateSkill();
  }

  private updateSkill(): void {
    const { gSkills, gHeroVo } = this;
    const positions = skillsByPosition(gHeroVo.heroConfigVo?.skillList ?? [], gHeroVo.star);
    // Takes out the surplus items: with 4 items and 3 positions, `splice(3)` returns the last one.
    // With too few items it returns none, and the loop below adds them.
    for (const item of gSkills.splice(positions.length)) {
      item.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.onSkillTap, this);
      item.removeFromParent();
      item.dispose();
    }
    positions.forEach(({ current, next }, at) => {
      if (!gSkills[at]) {
        gSkills[at] = this.gGroupSkill.addChild(HeroInfoSkillItem.getItem());
        gSkills[at].x = SKILL_PITCH * at;
        // The listener is added only when an item is created. Adding it for kept items too would
        // repeat it with each `show`.
        this.onTap(gSkills[at], this.onSkillTap);
      }
      gSkills[at].setData(current, next);
    });
  }

  /** The tip is placed above the row of skills, where the finger doesn't cover it. */
  private onSkillTap({ currentTarget }: EngineEvent): void {
    // One handler serves all items. The tapped item itself holds the skill and its next level, as
    // `setData` left them.
    const { skill, nextSkill } = currentTarget as HeroInfoSkillItem;
    const tips = HeroSkillTips3.getInstance();
    tips.show(skill, nextSkill, this.gHeroVo.star, this);
    tips.bottom = this.gGroupSkill.y;
  }
}
