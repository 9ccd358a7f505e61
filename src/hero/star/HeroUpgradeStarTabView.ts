/*
 * Draws a hero's star with its progress, gains, costs, skills and talents, and sends the next step
 * or opens the window for it. A newly chosen hero is first drawn from a provisional record, and
 * the requested one replaces it when HERO_UPGRADE_UPDATE arrives. What is drawn comes from the
 * shown record through stepOf. During a breakthrough animation the old record is kept, which holds
 * back the redraw and further steps until the burst has ended. Changing the hero or leaving the
 * page drops both records together with effects and picked materials.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { SoundUtil } from '#core/sound/SoundUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import { WeakGuideId, WeakGuideManager } from '#guide/tutorial/WeakGuideManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import { SuccessEffectType } from '#ui/effect/SuccessEffectType';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { TapGuard } from '#ui/widget/TapGuard';
import { DragonArteryManager } from '../artery/DragonArteryManager';
import { type HeroStarConfigVo, StarStatus } from '../config/growth';
import { HeroBaseTabView } from '../info/HeroBaseTabView';
import { skillsByPosition } from '../info/skillsByPosition';
import { HeroManager } from '../own/HeroManager';
import { HeroUpgradeVo } from '../own/HeroUpgradeVo';
import { HeroUpgradeQualityManager } from '../quality/HeroUpgradeQualityManager';
import { HeroSkillTips } from '../skill/HeroSkillTips';
import { HeroUpgradeStarSkillItem } from '../skill/HeroUpgradeStarSkillItem';
import { emptySlots } from './material/MaterialSlot';
import { StepCosts } from './material/StepCosts';
import { StarGains } from './StarGains';
import { FULL_BAR, StarTrack } from './StarTrack';
import { STEP_TAP_PAUSE, sendStep } from './sendStep';
import { type StarStep, stepOf, TALENT_STEPS, talentOfStep } from './starRules';
import { HeroAwakenPanel } from './step/HeroAwakenPanel';
import { HeroUpgradeStagePanel } from './step/HeroUpgradeStagePanel';
import { HeroBreakThroughSuccessPanel } from './step/results';
import { HeroTalentLittleIcon } from './talent/HeroTalentLittleIcon';
import { HeroTalentTips } from './talent/HeroTalentTips';

const TEXT_RAISE = 44003;
const TEXT_BREAK = 994174;
/** Steps that open their own window, with the text of the button for it. */
const WINDOW_TEXTS: Readonly<Record<number, number | undefined>> = {
  [StarStatus.STAGE]: 994175,
  [StarStatus.AWAKEN]: 7105001,
  [StarStatus.FLY_UP]: 7105002,
};
const Help = { STARS: 2002, AWAKENING: 2027, FLY_UP: 2028 } as const;
const { SHENG_XING, AWAKEN, FLYUP } = SuccessEffectType;
/**
 * Used for preloading as well as for clearing, so a banner missing here would stay on the screen
 * after a change of hero.
 */
const BANNERS = [SHENG_XING, AWAKEN, FLYUP];
const STAR_BURST = 5018;
const HINT = 9003;
const SOUND_STEP = 3007;
/** The flight begins in the middle of the bar. `fromBottom` is the bar's distance from the lower end of the page. */
const FLIGHT_FROM = { x: 320, fromBottom: 413 };
const FLIGHT_TIME = 250;
const TIPS_Y = 300;
// biome-ignore format: an arc around the figure
const SKILL_PLACES = [[12, 10], [104, 52], [116, 164], [104, 276]] as const;

const keyOf = (banner: number) => `onlyOne_${banner}`;
/**
 * At the top there is no next step, so the star already reached decides whether the hero counts as
 * flying up.
 */
const isFlyingUp = ({ from, to }: StarStep) => !!to?.isFlyUp || (from.status === StarStatus.TOP && from.isFlyUp);

/** The page on which the player raises a hero's stars, step by step. */
export class HeroUpgradeStarTabView extends HeroBaseTabView {
  gGroupSkill: Group;
  gImgSkillBg: Image;
  gGroupSkill2: Group;
  gSkillIcon: Image;
  gGroupTalent: Group;
  gStarGroup: Group;
  gBar1: Image;
  gBar2: Image;
  gGroupGains: Group;
  gGroupCost: Group;
  gImgTopStar: Image;
  gBtnUpgrade: SimpleButton;
  gBtnUpgradeStage: SimpleButton;
  gBtnGoToUpgradeQuality: SimpleButton;
  gBtnGoToDrageonArtery: SimpleButton;
  gBtnChangeTalent: SimpleButton;
  gBtnRule: SimpleButton;
  private gSkills: HeroUpgradeStarSkillItem[];
  private gTalents: HeroTalentLittleIcon[];
  private gTrack: StarTrack;
  private gGains: StarGains;
  private gCosts: StepCosts;
  /**
   * The star that the page shows. It changes with the step's answer, not with the hero's update before that, so that
   * the player sees the change.
   */
  private gHeroMsgVo: HeroUpgradeVo | null = null;
  /** The record from before a breakthrough, while its animation runs. */
  private gOldHeroMsgVo: HeroUpgradeVo | null = null;
  private gBurst: Effect | null = null;
  private readonly gGuard = new TapGuard(STEP_TAP_PAUSE);
  private readonly gWeakGuide = new LoopingEffect(HINT, (effect) => {
    effect.isFrameAnimation = true;
    effect.customScaleX = 1.2;
    effect.showEffect(100, 34, this.gBtnUpgrade);
  });

  constructor() {
    super('skins.heroUpgradeStarTabView');
    SuccessEffect.preLoad(...BANNERS);
    Effect.preLoadEffect(STAR_BURST);
  }

  protected override configUI(): void {
    this.gSkills = SKILL_PLACES.map(([x, y]) => {
      const item = this.gGroupSkill.addChild(new HeroUpgradeStarSkillItem());
      item.position.set(x, y);
      // The skill is read from the item when it is tapped, because the same items are refilled for
      // every hero.
      this.onTap(item, () => this.explainSkill(item.getSkillId(), item.isActivated));
      return item;
    });
    // One icon for each talent step, in the same order; updateHeroTalents relies on the shared
    // index.
    this.gTalents = TALENT_STEPS.map((_, at) => {
      const icon = this.gGroupTalent.addChild(new HeroTalentLittleIcon());
      icon.position.set(8, 74 * at);
      // An icon that has no talent ignores the tap.
      this.onTap(icon, () => icon.data && HeroTalentTips.getInstance().show(icon.data, this.gGroupTalent, 80, icon.y));
      return icon;
    });
    this.gTrack = new StarTrack(this.gStarGroup, this.gBar1, this.gBar2);
    this.gGains = this.gGroupGains.addChild(new StarGains());
    this.gCosts = this.gGroupCost.addChild(new StepCosts());
    this.onTap(this.gGroupSkill2, () => this.explainSkill(this.gHeroVo.dyncSkills[0], true));
    this.onTap(this.gBtnUpgrade, this.onUpgradeBtnClickHandler);
    this.onTap(this.gBtnUpgradeStage, this.onUpgradeStageBtnClickHandler);
    // The whole cost area acts as a second button for steps with their own window. For other steps
    // the handler returns at once, and the taps serve to pick materials.
    this.onTap(this.gGroupCost, this.onUpgradeStageBtnClickHandler);
    this.onTap(this.gBtnGoToUpgradeQuality, this.goToQuality);
    this.onTap(this.gBtnGoToDrageonArtery, () => this.appDispatcher(EventName.OPEN_DRAGON_ARTERY_PANEL));
    this.onTap(this.gBtnChangeTalent, () =>
      this.appDispatcher(EventName.OPEN_HERO_CHANGE_TALENT_PANEL, this.gHeroVo.heroId),
    );
    this.onTap(this.gBtnRule, this.showRules);
  }

  override updateView(heroId = -1): void {
    super.updateView(heroId);
    // Before the page has been shown nothing is requested; active follows the hero later.
    if (this.gAlreadyShowed) this.followHero();
  }

  override active(): void {
    super.active();
    this.followHero();
    this.gWeakGuide.shown = WeakGuideManager.getInstance().take(WeakGuideId.HERO_UPGRADE_STAR);
    this.addGuide();
  }

  override deActive(): void {
    super.deActive();
    this.forgetHero();
    this.gTrack.stopEffects();
    this.gWeakGuide.shown = false;
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.HERO_UPGRADE_UPDATE, this.onMsgVoUpdateMsgHandler);
    // The dragon artery can rise in a window above this page, and this may not send an update of this hero.
    this.listen(EventName.DRAGON_ARTERY_DATA_UPDATE, () => {
      // Only the buttons depend on the artery's level, so the rest of the page is left alone.
      // Without a shown hero there is no step and nothing to update.
      if (this.step) this.updateButtons(this.step);
    });
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
  }

  private get step(): StarStep | null {
    // Worked out anew at each access, so it follows gHeroMsgVo immediately. Methods that need a
    // consistent step read it once into a local constant.
    return this.gHeroMsgVo && stepOf(this.gHeroMsgVo);
  }

  private followHero(): void {
    if (!this.gHeroVo) return;
    const { heroId, star } = this.gHeroVo;
    // For the hero already on the page the record is kept and only requested again. This is what
    // prevents an update of the hero from changing the stars before the step's answer comes.
    if (this.gHeroMsgVo?.heroId !== heroId) {
      // The news held back by a running breakthrough is released first, while its state still
      // exists.
      this.tellNews();
      this.forgetHero();
      // Only the hero and the star are known at this point. The other fields keep their defaults
      // until the server's record replaces this one.
      this.gHeroMsgVo = Object.assign(new HeroUpgradeVo(), { heroId, value: star });
      this.updateCurHeroView();
    }
    this.appDispatcher(EventName.REQUEST_HERO_STAR_PANEL, heroId);
  }

  /** The picked materials are reset too, so that they can't be used for the next hero. */
  private forgetHero(): void {
    this.gHeroMsgVo = null;
    // This also cancels a flight that is still under way, because its landing compares the old
    // record with this field.
    this.gOldHeroMsgVo = null;
    this.gBurst?.reset();
    this.gBurst = null;
    for (const banner of BANNERS) SuccessEffect.clearByKey(keyOf(banner));
    emptySlots();
  }

  private onMsgVoUpdateMsgHandler({ data: record }: LumEvent<HeroUpgradeVo>): void {
    const { gHeroMsgVo: old } = this;
    // An answer for a hero the player has left, or one that comes after the page was closed, is
    // dropped here.
    if (old?.heroId !== record.heroId) return;
    this.gHeroMsgVo = record;
    // A record with an unchanged star keeps the picked materials, so a mere refresh doesn't undo
    // the player's choice.
    if (record.value !== old.value) emptySlots();
    // The step is read after the new record has been stored, so this is the star just reached and
    // not the one before.
    const reached = this.step?.from;
    if (reached && record.value > old.value) this.celebrate(old, reached);
    // celebrate sets gOldHeroMsgVo at once when a breakthrough begins. The redraw is then left to
    // the end of the animation, or the new star would show before the flight lands.
    if (!this.gOldHeroMsgVo) this.updateCurHeroView();
  }

  private celebrate(old: HeroUpgradeVo, reached: HeroStarConfigVo): void {
    // A progress of 0 means that the step completed a star and the bar starts again; any other
    // value is a step within a star.
    const isWhole = reached.progress === 0;
    SoundUtil.playEffectSound(SOUND_STEP);
    this.gTrack.showBar(reached, !isWhole);
    if (!isWhole) {
      const banner = reached.isAwaken ? AWAKEN : reached.isFlyUp ? FLYUP : SHENG_XING;
      // A completed star gets no banner. It gets the flight if the old record stood at a
      // breakthrough, and otherwise just the sound and the bar.
      SuccessEffect.showEffectOnlyOne(keyOf(banner), banner, 324, 200, this);
    } else if (stepOf(old)?.from.status === StarStatus.BREAKTHROUGH) this.playThrough(old, reached);
  }

  /**
   * Runs in three stages: a trail flies from the bar to the new star, the burst plays there, and
   * its end calls onPlayThroughCompleteHandler. The success window is handed to holdNews, so that
   * it waits for this end.
   */
  private playThrough(old: HeroUpgradeVo, reached: HeroStarConfigVo): void {
    const star = this.gTrack.middleOf(reached.starNum);
    const land = () => {
      // The player may have turned to another hero during the animation.
      if (this.gOldHeroMsgVo !== old) return;
      // The stars are redrawn only on landing, so the new one appears together with the burst.
      this.gTrack.showStars(reached);
      this.gBurst = Effect.createEffect(STAR_BURST);
      this.gBurst.showEffect(star.x, star.y, this, -1, () => this.onPlayThroughCompleteHandler());
    };
    // Set before the flight starts, since both the landing check and the lock on further steps
    // depend on it.
    this.gOldHeroMsgVo = old;
    this.holdNews(() => HeroBreakThroughSuccessPanel.getInstance().showPanel(old));
    // On a page 1000 high the flight begins at y = 1000 - 413 = 587, so it follows the bar when
    // the page's height changes.
    const from = { x: FLIGHT_FROM.x, y: this.height - FLIGHT_FROM.fromBottom };
    MoveMotionUtil.trailingMotion(from, star, this, land, this, FLIGHT_TIME);
  }

  private onPlayThroughCompleteHandler(): void {
    this.gBurst = null;
    // Cleared before the redraw, which ends the lock: from here on the upgrade button works and
    // new records are drawn directly.
    this.gOldHeroMsgVo = null;
    this.tellNews();
    this.updateCurHeroView();
  }

  /**
   * Draws the page from one step and one record. It does nothing without them, which is the case
   * after forgetHero.
   */
  private updateCurHeroView(): void {
    const { step, gHeroMsgVo: record } = this;
    if (!step || !record) return;
    this.gTrack.showStars(step.from);
    this.gTrack.showBar(step.from);
    this.gGains.show(record, step);
    this.gImgTopStar.visible = !step.to;
    this.gGroupCost.visible = !!step.to;
    // Steps with their own window reset the materials when it opens, so they are picked there and not here.
    this.gGroupCost.touchChildren = !WINDOW_TEXTS[step.from.status];
    // At the top the costs keep their last content, but their group is hidden above.
    if (step.to) this.gCosts.show(record.heroId, step.to);
    this.updateCurHeroSkill(step);
    this.updateHeroTalents(step);
    this.updateButtons(step);
  }

  private updateCurHeroSkill({ hero, from }: StarStep): void {
    const skills = skillsByPosition(hero.heroConfigVo?.skillList ?? [], hero.star);
    this.gSkills.forEach((item, at) => {
      // A place shows the skill the hero has, or else the one still to be gained. Places beyond
      // the hero's skills get undefined.
      item.setData(skills[at]?.current ?? skills[at]?.next, hero.star);
      item.showLv = from.stage > 1;
    });
    // The background depends on the number of skills: three of them give the picture ending in
    // skill3_png, and none gives no picture.
    this.gImgSkillBg.source = skills.length
      ? `HeroUpgradeStarSkillBg_json.HeroUpgradeStar_skill${skills.length}_png`
      : null;
    const extra = HeroManager.getInstance().getHeroSkillConfigVo(hero.dyncSkills[0] ?? 0);
    this.gGroupSkill2.visible = extra !== null;
    if (extra) this.gSkillIcon.loadByURL(UrlManager.getHeroSkillIcon(extra.iconId));
  }

  private updateHeroTalents(step: StarStep): void {
    const { hero, to } = step;
    this.gBtnChangeTalent.visible = hero.talentList.length > 0;
    // Talents are shown when the next step awakens the hero or flies up, and also at the top of a
    // hero that has flown up.
    this.gGroupTalent.visible = isFlyingUp(step) || !!to?.isAwaken;
    if (!this.gGroupTalent.visible) return;
    for (const [at, icon] of this.gTalents.entries()) icon.setData(talentOfStep(hero, TALENT_STEPS[at]), hero.heroId);
  }

  /**
   * While there is a next step, exactly one of the artery, stage and upgrade buttons is visible.
   * At the top all three are hidden, and the button for quality appears if the hero is below
   * golden.
   */
  private updateButtons({ hero, from, to }: StarStep): void {
    const windowText = WINDOW_TEXTS[from.status];
    // Applies only to steps that fly up. A step that needs artery level 30 is blocked at 29 and
    // open at 30.
    const needsArtery = !!to?.isFlyUp && to.dragonLevel > DragonArteryManager.getInstance().dragonArteryLevel;
    this.gBtnGoToUpgradeQuality.visible = !to && hero.quality < ColorType.GOLDEN;
    this.gBtnGoToDrageonArtery.visible = needsArtery;
    this.gBtnUpgradeStage.visible = !!to && !needsArtery && !!windowText;
    this.gBtnUpgrade.visible = !!to && !needsArtery && !windowText;
    // A full bar means that the next tap completes the star, so the button names the breakthrough
    // and not the usual raise.
    this.gBtnUpgrade.textId = from.progress === FULL_BAR ? TEXT_BREAK : TEXT_RAISE;
    if (windowText) this.gBtnUpgradeStage.textId = windowText;
  }

  private onUpgradeBtnClickHandler(): void {
    // Taps that follow too quickly are swallowed before anything else happens, so one step isn't
    // sent twice.
    if (!this.gGuard.pass()) return;
    this.gWeakGuide.shown = false;
    const { step } = this;
    // No step is sent while a breakthrough plays, because the page still shows the old star then.
    if (step && !this.gOldHeroMsgVo) sendStep(step.hero);
  }

  private onUpgradeStageBtnClickHandler(): void {
    // Without a step the status falls back to the top, which has no window text, so the next line
    // returns.
    const status = this.step?.from.status ?? StarStatus.TOP;
    if (!WINDOW_TEXTS[status]) return;
    // Awakening and flying up share a panel; only a stage has its own. The panel gets the shown
    // record, not the hero's latest state.
    (status === StarStatus.STAGE ? HeroUpgradeStagePanel : HeroAwakenPanel).getInstance().show(this.gHeroMsgVo);
  }

  private explainSkill(skillId: number, isActive: boolean): void {
    HeroSkillTips.getInstance().show(skillId, this, 0, TIPS_Y, this.gHeroVo.heroId, isActive, true);
  }

  private goToQuality(): void {
    const { heroId, quality } = this.gHeroVo;
    // If the check fails, the value is false, and spreading it below adds nothing: the window
    // opens on its first tab without a chosen hero. Otherwise a hero of quality 4 passes 5 as the
    // target.
    const forHim = HeroUpgradeQualityManager.getInstance().checkHeroHasUpgradeQualityConfig(this.gHeroVo) && {
      params: [heroId, quality + 1],
    };
    this.appDispatcher(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL, { tabIndex: 0, ...forHim });
  }

  private showRules(): void {
    const { step } = this;
    if (!step) return;
    // Awakening is tested first, so it wins when both conditions hold. At the top only flying up
    // or the general article remain.
    const article = step.to?.isAwaken ? Help.AWAKENING : isFlyingUp(step) ? Help.FLY_UP : Help.STARS;
    this.appDispatcher(EventName.OPEN_HELP_CENTER, article);
  }

  /** If the player can't take the step, the tutorial leads him out of the window. */
  private addGuide(): void {
    const stage = 'HERO_UP_STAR';
    const { gBtnUpgrade: view } = this;
    if (!tutorial.checkIsInGuide(stage, 4)) return;
    // The button must be visible as well, since a step with its own window or one blocked by the
    // artery hides it and leaves nothing to point at.
    if (view.visible && HeroManager.getInstance().checkHeroCanUpgradeStar(this.gHeroVo, false, true)) {
      // The tutorial's tap goes through the button's own handler, so the tap pause and the lock
      // during animations hold for it too.
      const tap = () => this.onUpgradeBtnClickHandler();
      tutorial.pointAt({ stage, step: 4, view, x: 100, y: 34, tap });
    } else tutorial.recordGuideData(stage, 5);
  }
}
