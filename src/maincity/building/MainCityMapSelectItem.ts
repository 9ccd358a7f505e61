import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { Point } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { drawWhenWhole } from '#engine/ui/pictures';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { tutorial } from '#guide/tutorial/tutorial';
import { WeakGuideId, WeakGuideManager } from '#guide/tutorial/WeakGuideManager';
import { DragonSoulManager } from '#items/dragonSoul/DragonSoulManager';
import { CompoundManager } from '#items/forge/CompoundManager';
import { EquipComposeManager } from '#items/forge/compose/EquipComposeManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { isResBuild } from '../city/buildingIds';
import type { MainCityBuildLvVo } from '../city/MainCityBuildLvVo';
import { MainCityManager } from '../city/MainCityManager';
import type { MainCityMapConfigVo } from '../city/MainCityMapConfigVo';
import type { DetailKind } from '../detail/levelTables';
import { showDetails } from '../map/cityWindows';
import { MainCityLayerManager } from '../map/MainCityLayerManager';
import { MainCityUtil } from '../upgrade/MainCityUtil';
import { openUpgrade } from './openUpgrade';

type ById<Value> = Readonly<Record<number, Value | undefined>>;

/** The buttons, in the order in which they are given places. */
const BUTTONS = ['gBtnLevelUp', 'gBtnEnter', 'gBtnDetail', 'gBtnOther'] as const;
type ButtonName = (typeof BUTTONS)[number];

/** The places of the buttons' corners: left, right, above and below. */
const SLOTS = [
  [27, 73],
  [211, 73],
  [117, -18],
  [117, 159],
];
/** The distance from a button's corner to the middle of its round picture. */
const RADIUS = 40;
const GUIDE_DELAY = 700;
const WEAK_GUIDE_EFFECT = 9001;

/** The buildings whose "enter" button doesn't open the building's own function. */
const JUMPS: ById<number> = {
  [Id.CAVALRY_CAMP]: HandlerType.OPEN_CAVALRY_CAMP,
  [Id.INFANTRY_CAMP]: HandlerType.OPEN_INFANTRY_CAMP,
  [Id.MAINCITY]: HandlerType.OPEN_MAIN_CITY_BUFF_PANEL,
};

const DETAILS: ById<DetailKind> = {
  [Id.PRODUCE_TRAINING]: 'Res',
  [Id.CAMP]: 'Camp',
  [Id.CAVALRY_CAMP]: 'Camp',
  [Id.INFANTRY_CAMP]: 'Camp',
  [Id.STORE]: 'Storehouse',
  [Id.ALTAR]: 'Alter',
  [Id.MAINCITY]: 'Main',
  [Id.WALL]: 'Wall',
  [Id.SCIENCE]: 'Science',
  [Id.FORGE]: 'Forge',
};

const EXTRAS: ById<readonly [picture: string, open: () => void]> = {
  [Id.WALL]: ['mapItem_json.mapItem_Defense_png', () => GameDispatcher.send(EventName.OPEN_CITY_WALL_DEFENSE_PANEL)],
  [Id.FORGE]: ['mapItem_json.mapItem_compose_png', () => HandlerUtil.doHandler(HandlerType.OPEN_EQUIP_COMPOSE_PANEL)],
  [Id.MAINCITY]: ['mapItem_json.mapItem_affair_png', () => HandlerUtil.doHandler(HandlerType.OPEN_AFFAIR_PANEL)],
};

/** The task for which a player may have been led to a building. For this task, the menu marks the "enter" button. */
const ERRANDS: ById<number> = {
  [Id.CAMP]: WeakGuideId.RECRUIT_SOLDIER,
  [Id.CAVALRY_CAMP]: WeakGuideId.RECRUIT_SOLDIER,
  [Id.INFANTRY_CAMP]: WeakGuideId.RECRUIT_SOLDIER,
  [Id.SCIENCE]: WeakGuideId.SCIENCE_RESEARCH,
  [Id.ALTAR]: WeakGuideId.ALTAR,
};

/** The steps of the tutorial at this menu. A step without a button is done when the menu opens. */
const GUIDE: readonly (readonly [stage: string, step: number, buildId: number, button?: ButtonName, level?: number])[] =
  [
    ['ALTAR', 2, Id.ALTAR],
    ['INFANTRY_RECRUIT', 1, Id.INFANTRY_CAMP],
    ['MAINCITY_UPGRADE_1', 2, Id.MAINCITY],
    ['AFFAIR', 2, Id.MAINCITY],
    ['MAINCITY_UPGRADE_2', 2, Id.MAINCITY],
    ['ALTAR', 3, Id.ALTAR, 'gBtnEnter'],
    ['INFANTRY_RECRUIT', 2, Id.INFANTRY_CAMP, 'gBtnEnter'],
    ['SCIENCE_UPGRADE', 3, Id.SCIENCE, 'gBtnEnter'],
    ['WALL_DEFECNCE', 3, Id.WALL, 'gBtnEnter'],
    ['MAINCITY_UPGRADE_2', 3, Id.MAINCITY, 'gBtnLevelUp'],
    ['TRAINING_UPGRADE', 2, Id.PRODUCE_TRAINING, 'gBtnLevelUp'],
    ['MAIN_CITY_SPEED_UP', 2, Id.MAINCITY, 'gBtnLevelUp', 3],
    ['MAINCITY_UPGRADE_1', 3, Id.MAINCITY, 'gBtnLevelUp', 1],
    ['AFFAIR', 3, Id.MAINCITY, 'gBtnOther'],
  ];

const ACTIONS: Readonly<Record<ButtonName, (row: MainCityMapConfigVo) => void>> = {
  gBtnLevelUp: openUpgrade,
  gBtnEnter: (row) => HandlerUtil.doHandler(JUMPS[row.id] ?? row.openConfigVo?.handlerType ?? 0),
  gBtnDetail: ({ id }) => {
    const kind = isResBuild(id) ? 'Res' : DETAILS[id];
    if (kind) showDetails(kind, id);
  },
  gBtnOther: ({ id }) => EXTRAS[id]?.[1](),
};

/** The ring of buttons over a building. There is only one, so only one building's menu can be open. */
export class MainCityMapSelectItem extends BaseContainer {
  /** The menu's point that lies on the building's middle. */
  static readonly MIDDLE: Readonly<Point> = { x: 150, y: 110 };

  gMenuBg: Image;
  gBtnLevelUp: SimpleButton;
  gBtnEnter: SimpleButton;
  gBtnDetail: SimpleButton;
  gBtnOther: SimpleButton;
  /** The building for which the menu was last shown. */
  gVo: MainCityMapConfigVo;
  private gTimeOutId = 0;
  private gWeakGuideEffect: Effect | null = null;

  constructor() {
    super('skins.mainCityMapSelectItem');
  }

  static getInstance(): MainCityMapSelectItem {
    return single(MainCityMapSelectItem);
  }

  protected override configUI(): void {
    // Taps between the buttons have to reach the city.
    this.touchEnabled = false;
    this.gMenuBg.loadByURL(UrlManager.getMapItemMenuBgUrl());
    for (const name of BUTTONS) {
      this[name].pivot.set(RADIUS, RADIUS);
      this.onTap(this[name], () => this.press(name));
    }
  }

  override active(): void {
    super.active();
    this.listen(EventName.DO_NEXT_GUIDE, () => this.guideLater(GUIDE_DELAY));
    this.listen(EventName.BUILDING_CHANGE, this.showLevelUpLook);
  }

  override deActive(): void {
    super.deActive();
    Clock.getInstance().clearTimeout(this.gTimeOutId);
    tutorial.removeGuideArrow();
  }

  show(row: MainCityMapConfigVo, x: number, y: number): void {
    this.position.set(x, y);
    MainCityLayerManager.getInstance().addItemToWorkGroup(this, Number.POSITIVE_INFINITY);
    this.setData(row);
    drawWhenWhole(this);
  }

  hide(): void {
    this.removeWeakGuideEffect();
    this.removeFromParent();
  }

  setData(row: MainCityMapConfigVo): void {
    const isOther = row.id !== this.gVo?.id;
    const isForge = row.id === Id.FORGE;
    const extra = EXTRAS[row.id];
    this.gVo = row;

    this.showLevelUpLook();
    this.gBtnEnter.visible = row.id < Id.PRODUCE_FOOD;
    this.gBtnEnter.source = MainCityUtil.getBuildFunctionIconById(row.id);
    this.gBtnDetail.visible = row.isShowDetail === 1;
    this.gBtnOther.visible = !!extra;
    if (extra) this.gBtnOther.source = extra[0];
    this.gBtnEnter.marked = isForge && CompoundManager.getInstance().getCompoundBubbleState();
    this.gBtnOther.marked =
      isForge &&
      (EquipComposeManager.getInstance().getEquipComposeBubbleState() ||
        DragonSoulManager.getInstance().getDragonSoulComposeBubble());
    this.shownButtons.forEach((button, i) => {
      button.position.set(SLOTS[i][0] + RADIUS, SLOTS[i][1] + RADIUS);
    });

    this.removeWeakGuideEffect();
    const wanted = this.takeWeakGuide();
    if (wanted) this.addWeakGuideEffect(wanted);
    if (isOther) this.showView();
    else this.guideLater(GUIDE_DELAY);
  }

  /** Whether the "enter" or the "upgrade" button is at this point of the stage. */
  hasHitTestPoint(onStage: Point): boolean {
    return [this.gBtnEnter, this.gBtnLevelUp].some((button) => {
      const { x, y } = button.toLocal(onStage);
      return !!button.stage && button.visible && button.covers(x, y);
    });
  }

  addWeakGuideEffect(button: SimpleButton, x = RADIUS, y = RADIUS): void {
    this.gWeakGuideEffect ??= Effect.createEffect(WEAK_GUIDE_EFFECT);
    this.gWeakGuideEffect.isFrameAnimation = true;
    this.gWeakGuideEffect.scale.set(1.2, 1.2);
    this.gWeakGuideEffect.showEffect(x, y, button);
    // The ring lies behind the button's picture, so that it doesn't cover the caption.
    button.setChildIndex(this.gWeakGuideEffect, 0);
  }

  removeWeakGuideEffect(): void {
    this.gWeakGuideEffect?.reset();
    this.gWeakGuideEffect = null;
  }

  private get gBuildLvVo(): MainCityBuildLvVo | null {
    return MainCityManager.getInstance().getBuildLvById(this.gVo.id);
  }

  private get shownButtons(): SimpleButton[] {
    return BUTTONS.map((name) => this[name]).filter((button) => button.visible);
  }

  private showLevelUpLook(): void {
    const picture = this.gBuildLvVo?.isUpgrading ? 'mapItem_menuBtn_3_png' : 'mapItem_menuBtn_1_png';
    this.gBtnLevelUp.setBtnAsset(picture, 'mapItem_json');
  }

  /** The button for the task that has led the player here, if there is one. It is marked only once. */
  private takeWeakGuide(): SimpleButton | null {
    const errands = WeakGuideManager.getInstance();
    const errand = ERRANDS[this.gVo.id];
    if (errand && errands.take(errand)) return this.gBtnEnter;
    if (errands.take(WeakGuideId.UPGRADE_BUILDING)) return this.gBtnLevelUp;
    const city = MainCityManager.getInstance();
    const { isLeftTopClick } = city;
    city.isLeftTopClick = false;
    return isLeftTopClick || this.gBuildLvVo?.isUpgrading ? this.gBtnLevelUp : null;
  }

  private showView(): void {
    const { gMenuBg } = this;
    gMenuBg.angle = 90;
    gMenuBg.alpha = 0;
    tween(gMenuBg, { replace: true }).to({ angle: 360, alpha: 1 }, 700, ease.back.out);
    for (const button of this.shownButtons) {
      button.scale.set(0.4, 0.4);
      button.alpha = 0;
      tween(button, { replace: true }).wait(500).to({ scaleX: 1, scaleY: 1, alpha: 1 }, 400, ease.back.out);
    }
    this.guideLater(900);
    if (this.gVo.id === Id.INFANTRY_CAMP && tutorial.checkIsInGuide('INFANTRY_RECRUIT', 2)) tutorial.setNextGuideTime();
  }

  private press(name: ButtonName): void {
    // The mark of a task moves on to the button in the upgrade window. While an upgrade is running, another window
    // opens, which has no such button.
    const opensUpgrade = name === 'gBtnLevelUp' && !this.gBuildLvVo?.queueID;
    if (opensUpgrade && this.gBtnLevelUp.contains(this.gWeakGuideEffect)) {
      WeakGuideManager.getInstance().weakGuideId = WeakGuideId.UPGRADE_BUILDING2;
    }
    this.hide();
    ACTIONS[name](this.gVo);
  }

  private guideLater(delay: number): void {
    const clock = Clock.getInstance();
    clock.clearTimeout(this.gTimeOutId);
    this.gTimeOutId = clock.setTimeout(this.addGuide, this, delay);
  }

  private addGuide(): void {
    const found = GUIDE.find(
      ([stage, step, buildId, , level]) =>
        buildId === this.gVo.id && (!level || level === this.gBuildLvVo?.level) && tutorial.checkIsInGuide(stage, step),
    );
    if (!found) return;
    const [stage, step, , name] = found;
    if (!name) tutorial.removeGuideArrow(true);
    else {
      const tap = () => this.press(name);
      tutorial.pointAt({ stage, step, view: this[name], x: RADIUS, y: RADIUS, tap });
    }
  }
}
