import { LoadingView } from '#boot/loading/LoadingView';
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import type { Point } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { MainCityMapSelectItem } from '../building/MainCityMapSelectItem';
import { MainCityManager } from '../city/MainCityManager';
import { BuildingTap } from '../city/MainCityMapConfigVo';
import { MainCitySceneEffect } from '../decor/MainCitySceneEffect';
import { MainCityMapBg } from '../ground/MainCityMapBg';
import { GROUND_HEIGHT, GROUND_WIDTH } from '../ground/mapSize';
import { MainCitySceneController } from '../scene/MainCitySceneController';
import { CityClouds } from './CityClouds';
import { CityFolk } from './CityFolk';
import { CityMarkers } from './CityMarkers';
import { CitySites, type Site, siteMiddle } from './CitySites';
import { CityTutorial } from './CityTutorial';
import { MainCityLayerManager } from './MainCityLayerManager';

/** How many frames pass between two updates of each part while the camera rests. */
const EVERY = { ground: 3, sites: 8, tavern: 15, effects: 18, folk: 22 } as const;
/** While the camera moves, everything is updated after this many scene pixels. It has to be less than all margins. */
const CULL_STEP = 80;
/** Up to this many pixels, a moving finger doesn't count as a drag, and the building's menu stays open. */
const DRAG_START = 16;
/** The camera needs one millisecond per pixel, within these limits. */
const MOVE_TIME = { least: 10, most: 500 } as const;

/** When a scene is entered, it grows from this scale to its full size. */
export const ENTER_SCALE = 0.85;
const ENTER_TIME = 400;

const REQUESTS = [
  EventName.SEND_ALL_BUILD_LV_REQ,
  EventName.SEND_PRODUCE_REQ,
  EventName.SEND_HEROPARTY_TIME_INFO,
  EventName.SEND_REACHREWARD_REQ,
  EventName.SEND_SCIENCE_DATA,
];
/** Events after which a building or a land may have opened. */
const OPENINGS = [EventName.MAIN_CITY_UPGRADE_LEVEL, EventName.SHOW_MAIN_CITY_BUILDING];
/** Events of the campaign, since some buildings open when one of its cities is taken. */
const CAMPAIGN_NEWS = [EventName.UPDATE_RAGIONCITY_DATA, EventName.EXIT_FIGHT];
const WORK_NEWS = [
  EventName.UPDATE_SCIENCE_STUDY,
  EventName.CAMP_DATA_UPDATE,
  EventName.UPDATE_MAIN_CITY_BUILDING_UPGRADE_ITEM,
];
const GUIDE_NEWS = [EventName.MAIN_TASK_INIT_COMPLETE, EventName.SHOW_MAIN_CITY_GUIDE, EventName.DO_NEXT_GUIDE];

type Arrival = () => void;

/**
 * The city's scene. While it isn't on the stage, it doesn't listen to events. It updates everything when it is shown
 * again.
 */
export class MainCityMap extends BaseContainer {
  static readonly MAP_WIDTH = GROUND_WIDTH;
  static readonly MAP_HEIGHT = GROUND_HEIGHT;

  readonly sites = new CitySites();
  private readonly markers = new CityMarkers(this.sites);
  private readonly folk = new CityFolk();
  private readonly clouds = new CityClouds();
  private readonly guide = new CityTutorial(this);
  private readonly gSceneEffect = new MainCitySceneEffect();
  private readonly effectLook = { cull: () => this.gSceneEffect.updateEffectVisible() };
  private readonly gGroup = this.addChild(new Container());
  private readonly gMapBgGroup = this.gGroup.addChild(new MainCityMapBg());
  private readonly city = MainCityManager.getInstance();
  private readonly scene = MainCitySceneController.getInstance();
  private _frameTimerCount = 0;
  /**
   * The parts whose objects outside the screen still have to be hidden. One part is handled per frame, since this makes
   * the renderer rebuild its layers.
   */
  private readonly toCull = new Set<{ cull(): void }>();
  /**
   * The map's place at the last hiding of objects outside the screen, and the camera's place when the finger came down.
   */
  private readonly culledAt = { x: Number.NaN, y: 0 };
  private touchedAt: Point = { x: 0, y: 0 };
  /** The camera's handler for the mouse wheel. */
  private onWheel: ((event: LumEvent<number>) => void) | null = null;

  constructor() {
    super();
    const layers = MainCityLayerManager.getInstance();
    for (const layer of layers.groups) this.gGroup.addChild(layer);
    layers.setGroupWidthAndHeight(GROUND_WIDTH, GROUND_HEIGHT);
    this.width = this.gGroup.width = GROUND_WIDTH;
    this.height = this.gGroup.height = GROUND_HEIGHT;
    this.gGroup.touchEnabled = this.gGroup.touchArea = true;
    this.onTap(this.gGroup, this.onTouchMapHandler);
    this.gMapBgGroup.touchEnabled = this.gMapBgGroup.touchChildren = false;
    // The callback does nothing, since the city can be played without the ground's picture.
    this.gMapBgGroup.init(() => {}, this);
  }

  /** Called once, when the camera has taken the map. */
  initMainCityMap(): void {
    this.askData();
    this.city.updatePlayHallRedBubble();
    LoadingView.hide(true);
  }

  askData(): void {
    for (const request of REQUESTS) this.appDispatcher(request);
  }

  override active(): void {
    super.active();
    SceneManager.getInstance().sceneId = Scene_Type.MAINCITY_MAP;
    this.visible = true;
    this.refresh();
    this.markers.showWork();
    this._frameTimerCount = 0;
    Clock.getInstance().addFrame(this.onUpdateTimeHandler, this);
  }

  override deActive(): void {
    super.deActive();
    Clock.getInstance().removeFrame(this.onUpdateTimeHandler, this);
    stopTweens(this.gGroup);
    this.gGroup.scale.set(1);
    this.guide.unlock();
    this.markers.clear();
    MainCityMapSelectItem.getInstance().hide();
  }

  override dispose(): void {
    super.dispose();
    this.sites.dispose();
    this.folk.dispose();
    this.clouds.dispose();
    this.gSceneEffect.reset();
    this.gGroup.removeChildren();
  }

  /** Called when the camera has moved the map. */
  updateCameraPos(): void {
    const { city } = this;
    city.mapOffsetX = this.x;
    city.mapOffsetY = this.y;
    city.mapScale = this.scaleX;
  }

  setMouseWheelScaleCallback(callback: (event: LumEvent<number>) => void, receiver: unknown): void {
    this.onWheel = callback.bind(receiver);
  }

  /**
   * Moves the camera to a building and opens its menu, unless `opensWindow` is set. For a kind of resource building,
   * the highest one is shown.
   */
  moveToPoint(buildId: number, opensWindow = false, showMenu = true, callback?: Arrival, receiver?: unknown): void {
    const site = this.siteOf(buildId);
    if (!site || !this.stage) return;
    MainCityMapSelectItem.getInstance().hide();
    const { row, sprite } = site;
    if (!row.isOpened) Message.show(row.openConfigVo?.conditionDes ?? '');
    // The menu is opened first: opening it moves the camera too, and the movement below has to replace that movement.
    else if (showMenu && !opensWindow && row.isCanUpLv === BuildingTap.MENU) sprite.setSelectEffect();
    this.moveToPointByBuildId(row.id, callback, receiver);
  }

  moveToPointByBuildId(buildId: number, callback?: Arrival, receiver?: unknown, tweens = true): void {
    const site = this.siteOf(buildId);
    if (!site) return;
    const { x, y } = siteMiddle(site);
    this.moveToPointByPos(x, y, callback, receiver, tweens);
  }

  moveToPointByPos(x: number, y: number, callback?: Arrival, receiver?: unknown, tweens = true): void {
    if (!this.parent) return;
    const middle = this.middleOfScreen();
    const time = Math.min(Math.max(Math.hypot(x - middle.x, y - middle.y), MOVE_TIME.least), MOVE_TIME.most);
    this.scene.stop();
    this.scene.cameraMoveTo(x, y, tweens ? time : 0, callback, receiver);
  }

  playMapEnterEffect(): void {
    const { gGroup } = this;
    const { x, y } = this.middleOfScreen();
    gGroup.pivot.set(x, y);
    gGroup.position.set(x, y);
    gGroup.scale.set(ENTER_SCALE);
    tween(gGroup).to({ scaleX: 1, scaleY: 1 }, ENTER_TIME, ease.sine.out);
  }

  protected override registerGlobalEventHandler(): void {
    const { city, markers, guide } = this;
    for (const type of OPENINGS) this.listen(type, this.refresh);
    for (const type of CAMPAIGN_NEWS) this.listen(type, () => this.appDispatcher(EventName.SHOW_MAIN_CITY_BUILDING));
    for (const type of GUIDE_NEWS) this.listen(type, () => guide.checkShowGuide());
    for (const type of WORK_NEWS) this.listen(type, this.onWorkChanged);
    this.listen(city, MainCityManager.MAINCITY_LEVEL_DATA, this.onBuildLvHandler);
    this.listen(city, MainCityManager.MAINCITY_RED_TIP, () => markers.showRedBubbles());
    this.listen(city, MainCityManager.BUILD_WORK_CHANGE, () => markers.showWork());
    this.listen(EventName.CHANGE_HEROPARTY_TIMEINFO, () => markers.showHeroParty());
    this.listen(EventName.UPDATE_BUILDING_WHARF_AWARD_TIME, () => markers.showWharf());
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.CITY_DEFENSE_UPDATE, () => markers.showWall());
    this.listen(EventName.VISIBLE_SCENE_VIEW, this.onThisSetVisible);
    this.listen(EventName.MOUSEWHEEL_SCALE, (event) => this.onWheel?.(event));
    this.listen(EventName.CAMERA_DRAG_BEGIN, this.onDragBegin);
    this.listen(EventName.CAMERA_DRAG_MOVE, this.onDragMove);
  }

  /** Updates all buildings, since a new level may meet the requirements of others. */
  private onBuildLvHandler(): void {
    for (const { sprite } of this.sites.all) sprite.setBuildLvVo();
    this.refresh();
  }

  private refresh(): void {
    this.sites.updateResbuild();
    this.markers.refresh();
    this.folk.refresh();
    this.culledAt.x = Number.NaN;
  }

  private onWorkChanged(): void {
    this.markers.showSleep();
    this.markers.placeWork();
  }

  private onUpdateTimeHandler(elapsed: number): void {
    const frame = this._frameTimerCount++;
    // The tutorial is checked in the first frame and not earlier, since the camera takes the map only after it has come
    // onto the stage.
    if (frame === 0) this.guide.checkShowGuide();
    this.folk.update(elapsed);
    this.clouds.update(elapsed);
    const { culledAt } = this;
    const moved = !(Math.abs(this.x - culledAt.x) + Math.abs(this.y - culledAt.y) < CULL_STEP * this.scaleX);
    if (moved) {
      culledAt.x = this.x;
      culledAt.y = this.y;
    }
    if (moved || frame % EVERY.sites === 0) this.toCull.add(this.sites);
    if (moved || frame % EVERY.folk === 0) this.toCull.add(this.folk);
    if (frame % EVERY.effects === 0) this.toCull.add(this.effectLook);
    const [next] = this.toCull;
    this.toCull.delete(next);
    next?.cull();
    if (frame % EVERY.tavern === 0) this.markers.showHeroParty();
    if (frame % EVERY.ground === 0) this.gMapBgGroup.updatePos();
  }

  private onThisSetVisible({ data }: LumEvent<boolean>): void {
    this.visible = !!data;
  }

  private onTouchMapHandler({ target }: EngineTouchEvent): void {
    if (target === this.gGroup) MainCityMapSelectItem.getInstance().hide();
  }

  private onDragBegin({ data }: LumEvent<Point>): void {
    this.touchedAt = { x: data.x, y: data.y };
  }

  private onDragMove({ data }: LumEvent<Point & { isDragMove?: boolean }>): void {
    const { x, y } = this.touchedAt;
    if (data.isDragMove && Math.hypot(data.x - x, data.y - y) > DRAG_START) MainCityMapSelectItem.getInstance().hide();
  }

  private siteOf(buildId: number): Site | null {
    const { sites, city } = this;
    return sites.ofBuilding(buildId) ?? sites.ofBuilding(city.getResBuildMaxLvByBuildType(buildId)?.buildID ?? 0);
  }

  private middleOfScreen(): Point {
    return this.toLocal({ x: GameUtil.stageWidth / 2, y: GameUtil.stageHeight / 2 });
  }
}
