/*
 * Draws a hero as he is at the highest star of his quality, and responds to taps on his picture,
 * type, skills and attributes. A subclass calls `showHero`, which stores the hero and that star
 * before anything else, because the refresh methods and getters depend on both. The star's row
 * gives the level cap, and star and cap together give the three main values. Tap handlers read the
 * stored hero at the time of the tap, so they stay valid when another hero is shown.
 */
import { EventName } from '#core/bus/EventName';
import { AttType } from '#core/const/AttType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { ArrowTips } from '#ui/tips/ArrowTips';
import { PopPanel } from '#ui/window/PopPanel';
import { AttMsgVo } from '../att/messages';
import type { HeroConfigVo } from '../config/configs';
import type { HeroStarConfigVo } from '../config/growth';
import { SayPosition } from '../config/HeroTables';
import { HeroSayItemView } from '../head/HeroSayItemView';
import { addCaption, armIconOf, typeIconOf } from '../head/heroLooks';
import { skillsByPosition } from '../info/skillsByPosition';
import { HeroManager } from '../own/HeroManager';
import { HeroUtil } from '../own/HeroUtil';
import { HeroInfoSkillItem } from '../skill/HeroInfoSkillItem';
import { HeroSkillTips3 } from '../skill/HeroSkillTips3';
import { SKILL_SIZE } from '../skill/SkillCell';

const TEXT_MORE = 44005;
/**
 * Arms are numbered from 1, so the index is `armType - 1`.
 */
const TEXT_ARMS: readonly number[] = [14140, 14141, 14142];
/**
 * Indexed by the hero's `type - 1`, as types also start at 1.
 */
const TEXT_TYPES: readonly number[] = [7106002, 7106003, 7106004];

const STAR_PLACES = [1, 2, 3, 4, 5, 6] as const;
/**
 * Used for stage 1, where the stars are smaller and stand closer together. All other stages use
 * the set below.
 */
const FIRST_STARS = { pitch: 24, y: 8, scale: 0.79 };
const LATER_STARS = { pitch: 32, y: 5, scale: 1 };
const SKILL_PITCH = 140;
const SCENE = { width: 640, height: 494 };
const FIGURE_HEIGHT = 760;

/**
 * Spells out `gStar1` to `gStar6` and `gStarBg1` to `gStarBg6`, which the class doesn't declare
 * one by one. `updateStar` reaches them by name through this type.
 */
type StarParts = Record<`gStar${'' | 'Bg'}${(typeof STAR_PLACES)[number]}`, Image>;

/**
 * The base of windows that show a hero with his highest star. The skin must include `heroShowcase` and have `gSkills`.
 */
export abstract class HeroShowcase extends PopPanel {
  gScene: Group;
  gImgBg: Image;
  gImgHero: Image;
  gImgHeroName: Image;
  gImgHeroType: Image;
  gTxtTypeDesc: Label;
  gImgCamp: Image;
  gImgArmType: Image;
  gArmTypeTxt: Label;
  gImgAptitudeGrade: Image;
  gGroupType: Group;
  gGroupArmyType: Group;
  gHeroClickTop: Group;
  gHeroClickMiddle: Group;
  gHeroClickBottom: Group;
  gTxtLevel: Label;
  gLblAttr0: Label;
  gLblAttr1: Label;
  gLblAttr2: Label;
  gClickTxt: Label;
  gSkills: Group;
  gBtnRule: SimpleButton;
  gBtnRelation: SimpleButton;
  private gHeroSayItemView: HeroSayItemView;
  /**
   * An item's index is the index of its position in the result of `skillsByPosition`.
   */
  private gSkillItemList: { item: HeroInfoSkillItem; name: Label }[];
  protected gHeroConfigVo: HeroConfigVo;
  private gMaxStarLevel: number;

  protected override configUI(): void {
    this.gSkillItemList = [];
    this.gImgBg.loadByURL(UrlManager.getHeroPubDetailsBg());
    this.gClickTxt.htmlText = HtmlUtil.u(LanguageUtil.getLanguage(TEXT_MORE));
    this.gHeroSayItemView = this.addChild(new HeroSayItemView());
    this.gHeroSayItemView.position.set(152, 350);

    this.onTap(this.gHeroClickTop, () => this.say(SayPosition.UP));
    this.onTap(this.gHeroClickMiddle, () => this.say(SayPosition.MIDDLE));
    this.onTap(this.gHeroClickBottom, () => this.say(SayPosition.DOWN));
    this.onTap(this.gGroupType, this.explainType);
    this.onTap(this.gGroupArmyType, () => this.appDispatcher(EventName.OPEN_HERO_ARMY_RELATION_TIPS));
    this.onTap(this.gBtnRule, this.explainRules);
    this.onTap(this.gBtnRelation, () => this.appDispatcher(EventName.OPEN_HERO_FETTER_VIEW, this.gHeroConfigVo.id));
    this.onTap(this.gClickTxt, this.showAttributes);
  }

  /** A tall screen shows the hero and his background larger. */
  override setSize(width: number, height: number): void {
    super.setSize(width, height);
    const { spareHeight: room } = this;
    // The mask grows by the same spare height that enlarges the figure. With 190 to spare, the
    // scene is 684 high and the hero's scale is 1 + 190 / 760 = 1.25.
    this.gScene.mask = { x: 0, y: 0, width: SCENE.width, height: SCENE.height + room };
    this.gImgHero.scale.set(1 + room / FIGURE_HEIGHT);
  }

  /**
   * Called when `gBtnRule` is tapped, so that each window can explain its own rules.
   */
  protected abstract explainRules(): void;

  protected showHero(hero: HeroConfigVo): void {
    this.gHeroConfigVo = hero;
    // The quality is that of the config row, not of a hero whom the player may own in a better
    // one. This must be set before the refreshes below, which read it through `starRow` and
    // directly.
    this.gMaxStarLevel = HeroManager.getInstance().getHeroStarMaxLvByQuality(hero.quality);
    this.gHeroSayItemView.showView(null);
    // The open tip explains the arm of the hero who was shown before.
    ArrowTips.getInstance().hide();
    this.refreshHeroInfo();
    this.refreshAttrInfo();
    this.refreshSkills();
  }

  /**
   * Null if the quality has no row for this star. The callers then reckon with level 1.
   */
  private get starRow(): HeroStarConfigVo | null {
    return HeroManager.getInstance().getStarConfig(this.gHeroConfigVo.quality, this.gMaxStarLevel);
  }

  /** The hero's attack, defence and troops at his highest star and level. */
  private get topValues(): number[] {
    const level = this.starRow?.upgradeMaxLv ?? 1;
    // The order must stay attack, defence, troops: `refreshAttrInfo` assigns the values to its
    // labels by place, and `showAttributes` derives attribute types from it.
    return [AttType.GONG_JI, AttType.FANG_YU, AttType.DAI_BING_SHU].map((type) =>
      HeroUtil.getGrowBasicAttr(this.gHeroConfigVo.id, type, this.gMaxStarLevel, level),
    );
  }

  private refreshHeroInfo(): void {
    const { id, headpic, quality, type, typeDesc, belongCamp, armType } = this.gHeroConfigVo;
    this.gImgHero.loadByURL(UrlManager.getHeroTransParentImageUrl(headpic));
    this.gImgHeroName.loadByURL(UrlManager.getHeroNameImgUrl(headpic, quality));
    this.gImgHeroType.source = typeIconOf(type);
    this.gTxtTypeDesc.text = typeDesc;
    this.gImgCamp.source = `hero_json.hero_bigCampIcon_${belongCamp}_png`;
    this.gImgArmType.source = armIconOf(armType);
    this.gArmTypeTxt.textId = TEXT_ARMS[armType - 1];
    // A hero who is in no group skill has no relations to show.
    this.gBtnRelation.visible = HeroManager.getInstance().getHeroGroupSkillVoList(id).length > 0;
  }

  private refreshAttrInfo(): void {
    const { starRow } = this;
    const level = starRow?.upgradeMaxLv ?? 1;
    if (starRow) this.updateStar(starRow);
    // The hero is shown at his cap, so both numbers are the same: a cap of 120 gives 120/120.
    this.gTxtLevel.text = `${level}/${level}`;
    this.gImgAptitudeGrade.source = HeroUtil.getHeroTotalAptitudeGradeUrlByQuality(this.gHeroConfigVo.quality);
    [this.gLblAttr0.text, this.gLblAttr1.text, this.gLblAttr2.text] = this.topValues.map(String);
  }

  private updateStar({ stage, starNum, emptyStar }: HeroStarConfigVo): void {
    const parts = this as this & StarParts;
    const { pitch, y, scale } = stage === 1 ? FIRST_STARS : LATER_STARS;
    for (const place of STAR_PLACES) {
      const star = parts[`gStar${place}`];
      // Unlit places are drawn only in stage 1. With `starNum` 3 and `emptyStar` 5, places 1 to 3
      // are lit, 4 and 5 show just their background, and 6 shows nothing.
      parts[`gStarBg${place}`].visible = stage === 1 && place <= emptyStar;
      star.visible = place <= starNum;
      star.source = UrlManager.getHeroSmallStarSource(stage);
      // The third star stands at 125 + 24 * 2 = 173 in stage 1, and at 125 + 32 * 2 = 189 in later
      // ones.
      star.position.set(125 + pitch * (place - 1), y);
      star.scale.set(scale);
    }
  }

  private refreshSkills(): void {
    const positions = skillsByPosition(this.gHeroConfigVo.skillList, this.gMaxStarLevel);
    // Items are added but not removed, so a hero with fewer skills reuses the first ones, and the
    // loop below hides the rest.
    while (this.gSkillItemList.length < positions.length) this.addSkillItem();
    this.gSkillItemList.forEach(({ item, name }, at) => {
      const { current = null, next = null } = positions[at] ?? {};
      // A position without a skill at this star still shows its next one, so the name comes from
      // whichever exists.
      const entry = current ?? next;
      item.visible = entry !== null;
      item.setData(current, next, false);
      name.text = (entry && HeroManager.getInstance().getHeroSkillConfigVo(entry.skillId)?.name) ?? '';
    });
    // Centres the row in a width of 640. The row is one cell wide plus a pitch for each further
    // position, so four positions take 420 and a cell. Hidden items don't count, as the length is
    // that of `positions`.
    this.gSkills.x = (640 - SKILL_SIZE - (positions.length - 1) * SKILL_PITCH) / 2;
  }

  private addSkillItem(): void {
    const item = this.gSkills.addChild(new HeroInfoSkillItem());
    // The length is read before the new item is pushed: the first item stands at 0, the third at
    // 280.
    item.x = SKILL_PITCH * this.gSkillItemList.length;
    const name = addCaption(this.gSkills, [item.x - 20, SKILL_SIZE + 4, SKILL_SIZE + 40, 24], 20);
    this.gSkillItemList.push({ item, name });
    this.onTap(item, () => {
      const tips = HeroSkillTips3.getInstance();
      // The skills are read from the item on each tap, because the item is reused for other
      // heroes.
      tips.show(item.skill, item.nextSkill, this.gMaxStarLevel, this);
      tips.bottom = this.gSkills.y - 12;
    });
  }

  private say(position: number): void {
    // The tip and the hero's words give way to each other: the tip is hidden here, and
    // `explainType` clears the words.
    ArrowTips.getInstance().hide();
    this.gHeroSayItemView.showView(HeroManager.getInstance().getHeroSayConfigVoFromId(this.gHeroConfigVo.id, position));
  }

  protected explainType(): void {
    const { x, y } = this.gGroupType;
    this.gHeroSayItemView.showView(null);
    ArrowTips.getInstance().show(TEXT_TYPES[this.gHeroConfigVo.type - 1], this, x + 22, y);
  }

  private showAttributes(): void {
    const { attackAptitude, defenseAptitude, hpAptitude } = this.gHeroConfigVo;
    const list = [attackAptitude, defenseAptitude, hpAptitude, ...this.topValues].map((value, at) => {
      const attribute = new AttMsgVo();
      // The types are consecutive numbers, so a value's place in the list decides its type. The
      // three aptitudes add 0 to 2, and the three of `topValues` add 3 to 5; reordering the list
      // would mislabel them.
      attribute.type.value = AttType.GONG_JI_ZI_ZHI + at;
      attribute.value = value;
      return attribute;
    });
    this.appDispatcher(EventName.OPEN_HERO_PROPERTY_VIEW, list);
  }
}
