/*
 * Builds a hero's head in code and keeps it in step with the hero whose number is set. Setting
 * heroId looks up his config and the player's own copy, and updateView then redraws picture,
 * frame, name, level, army mark, debris bar and effects from these two. The other setters change
 * one setting and redraw just the part that depends on it. Heads are taken from a pool with
 * getHeadView and go back through reset, which must leave no trace of the last hero. Subclasses
 * change the look by overriding the protected hooks.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import { LateGroup } from '#engine/layout/LateGroup';
import { BagManager } from '#items/bag/BagManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Effect } from '#ui/effect/Effect';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { paintName } from '#ui/item/paintName';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { Label } from '#ui/text/Label';
import { DragonArteryManager } from '../artery/DragonArteryManager';
import type { HeroConfigVo } from '../config/configs';
import { HeroManager } from '../own/HeroManager';
import { HeroUtil } from '../own/HeroUtil';
import type { HeroVo } from '../own/HeroVo';
import { armiesOfHeroes } from '../own/questions';
import { addCaption, addImage, armIconOf, campIconOf, hasFlownUp, isGolden } from './heroLooks';

const TEXT_LEVEL = 1000416;
const TEXT_CAN_RECRUIT = 44215;
const GOLDEN_EFFECT = 7102001;
const FLY_UP_EFFECT = 7102002;
const LIGHTING = 'resource/assets/image/hero/qualityBorder/head_lighting.png';
const FIELD_ARMIES = 4;
/**
 * Armies above this number are named too. Those between FIELD_ARMIES and this one get no mark.
 */
const SPECIAL_ARMIES_ABOVE = 100;
const BAR_WIDTH = 119;
const HEAD = 125;
const LEAST_TEXT = 18;
/** The largest size at which the three characters of an army's name fit, one below the other. */
const MOST_ARMY_TEXT = 25;
const LEVEL_WIDTH = 30;
const NAME = { size: 20, least: 14, middle: 156 };
export const FRAME = 139;

/**
 * A hero's square head, for lists, tips and results. If the player has the hero, it shows his level and quality; else
 * those with which he comes.
 */
export class HeroHeadBaseView extends BaseContainer {
  /**
   * Holds heads of exactly this class; see pushCacheList.
   */
  private static readonly heads = new Pool(() => new HeroHeadBaseView());

  protected gHeadArea: Container;
  protected gQualityHeadBg: Image;
  protected gHeadImg: Image;
  protected gImgLighting: Image;
  protected gQualityBg: Image;
  protected gLvArea: Container;
  private gLvPlate: Image;
  protected gLvTxt: Label;
  protected gCampImg: Image;
  protected gNameTxt: Label;
  private gArmyMark: LateGroup;
  /**
   * Assigned when gArmyMark is filled, so it must not be touched before that. The same holds for
   * gProgressBar and gTxtDebris with gProgress.
   */
  private gTxtArmy: Label;
  private gProgress: LateGroup;
  private gProgressBar: Image;
  private gTxtDebris: Label;
  protected gHeroTypeIcon: Image;

  protected gHeroId: number;
  protected gHeroConfigVo: HeroConfigVo | null;
  /** Null if the player doesn't have the hero. */
  protected gHeroVo: HeroVo | null;
  protected gIsShowLv: boolean;
  /**
   * Set by shownAt and read by updateLevel, so a change of scale alone doesn't rewrite the level's
   * text.
   */
  private gIsSmall: boolean;
  private gIsActive: boolean;
  private gShowsArmy: boolean;
  protected gShowsProgress: boolean;
  /**
   * Both effects are created before forgetHero runs at the end of configUI, because that call
   * switches them off.
   */
  private gHeroEffect: LoopingEffect;
  private gFlyUpEffect: LoopingEffect;
  private gRedTips?: RedTipsHelp;

  /** Takes a head from the pool. */
  static getHeadView(): HeroHeadBaseView {
    return HeroHeadBaseView.heads.take();
  }

  protected override configUI(): void {
    this.width = 175;
    this.height = 172;
    this.touchEnabled = true;
    this.gHeadArea = this.addChild(new Container());
    this.gQualityHeadBg = addImage(this.gHeadArea, [25, 9, HEAD, HEAD]);
    this.gHeadImg = addImage(this.gHeadArea, [25, 9, HEAD, HEAD]);
    this.gImgLighting = addImage(this, [9.6, -7, 156, 156]);
    this.gQualityBg = addImage(this, [18, 2, FRAME, FRAME]);

    this.gLvArea = this.addChild(new Container());
    this.gLvArea.position.set(25, 9);
    this.gLvPlate = addImage(this.gLvArea, [0, 0, LEVEL_WIDTH, 78], 'hero_json.hero_headLvbg2_png');
    this.gLvTxt = addCaption(this.gLvArea, [-3, 31, 36, 40], 18);
    this.gCampImg = addImage(this, [22, 6, 36, 36]);
    this.gNameTxt = addCaption(this, [25, 144, HEAD, 24], NAME.size);
    this.gNameTxt.leastSize = NAME.least;

    this.gArmyMark = this.addChild(
      new LateGroup((mark) => {
        addImage(mark, [2, 0, 30, 78], 'hero_json.hero_embattle_bg_png');
        // The size is read when the mark is filled: a level text of 18 gives 18, one of 30 is held
        // at 25.
        this.gTxtArmy = addCaption(mark, [2, 0, 30, 78], Math.min(this.gLvTxt.size, MOST_ARMY_TEXT));
      }),
    );
    this.gArmyMark.position.set(119, 9);
    this.gProgress = this.addChild(new LateGroup((progress) => this.fillProgress(progress)));
    this.gHeroTypeIcon = addImage(this, [14, 134, 34, 34]);

    // Reads the frame's place each time an effect is shown, so it stays centred after a subclass
    // has moved the parts. Here the centre is 18 + 69.5 = 87.5 and 2 + 69.5 = 71.5. The index puts
    // the effect directly above the frame.
    const aroundFrame = (effect: Effect) => {
      const { x, y } = this.gQualityBg;
      effect.showEffect(x + FRAME / 2, y + FRAME / 2, this, this.getChildIndex(this.gQualityBg) + 1);
    };
    this.gHeroEffect = new LoopingEffect(GOLDEN_EFFECT, aroundFrame);
    this.gFlyUpEffect = new LoopingEffect(FLY_UP_EFFECT, aroundFrame);
    this.forgetHero();
  }

  get heroId(): number {
    return this.gHeroId;
  }

  /**
   * Looks both records up again even if the number is unchanged, so assigning the same number
   * refreshes the head. Both must be stored before updateView, which reads nothing but the fields.
   */
  set heroId(id: number) {
    const heroes = HeroManager.getInstance();
    this.gHeroId = id;
    this.gHeroConfigVo = heroes.getHeroConfigData(id);
    this.gHeroVo = heroes.getOneHeroInfoMsg(id);
    this.updateView();
  }

  get configVo(): HeroConfigVo | null {
    return this.gHeroConfigVo;
  }

  get heroVo(): HeroVo | null {
    return this.gHeroVo;
  }

  /** Whether the head is shown as that of an owned hero. */
  get isActive(): boolean {
    return this.gIsActive;
  }

  /**
   * Changes only whether the picture is in colour. The next updateView sets it again from whether
   * the player has the hero, so override it after setting heroId.
   */
  set isActive(value: boolean) {
    this.gIsActive = value;
    this.updateHead();
  }

  set isShowLv(value: boolean) {
    this.gIsShowLv = value;
    this.updateLevel();
  }

  /** Shows or hides the name of the army in which the hero marches. */
  set isShowEmBattleId(value: boolean) {
    this.gShowsArmy = value;
    this.updateEmbattleId();
  }

  /** Shows or hides how much debris the player has of a hero who isn't his. */
  set isItemProgressVisible(value: boolean) {
    this.gShowsProgress = value;
    this.updateRecruitItemCount();
  }

  /**
   * The picture is loaded only when the light is first needed. updateRecruitItemCount also sets
   * this, so a value from outside lasts until the next update.
   */
  set isLighting(value: boolean) {
    this.gImgLighting.visible = value;
    if (value) this.gImgLighting.loadByURL(LIGHTING);
  }

  /**
   * Set this to the scale at which a list shows the head. Texts grow to stay readable, and a small head shows the level
   * without words.
   */
  set shownAt(scale: number) {
    // At scale 0.6 the size is 18 / 0.6 = 30: the name is 34 high and starts at 156 - 17 = 139,
    // the plate is 1.6 × 30 = 48 wide and the level's text 48 + 6 = 54. At scale 1 the results
    // equal the values from configUI, which is why reset can use 1 to undo a scale. The scale must
    // be above 0.
    const { gNameTxt, gLvTxt, gLvPlate } = this;
    const size = Math.round(LEAST_TEXT / scale);
    this.gIsSmall = scale < 1;
    gNameTxt.size = Math.max(NAME.size, size);
    gNameTxt.height = gNameTxt.size + 4;
    gNameTxt.y = NAME.middle - gNameTxt.height / 2;
    gLvTxt.size = size;
    // A level may have three digits.
    gLvPlate.width = Math.max(LEVEL_WIDTH, 1.6 * size);
    gLvTxt.width = gLvPlate.width - 2 * gLvTxt.x;
  }

  updateView(): void {
    const { gHeroConfigVo: config, gHeroVo: hero } = this;
    // Goes through the setter, so the head's picture is loaded here as well.
    this.isActive = hero !== null;
    if (config) {
      // An owned hero may have risen above the quality in his config, so his own comes first.
      const { quality } = hero ?? config;
      this.gHeroTypeIcon.source = armIconOf(config.armType);
      this.gCampImg.source = campIconOf(config.belongCamp);
      this.gQualityBg.loadByURL(this.frameOf(quality));
      this.gQualityHeadBg.loadByURL(UrlManager.geHeroHeadQualityBgUrl(quality));
    } else this.clearPictures();
    this.updateName();
    this.updateLevel();
    // The red tip belongs to the previous state of the head. Whoever wants one must call
    // showTipIcon after this.
    this.hideTipIcon();
    this.updateEmbattleId();
    this.updateRecruitItemCount();
    this.updateEffects();
  }

  updateEmbattleId(): void {
    const army = this.gShowsArmy && this.gHeroId ? armiesOfHeroes.armyOf(this.gHeroId) : 0;
    // Armies 1 to 4 and those from 101 up are named, 5 to 100 are not, and 0 means that there is
    // no army to show.
    const isNamed = army > SPECIAL_ARMIES_ABOVE || (army > 0 && army <= FIELD_ARMIES);
    this.gArmyMark.visible = isNamed;
    if (isNamed) this.gTxtArmy.text = HeroUtil.getStatesTipsByEmbattleId(army);
  }

  updateRecruitItemCount(): void {
    const { itemId = 0, recruitNeedItemCount: need = 0 } = this.gHeroConfigVo ?? {};
    // Requiring a need above 0 also protects the division below.
    const shown = this.gShowsProgress && !this.gHeroVo && need > 0;
    const count = shown ? BagManager.getInstance().getPropCountByTid(itemId) : 0;
    this.isLighting = shown && count >= need;
    // Must come before the text and the bar are set, since those exist only once the group has
    // been filled.
    this.gProgress.visible = shown;
    if (!shown) return;
    this.gTxtDebris.text = count >= need ? LanguageUtil.getLanguage(TEXT_CAN_RECRUIT) : `${count}/${need}`;
    this.gProgressBar.visible = count > 0;
    // With 10 of 40 the bar is 10 / 40 × 119 = 29.75 wide. More debris than needed stops at the
    // full 119, and with none the bar is hidden.
    this.gProgressBar.width = (Math.min(count, need) / need) * BAR_WIDTH;
  }

  showTipIcon(): void {
    // Keeps one tip for each head, so repeated calls reuse it until hideTipIcon lets it go.
    this.gRedTips ??= RedTipsHelp.getSelf();
    this.gRedTips.showTipIcon(this, this.gQualityBg.x + FRAME - 22, 0);
  }

  hideTipIcon(): void {
    // The reference is dropped together with the tip, because a disposed one must not be shown
    // again.
    this.gRedTips?.dispose();
    this.gRedTips = undefined;
  }

  showHeroEffect(): void {
    this.gHeroEffect.shown = true;
  }

  closeHeroEffect(): void {
    this.gHeroEffect.shown = false;
  }

  showFlyUpEffect(): void {
    this.gFlyUpEffect.shown = true;
  }

  closeFlyUpEffect(): void {
    this.gFlyUpEffect.shown = false;
  }

  override active(): void {
    super.active();
    this.updateEffects();
  }

  /**
   * Ends the effects but keeps the hero, so active can start them again from him.
   */
  override deActive(): void {
    super.deActive();
    this.closeHeroEffect();
    this.closeFlyUpEffect();
  }

  /** Empties the head, removes it from its parent and returns it to the pool. */
  reset(): void {
    this.removeFromParent();
    this.forgetHero();
    this.shownAt = 1;
    // Touch is switched on after this call, so a pooled head reacts to taps whatever was set
    // before.
    resetLooks(this);
    this.touchEnabled = true;
    // Must stay last: once the head is in the pool, the next taker may get it.
    this.pushCacheList();
  }

  /** Subclasses have their own pools, or none. */
  pushCacheList(): void {
    // Compares the exact class, since instanceof would also let heads of subclasses into this
    // pool.
    if (this.constructor === HeroHeadBaseView) HeroHeadBaseView.heads.giveBack(this);
  }

  protected updateHead(): void {
    const { gHeroConfigVo: config } = this;
    if (!config) return;
    // The chosen function is called without its class, so neither of the two may rely on this.
    const urlOf = this.showsInColour ? UrlManager.getHeroHeadIconUrl : UrlManager.getHeroHeadNoActiveIconUrl;
    this.gHeadImg.loadByURL(urlOf(config.headpic));
  }

  /**
   * Lets a subclass choose the colour by another rule than ownership.
   */
  protected get showsInColour(): boolean {
    return this.gIsActive;
  }

  protected frameOf(quality: number): string {
    return UrlManager.getNewHeroHeadQualityBorderUrl(quality);
  }

  protected updateName(): void {
    this.gNameTxt.text = this.caption;
    paintName(this.gNameTxt, (this.gHeroVo ?? this.gHeroConfigVo)?.quality ?? 0);
  }

  protected get caption(): string {
    return this.gHeroConfigVo?.name ?? '';
  }

  protected updateLevel(): void {
    const { gHeroVo: hero, gLvTxt } = this;
    // Without an owned hero there is no level, so the area stays hidden whatever the setting says.
    this.gLvArea.visible = this.gIsShowLv && hero !== null;
    if (!hero || !this.gIsShowLv) return;
    const inArtery = DragonArteryManager.getInstance().isHeroInDragonArtery(hero.heroId);
    gLvTxt.textColor = inArtery ? ColorUtil.DRAGON_ATERTY_LV : ColorUtil.WHITE_NUM;
    gLvTxt.text = this.gIsSmall ? `${hero.level}` : LanguageUtil.getLanguage(TEXT_LEVEL, hero.level);
  }

  /** Also runs in the constructor, so it must not call methods that subclasses override. */
  protected forgetHero(): void {
    this.gHeroId = 0;
    this.gHeroConfigVo = null;
    this.gHeroVo = null;
    // This and the next field are set directly, because the setter isShowLv would call
    // updateLevel, which HeroHeadStarView overrides.
    this.gIsActive = false;
    this.gIsShowLv = false;
    this.gLvArea.visible = false;
    this.gNameTxt.text = '';
    // With hero number 0 this hides the army's mark but leaves the setting on for the next hero.
    // The line after it hides the debris bar and the light.
    this.isShowEmBattleId = true;
    this.isItemProgressVisible = false;
    this.clearPictures();
    this.hideTipIcon();
    this.updateEffects();
  }

  private fillProgress(progress: LateGroup): void {
    const groove = addImage(progress, [24, 108, 128, 26], 'skin_progressbar_json.bg_3_png');
    // Only the middle of the picture is stretched, so the rounded ends keep their shape at this
    // width.
    groove.scale9Grid = { x: 6, y: 6, width: 19, height: 16 };
    this.gProgressBar = addImage(progress, [28, 112, BAR_WIDTH, 18], 'skin_progressbar_json.bar_4_png');
    this.gProgressBar.scale9Grid = { x: 0, y: 2, width: 78, height: 14 };
    this.gTxtDebris = addCaption(progress, [24, 110, 128, 22], 18);
  }

  private clearPictures(): void {
    for (const picture of [this.gHeadImg, this.gQualityBg, this.gQualityHeadBg, this.gHeroTypeIcon, this.gCampImg]) {
      picture.reset();
    }
  }

  /**
   * Runs with a null hero too, after forgetHero, and then has to end both effects.
   */
  private updateEffects(): void {
    this.gHeroEffect.shown = isGolden(this.gHeroVo);
    this.gFlyUpEffect.shown = hasFlownUp(this.gHeroVo);
  }
}
