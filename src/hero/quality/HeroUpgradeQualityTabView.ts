/*
 * Runs the page where the player picks a step, fills its slots, chooses a skill and asks for the
 * upgrade. The selected step and skill live in the quality manager, not here: select() writes the
 * step there, and the slots, the skill and the button are drawn from it. rebuild() loads the steps
 * of the current camp and selects one, while bag and hero updates go through recount(), which
 * keeps the selection if the step is still listed. The request is sent as an event once the
 * materials and the skill have passed their checks.
 */
import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_OK } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { BagManager } from '#items/bag/BagManager';
import { Alert } from '#ui/alert/Alert';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { TapGuard } from '#ui/widget/TapGuard';
import { HeroCamp } from '../config/configs';
import { CampTabs } from '../head/CampTabs';
import { HeroManager } from '../own/HeroManager';
import { STEP_TAP_PAUSE } from '../star/sendStep';
import type { HeroUpgradeQualityConfigVo } from './HeroUpgradeQualityConfigVo';
import { HeroUpgradeQualityManager } from './HeroUpgradeQualityManager';
import { HeroUpgradeQualityPreviewPanel } from './HeroUpgradeQualityPreviewPanel';
import { HeroUpgradeQualitySelectHeroHead } from './HeroUpgradeQualitySelectHeroHead';
import { FLIGHT_EFFECT, HeroUpgradeQualitySkillSelectPanel } from './HeroUpgradeQualitySkillSelectPanel';
import { HeroUpgradeQualitySoulMaterialGrid } from './HeroUpgradeQualitySoulMaterialGrid';
import { MAIN_SLOT } from './QualitySlot';

const TEXT_CONFIRM = 1000424;
const TEXT_CHOOSE_AGAIN = 1000542;
const GOLDEN_EFFECT = 7010;
const FADE_TIME = 100;
/**
 * The skin needs a gMaterialGrid and a gImgSmallGrid for each of these numbers. showSlots() hides
 * the grids that a step doesn't use.
 */
const SLOTS = [0, 1, 2, 3, 4] as const;

type Step = HeroUpgradeQualityConfigVo;
type Slot = (typeof SLOTS)[number];
type SlotParts = Record<`gMaterialGrid${Slot}`, Group> & Record<`gImgSmallGrid${Slot}`, Image>;

const { getLanguage } = LanguageUtil;
const manager = () => HeroUpgradeQualityManager.getInstance();
const heroes = () => HeroManager.getInstance();
/**
 * A quality of 0 matches any step of the hero, and a hero id of 0 matches nothing.
 */
const isStepOf = (heroId: number, quality: number) => (step: Step) =>
  heroId > 0 && step.heroId === heroId && (!quality || step.quality === quality);

/** The page that raises a hero to his next quality. */
export class HeroUpgradeQualityTabView extends PopTabView {
  gImgBg: Image;
  gImgLight: Image;
  gGroupHero: Group;
  gHeroImg: Image;
  gImgName: Image;
  gGroupStep: Group;
  gGroupSkill: Group;
  gSkillIcon: Image;
  gImgAddSkill: Image;
  gGroupPriview: Group;
  gGroupTabs: Group;
  gBtnUpgrade: SimpleButton;
  private gTabs: CampTabs;
  private gList: LumScroller;
  private gCells: HeroUpgradeQualitySoulMaterialGrid[];
  private gGolden: LoopingEffect;
  private gGuard: TapGuard;
  /**
   * The same array that the list shows, so an index in the list is also an index here.
   */
  private gSteps: readonly Step[];
  /**
   * The hero id and quality that the page was asked to show, either of which may be absent. It is
   * kept because show() can come before the page is active.
   */
  private gWish: readonly number[];

  constructor() {
    super('skins.heroUpgradeQualityPanel');
  }

  protected override configUI(): void {
    this.gGuard = new TapGuard(STEP_TAP_PAUSE);
    this.gGolden = new LoopingEffect(GOLDEN_EFFECT, (effect) => effect.showEffect(318, 200, this.gGroupHero, 0));
    this.gTabs = this.gGroupTabs.addChild(new CampTabs(620));
    // A change of tab passes no hero, so the first step that isn't locked is selected.
    this.gTabs.addEventListener(CampTabs.TAB_CHANGE, () => this.rebuild());
    this.gList = this.addChild(new LumScroller(HeroUpgradeQualitySelectHeroHead, 624, 0));
    this.gList.anchors = { left: 8, top: 700, bottom: 123 };
    this.gList.setOrientation('rows', 4);
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, ({ data }) => this.onStepTap(this.gSteps[data as number]));
    this.gCells = SLOTS.map((slot) =>
      this.parts[`gMaterialGrid${slot}`].addChild(new HeroUpgradeQualitySoulMaterialGrid()),
    );
    this.onTap(this.gGroupSkill, this.chooseSkill);
    this.onTap(this.gGroupPriview, this.preview);
    this.onTap(this.gBtnUpgrade, this.upgrade);
  }

  override show(params: unknown): void {
    this.gWish = (params as readonly number[] | null) ?? [];
    // If the page isn't on show yet, active() picks up the wish instead.
    if (this.gAlreadyShowed) this.showHero(...this.gWish);
  }

  showHero(heroId = 0, quality = 0): void {
    const hasStep = (camp: number) => manager().getUpgradeQualityHeroList(camp).some(isStepOf(heroId, quality));
    // Finds the first camp whose list has the wished step. Tab 0 is used if no hero is wished or
    // no camp has the step.
    this.gTabs.changeIndexOnly((heroId && Object.values(HeroCamp).find(hasStep)) || 0);
    this.rebuild(heroId, quality);
    const wished = this.gSteps.find(isStepOf(heroId, quality));
    // rebuild() doesn't select a locked step but falls back to another, so the player is told why
    // here.
    const lock = wished && manager().lockOf(wished);
    if (lock) Message.show(lock);
  }

  override active(): void {
    super.active();
    // The skill window plays this effect when a choice is confirmed, so it is loaded ahead of
    // time.
    Effect.preLoadEffect(FLIGHT_EFFECT);
    this.showHero(...this.gWish);
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gHeroImg);
    // The next hero then fades in from nothing, without first fading out the old picture.
    this.gHeroImg.alpha = 0;
    this.gGolden.shown = false;
    // Leaving the page drops the selection. A skill still in flight then finds another selectStep
    // and isn't stored.
    manager().select(null);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.HERO_UPGRADE_QUALITY_SELECT_SOUL_UPDATE, this.showSlots);
    this.listen(EventName.HERO_UPGRADE_QUALITY_SELECT_SKILL_UPDATE, this.showSkill);
    // Only the hero is passed on, so his next step is selected if it is listed and not locked.
    this.listen(EventName.HERO_UPGRADE_QUALITY_SUCCESS, () => this.rebuild(manager().selectStep?.heroId));
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.recount);
    this.listenPerFrame(heroes(), EventName.HERO_MSG_VO_UPDATE, this.recount);
  }

  /**
   * The numbered parts have no fields of their own, so this view of the page gives their computed
   * names a type.
   */
  private get parts(): SlotParts {
    return this as this & SlotParts;
  }

  /**
   * Lists the steps of the chosen camp. It selects the step of `heroId` if possible, otherwise the first that isn't
   * locked.
   */
  private rebuild(heroId = 0, quality = 0): void {
    const steps = manager().getUpgradeQualityHeroList(this.gTabs.index, true);
    const wished = steps.find((step) => isStepOf(heroId, quality)(step) && !manager().lockOf(step));
    this.gSteps = steps;
    // The list needs its new steps before select() sets an index in them.
    this.gList.dataProvider = steps;
    // If no step is open, null is selected, and select() hides the hero, the step and the button.
    this.select(wished ?? steps.find((step) => step.isReachMainCityLimit) ?? null);
    // With no selection the index is -1, so the list goes to its top.
    this.gList.scrollToIndex(Math.max(0, this.gList.selectedIndex));
    this.showCampDots();
  }

  private onStepTap(step: Step): void {
    const { selectStep } = manager();
    const lock = manager().lockOf(step);
    if (lock) Message.show(lock);
    if (!lock && step !== selectStep) this.select(step);
    else this.gList.selectedIndex = selectStep ? this.gSteps.indexOf(selectStep) : -1;
  }

  private select(step: Step | null): void {
    // The manager has to know the step first, because showSlots() at the end reads it from there.
    manager().select(step);
    // Without a step the page still needs a background and a light, and takes the purple ones.
    const quality = step?.quality ?? ColorType.PURPLE;
    this.gList.selectedIndex = step ? this.gSteps.indexOf(step) : -1;
    this.gGroupStep.visible = step !== null;
    this.gGroupHero.visible = step !== null;
    this.gBtnUpgrade.visible = step !== null;
    this.gImgBg.loadByURL(UrlManager.getHeroUpgradeQualityBg(quality));
    this.gImgLight.loadByURL(UrlManager.getHeroUpgradeLight(quality));
    this.gGolden.shown = quality === ColorType.GOLDEN;
    if (!step) return;
    const { gHeroImg } = this;
    const headpic = heroes().getHeroConfigData(step.heroId)?.headpic ?? 0;
    this.gImgName.loadByURL(UrlManager.getHeroNameImgUrl(headpic, quality));
    // The fade-out takes time in proportion to what is still visible: 100 ms from full alpha, 50
    // ms from half and none from 0. The picture is exchanged at alpha 0, and `replace` is there
    // for a selection made during an earlier fade.
    tween(gHeroImg, { replace: true })
      .to({ alpha: 0 }, gHeroImg.alpha * FADE_TIME)
      .call(() => gHeroImg.loadByURL(UrlManager.getHeroTransParentImageUrl(headpic)))
      .to({ alpha: 1 }, FADE_TIME);
    // The skill isn't drawn from here. showSkill() runs only on its own event.
    this.showSlots();
  }

  private showSlots(): void {
    const step = manager().selectStep;
    if (!step) return;
    for (const slot of SLOTS) {
      // A step with 3 materials uses slots 0 to 2, and slots 3 and 4 are hidden.
      const isUsed = slot < step.materialList.length;
      this.parts[`gMaterialGrid${slot}`].visible = isUsed;
      if (!isUsed) continue;
      const frame = slot === MAIN_SLOT ? 'grid' : 'small_grid';
      this.parts[`gImgSmallGrid${slot}`].source = `heroUpgradeQuality_json.${frame}_${step.quality}_png`;
      this.gCells[slot].setSoulData(step, slot);
    }
    // The same check as in upgrade(), except that the second argument is false here and true for a
    // tap.
    this.gBtnUpgrade.marked = manager().checkHeroCanUpgradeQuality(step, false, true);
  }

  private showSkill(): void {
    const skill = heroes().getHeroSkillConfigVo(manager().selectSkillId);
    // A step whose skill list is empty hides the whole group. Otherwise either the chosen icon or
    // the plus sign shows.
    this.gGroupSkill.visible = !!manager().selectStep?.skillList.length;
    this.gSkillIcon.visible = skill !== null;
    this.gImgAddSkill.visible = !skill;
    if (skill) this.gSkillIcon.loadByURL(UrlManager.getHeroSkillIcon(skill.iconId));
  }

  private showCampDots(): void {
    for (const camp of Object.values(HeroCamp)) {
      if (manager().hasStepToTake(camp)) this.gTabs.showTipIcon(camp);
      else this.gTabs.hidTipIcon(camp);
    }
  }

  /**
   * Handles changes of the bag and of the heroes, both of which can alter what the player has for
   * each step.
   */
  private recount(): void {
    const step = manager().selectStep;
    // The hero's new quality may come after the answer. The selected step is then done, and isn't in the list any more.
    if (step && !manager().getUpgradeQualityHeroList(this.gTabs.index).includes(step)) {
      // rebuild() already renews the list, the slots and the dots, so nothing below is needed
      // after it.
      this.rebuild(step.heroId);
      return;
    }
    // Redraws the rows with their new counts and marks without changing the selection.
    this.gList.updateData();
    this.showSlots();
    this.showCampDots();
  }

  private chooseSkill(): void {
    const step = manager().selectStep;
    if (step && heroes().materials.mayChoose())
      HeroUpgradeQualitySkillSelectPanel.getInstance().show(step, this.gGroupSkill);
  }

  private preview(): void {
    const step = manager().selectStep;
    if (step) HeroUpgradeQualityPreviewPanel.getInstance().show(step);
  }

  private upgrade(): void {
    const step = manager().selectStep;
    // The guard comes first, so every tap counts for the pause, even one that fails the checks
    // after it.
    if (this.gGuard.pass() && step && manager().checkHeroCanUpgradeQuality(step, true, true)) this.ask(step);
  }

  /**
   * Asks the player to confirm the skill. The skill that he has chosen may still be flying to its place while he reads
   * the question, so he is asked again if it has changed.
   */
  private ask(step: Step): void {
    // The event carries no data. The step and the skill therefore have to be right in the manager
    // at the moment it is sent.
    const request = () => this.appDispatcher(EventName.HERO_UPGRADE_QUALITY_REQUEST);
    const skill = heroes().getHeroSkillConfigVo(manager().selectSkillId);
    // A step without skills needs no question. If skills exist but none is chosen, the choice
    // opens instead.
    if (!step.skillList.length) request();
    else if (!skill) this.chooseSkill();
    else {
      Alert.show({
        text: getLanguage(TEXT_CONFIRM, skill.name),
        yes: getLanguage(TEXT_OK),
        onYes: () => {
          // The selection may have changed while the question was open. The answer was for the old
          // step, so nothing is sent.
          if (manager().selectStep !== step) return;
          // If the question named skill A and skill B has landed since, ask() runs again and names
          // B.
          if (manager().selectSkillId === skill.id) request();
          else this.ask(step);
        },
        no: getLanguage(TEXT_CHOOSE_AGAIN),
        onNo: () => this.chooseSkill(),
      });
    }
  }
}
