/*
 * Shows the player's progress over the campaign's landscape and turns taps into events that open
 * other windows. It keeps no progress itself: `update` reads all of it from `MapManager` and runs
 * on activation and again when the region, a city or the main city's level changes. Smaller events
 * refresh just the power, the dots, the expedition's bar or the milestone icon. Attack and sweep
 * first switch the map to the city's region and then open their window, and the tutorial calls the
 * same handlers as the buttons.
 */
import { ReportStatisticsUtil } from '#boot/report/ReportStatisticsUtil';
import { ReportStep } from '#boot/report/ReportStep';
import { EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { FightManager } from '#fight/data/FightManager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { pointAt, tutorial } from '#guide/tutorial/tutorial';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { ChartRankTabIndex } from '#social/chart/messages';
import { StageView } from '#ui/base/StageView';
import { Effect } from '#ui/effect/Effect';
import { Message } from '#ui/message/Message';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { Label } from '#ui/text/Label';
import type { ComIconFunButton } from '#ui/widget/ComIconFunButton';
import { hasLevelFor } from '../attack/requirements';
import { CityState, EXPEDITION_TOKEN } from '../data/constants';
import { MapManager } from '../data/MapManager';
import type { BattlePreIcon } from '../preview/BattlePreIcon';
import { TEXT_ALL_TAKEN } from '../texts';
import type { CityBattleTips } from './CityBattleTips';
import type { CityRoad } from './CityRoad';
import { mapParts } from './mapParts';

const TEXT_NOTHING_TO_SWEEP = 9025;
const TEXT_CHAPTER = 7210012;
const TEXT_NO_CHAPTER_AWARD = 7210011;
const ATTACK_EFFECT = 2043;
const TOP_BAR = 48;
/** The goal of flying experience, as distances from the left and the lower edge of the screen. */
const EXP_GOAL = { left: 30, bottom: 312 };

/**
 * Pairs of a guide's name and a step; `addGuide` ties them to the attack button.
 */
const ATTACK_STEPS = [
  ['CITY_CONQUER_INCOME', 6],
  ['NOBILITY_AWARD', 6],
  ['BATTLE_7', 3],
  ['BATTLE_4', 3],
  ['BATTLE_5', 2],
  ['BATTLE_6', 2],
] as const;

/** The buttons over the campaign's landscape. */
export class CityMapUI extends StageView {
  static readonly EVENT_FLY_EXP_ICON = EventName.EVENT_FLY_EXP_ICON;

  gTop: Group;
  gIncomeSlot: Group;
  gBtnExpedition: ComIconFunButton;
  gBtnRank: ComIconFunButton;
  gBtnChapter: ComIconFunButton;
  gBtnAward: ComIconFunButton;
  gBtnRegions: ComIconFunButton;
  gTxtPower: Label;
  gTxtChapter: Label;
  gTxtStars: Label;
  gRoad: CityRoad;
  gPreIcon: BattlePreIcon;
  gTips: CityBattleTips;
  gGrpNext: Group;
  gTxtNext: Label;
  gFlameSlot: Group;
  gBtnAttack: ComIconFunButton;
  gBtnSweep: ComIconFunButton;
  /**
   * Exists only between `active` and `deActive`, since each activation makes a new effect.
   */
  private flame: Effect | null;

  constructor() {
    super('skins.CityMapUI');
    this.isRenderGroup = true;
  }

  private get manager(): MapManager {
    return MapManager.getInstance();
  }

  protected override configUI(): void {
    // `mapParts` may provide no income button. The slot then stays empty, but `onMapShown` still
    // passes it to the tutorial.
    const income = mapParts.makeIncomeButton(() => this.onIncomehandler());
    if (income) this.gIncomeSlot.addChild(income);
    this.gBtnExpedition.isShowBar(true);
    this.onTap(this.gBtnAttack, this.onAtkCityhandler);
    this.onTap(this.gBtnSweep, this.onSweepAwayhandler);
    this.onTap(this.gBtnAward, this.openPassAwards);
    this.onTap(this.gBtnChapter, this.openChapterAward);
    this.onTap(this.gBtnRegions, () => this.appDispatcher(EventName.OPEN_CITY_BATTLE_MAP_VIEW));
    this.onTap(this.gBtnRank, () =>
      this.appDispatcher(EventName.OPEN_CHART_VIEW, { type: ChartRankTabIndex.CITY_RANK }),
    );
    this.onTap(this.gBtnExpedition, () => this.appDispatcher(EventName.OPEN_EXPEDITION_PANEL));
  }

  override active(): void {
    super.active();
    this.listen(this.manager, MapManager.CURRENT_CITY_ID_CHANGE, this.update);
    this.listen(EventName.CITY_UPDATE, this.update);
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.update);
    this.listen(EventName.UPDATE_CITY_PASS_AWARD_PANEL, this.updateDots);
    this.listen(EventName.UPDATE_CHAPTERAWARD_TIPS, this.updateDots);
    this.listen(EventName.UPDATE_BATTELE_PRE_VIEW, this.isShowBattlePreIcon);
    this.listen(EventName.EVENT_FLY_EXP_ICON, ({ data }) => this.onFlyExpIcon(data));
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.CITY_SWEEP_POWER, this.updatePower);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateCostItemCount);
    // The listeners report later changes only, so the present state has to be drawn once here.
    this.update();
    this.updateCityBattleId();
    this.flame = Effect.createEffect(ATTACK_EFFECT);
    this.flame.showEffect(0, 0, this.gFlameSlot);

    const fights = FightManager.getInstance();
    if (fights.isShowCityBattleTip) this.gTips.showView();
    // Cleared even if the tips had nothing to show, so one battle gives at most one notice.
    fights.isShowCityBattleTip = false;
    this.addGuide();
  }

  override deActive(): void {
    super.deActive();
    this.flame?.reset();
    this.flame = null;
  }

  /** Runs each time that the map is shown, even if it was on the screen already. */
  onMapShown(): void {
    if (this.manager.isShowCityMapAchievement) this.openPassAwards();
    // Cleared at once, so that the next showing of the map does not open the awards again.
    this.manager.isShowCityMapAchievement = false;
    pointAt(this.gIncomeSlot, [['CITY_CONQUER_INCOME', 3]], () => {
      // The hint belongs to step 3, and the income opens only if the guide stands at step 4 when
      // the callback runs.
      if (tutorial.checkIsInGuide('CITY_CONQUER_INCOME', 4)) this.onIncomehandler();
    });
  }

  onAtkCityhandler(): void {
    if (tutorial.checkIsInGuide('BATTLE_4', 4)) ReportStatisticsUtil.reportStep(ReportStep.CLICK_BATTLE_GC);
    const { manager } = this;
    const city = manager.getNewestOpenCityVo()?.cityvo;
    if (!city) {
      Message.say(TEXT_ALL_TAKEN);
      return;
    }
    // Remembered before the level is checked. Even if the player's level is too low, a later
    // `SHOW_CITY_MAP` without a `mapId` opens this city's region.
    manager.pastCityVO = city;
    if (!hasLevelFor(city)) return;
    this.appDispatcher(EventName.SHOW_CITY_MAP, { mapId: city.regionId });
    // `CityMapController` sets `pastCityVO` to null when it gets a `mapId`, so the city has to be
    // stored again after the event.
    if (manager.isFinishNewGuideBattle()) manager.pastCityVO = city;
    this.appDispatcher(EventName.OPEN_CITY_ENEMY_EMBATTLE_PANEL, {
      embattleId: EmbattleId.NORMAL_ONE,
      cityId: city.id,
      isDirectlyAttack: city.state === CityState.PASS,
    });
  }

  onSweepAwayhandler(): void {
    const city = this.manager.getNewestSweepAwayCityVo()?.cityvo;
    if (!city) {
      Message.say(TEXT_NOTHING_TO_SWEEP);
      return;
    }
    this.appDispatcher(EventName.SHOW_CITY_MAP, { mapId: city.regionId });
    // Must follow `SHOW_CITY_MAP`, whose `mapId` makes the controller forget the past city.
    this.manager.pastCityVO = city;
    this.appDispatcher(EventName.OPEN_CITY_SWEEP_DETAILS_PANEL, city);
  }

  onIncomehandler(): void {
    this.appDispatcher(EventName.OPEN_CITY_CONQUER_INCOME_VIEW);
  }

  isShowBattlePreIcon(): void {
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.BATTLE_PRE);
    this.gPreIcon.visible = isOpen && this.manager.isShowPreIcon();
  }

  /**
   * Each call makes its own picture, so several can fly at once. `point` is measured on the stage
   * but used unchanged as a position in this view, so the view's origin has to match that of the
   * stage.
   */
  onFlyExpIcon({ url, point }: { url: string; point: Point }): void {
    const icon = this.addChild(new Image());
    icon.loadByURL(url);
    icon.touchEnabled = false;
    icon.position.set(point.x, point.y);
    // A random bend gives each flight another curve. From a point at 300, 600 it lies between -200
    // and 700 across and between 550 and 850 down.
    const bend = { x: point.x + 400 - 900 * Math.random(), y: point.y + 300 * Math.random() - 50 };
    // Counted from the lower edge, so the goal follows the screen's height: with a height of 1280
    // it lies at y 968.
    const goal = { x: EXP_GOAL.left, y: this.height - EXP_GOAL.bottom };
    MoveMotionUtil.moveToBezier(icon, goal, bend, () => icon.removeFromParent());
  }

  override fitStage(): void {
    super.fitStage();
    this.gTop.y = TOP_BAR + GameManager.getInstance().topOffsetY;
  }

  private update(): void {
    const next = this.manager.getNewestOpenCityVo()?.cityvo;
    this.gGrpNext.visible = !!next;
    this.gTxtNext.text = next?.title ?? '';
    // `currentCityId` holds the id of a region here, not of a city; the road below takes the same
    // number.
    const region = this.manager.getRegionData(this.manager.currentCityId);
    // Regions count from 0 but are shown from 1, so region 0 appears as chapter 1. Without a
    // region, both texts are emptied.
    this.gTxtChapter.text = region ? LanguageUtil.getLanguage(TEXT_CHAPTER, region.id + 1, region.name) : '';
    this.gTxtStars.text = region?.starTally ?? '';
    this.gRoad.show(this.manager.currentCityId);
    this.updatePower();
    this.updateDots();
    this.updateCostItemCount();
    this.isShowBattlePreIcon();
  }

  /**
   * Chooses the next city as the target, for battles that the player starts in a team's window without having chosen a
   * city.
   */
  private updateCityBattleId(): void {
    // Once no city is open, the old target stays. This runs on activation and not in `update`, so
    // a refresh does not replace a target chosen meanwhile.
    this.manager.attackId = this.manager.getNewestOpenCityVo()?.cityvo.id ?? this.manager.attackId;
  }

  private updatePower(): void {
    this.gTxtPower.text = `${RoleManager.selfPlayerVo.citySweepPower}/${this.manager.sweepPowerLimit}`;
  }

  private updateDots(): void {
    this.gBtnAward.marked = this.manager.hasPassAward;
    this.gBtnChapter.marked = this.manager.hasAwardReceive;
  }

  private updateCostItemCount(): void {
    const { passCityId } = this.manager;
    // The limit comes from the city passed last. Before the first conquest the index is -1, no
    // city is found, and the limit of 0 hides the bar.
    const limit = this.manager.getCityData(passCityId[passCityId.length - 1])?.expeditionMax ?? 0;
    this.gBtnExpedition.isShowBar(limit > 0);
    this.gBtnExpedition.setBarValue(BagManager.getInstance().getPropCountByTid(EXPEDITION_TOKEN), limit);
  }

  private openPassAwards(): void {
    this.appDispatcher(EventName.OPEN_CITY_PASS_AWARD_PANEL);
  }

  private openChapterAward(): void {
    const award = this.manager.getNextChapterAward();
    if (award) this.appDispatcher(EventName.OPEN_CHAPTERAWARD_VIEW, award);
    else Message.say(TEXT_NO_CHAPTER_AWARD);
  }

  private addGuide(): void {
    // Runs on activation and again at each `DO_NEXT_GUIDE`, because the next step may concern
    // another button.
    pointAt(this.gBtnAttack, ATTACK_STEPS, () => this.onAtkCityhandler());
    pointAt(this.gBtnAward, [['BATTLE_BOX', 2]], () => this.openPassAwards());
  }
}
