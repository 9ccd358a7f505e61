import { CampManager } from '#city/camp/CampManager';
import { QueueManager } from '#city/queue/QueueManager';
import { ScienceManager } from '#city/science/ScienceManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { CAMP_BUILDING_ID_ARRAY, MainCityMapId } from '#core/const/MainCityMapId';
import { Image } from '#core/picture/Image';
import { SoundUtil } from '#core/sound/SoundUtil';
import { Timer } from '#core/time/Timer';
import { UrlManager } from '#core/url/UrlManager';
import type { Point } from '#engine/display/DisplayObject';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { mayUse } from '#guide/functionOpen/mayUse';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { TapGuard } from '#ui/widget/TapGuard';
import { MainCityBuildLvVo } from '../city/MainCityBuildLvVo';
import { MainCityManager } from '../city/MainCityManager';
import { BuildingTap, MainCityMapConfigVo } from '../city/MainCityMapConfigVo';
import { showResBuildSelect } from '../map/cityWindows';
import { MainCityLayerManager } from '../map/MainCityLayerManager';
import { BuildingEffects } from './BuildingEffects';
import { BuildUpLvItem } from './BuildUpLvItem';
import { MainCityMapSelectItem } from './MainCityMapSelectItem';
import { NamePlate } from './NamePlate';
import { openUpgrade } from './openUpgrade';
import { SleepMarkers } from './SleepMarkers';
import { StatusIcons } from './StatusIcons';
import { needsRepair } from './statusIconTable';

const TEXT_NO_SHIP = 994433;
const TAP_PAUSE = 200;
const TICKS_A_SECOND = 2;
const PRESSED_TINT = 0xd0c4b0;
const APPEAR_TIME = 600;

/** If one of these icons is shown over a building, a tap on the building counts as a tap on the icon. */
const URGENT_ICONS = ['free', 'specialRes', 'recruit'] as const;

/** Events of other features after which an icon may have to appear or disappear. */
const ICON_NEWS = [
  EventName.BUILD_WORK_UPDATE,
  EventName.UPDATE_PRODUCE_AWARD,
  EventName.UPDATE_COUNTRY_HELP_LIST,
  EventName.UPDATE_COUNTRY_HELP_ITEM,
  EventName.UPDATE_RECRUIT_SPECIAL_RESOURCE_SPEED_UP,
  EventName.TREASURE_COMPOUNDING_UPDATE,
];

/** A building of the city, or an empty plot: its picture, its name, icons and effects, and the reaction to a tap. */
export class MainCityMapItem extends BaseContainer {
  /** Sent when a finger comes down on the picture. The data is this object. */
  static readonly MAPITEM_SELECT = 'MAPITEM_SELECT';

  gVo = new MainCityMapConfigVo();
  gLvVo: MainCityBuildLvVo | null = null;
  readonly gImgBuilder = this.addChild(new Image());
  readonly buildingEffects = this.addChild(new BuildingEffects());
  readonly plate = this.addChild(new NamePlate());
  readonly sleepMarkers = this.addChild(new SleepMarkers());
  readonly icons: StatusIcons = new StatusIcons(this);
  gUpLvItem: BuildUpLvItem | null = null;
  private readonly city = MainCityManager.getInstance();
  private readonly guard = new TapGuard(TAP_PAUSE);
  /** Whether the building was open when it was drawn last. Always false for an empty plot. */
  private gIsBuildingOpen = false;
  /** Stops following the finger that is on the picture; null if there is none. */
  private unfollow: (() => void) | null = null;

  constructor() {
    super();
    this.touchChildren = false;
    this.plate.visible = false;
    this.onTap(this, this.showTouchItemHandler);
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onTouchStartHandler, this);
  }

  /** Whether a finger is on the building. */
  get selected(): boolean {
    return this.unfollow !== null;
  }

  /** The place of the building's bars on the map. */
  get progressItemPosX(): number {
    return this.x + this.gVo.progressPosx;
  }

  get progressItemPosY(): number {
    return this.y + this.gVo.progressPosy;
  }

  setConfigVo(row: MainCityMapConfigVo): void {
    this.gVo = row;
    this.gIsBuildingOpen = false;
    this.width = this.gImgBuilder.width = row.picW;
    this.height = this.gImgBuilder.height = row.picH;
    this.plate.position.set(row.namePosX, row.namePosY);
    this.sleepMarkers.position.set(row.picW / 2, row.picH / 2);
    this.setBuildLvVo();
    if (this.stage && row.name) this.fadeIn();
  }

  /** Looks up the building's record again, which may be new or gone. */
  setBuildLvVo(): void {
    this.follow(this.city.getBuildLvById(this.gVo.id));
    this.refresh();
  }

  /** Separates this object from its building. Call this before it is removed or gets another row. */
  clear(): void {
    const menu = MainCityMapSelectItem.getInstance();
    if (menu.gVo === this.gVo) menu.hide();
    this.icons.clear();
    this.follow(null);
    this.gVo = new MainCityMapConfigVo();
    this.refresh();
  }

  override active(): void {
    super.active();
    const player = RoleManager.selfPlayerVo;
    this.listen(EventName.BUILDING_CHANGE, this.onChangeHandler);
    this.listen(EventName.BUILDING_LEVEL_CHANGE, this.onLevelChangeHandler);
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.onShowBuildingHandler);
    this.listen(EventName.SHOW_MAIN_CITY_BUILDING, this.onShowBuildingHandler);
    for (const news of ICON_NEWS) this.listen(news, this.updateIcons);
    this.listen(player, SelfPlayerVo.CAMP_VALUE_UPDATE, this.updateIcons);
    this.listen(player, SelfPlayerVo.MONEY_UPDATE, this.updateArrow);
    this.listen(this.city, MainCityManager.BUILD_QUEUE_COUNT_CHANGE, this.updateArrow);
    for (const news of QueueManager.CHANGES) this.listen(QueueManager.getInstance(), news, this.updateArrow);
    this.setBuildLvVo();
  }

  override deActive(): void {
    super.deActive();
    this.onTouchEndHandler();
    stopTweens(this);
    this.alpha = 1;
    this.refresh();
  }

  /**
   * Handles a tap. Code can call this too, without `touch`. With `openDirectly`, the upgrade opens instead of the menu.
   */
  showTouchItemHandler(touch?: EngineTouchEvent | null, openDirectly = false): void {
    const { gVo: row, icons } = this;
    MainCityMapSelectItem.getInstance().hide();
    if (!this.guard.pass()) return;
    if (!row.name) {
      if (row.isSplit && row.resBuildPosId) showResBuildSelect(row.resBuildPosId);
      return;
    }
    const at = touch && { x: touch.stageX, y: touch.stageY };
    if (at && !this.pictureIsAt(at) && !this.plate.isAt(at)) return;
    if (!mayUse(row.systemId)) return;

    const jump = row.openConfigVo?.handlerType ?? 0;
    if (row.id === MainCityMapId.WHARF) {
      if (!this.city.buildWharfAwardTime) Message.say(TEXT_NO_SHIP);
    } else if (row.isCanUpLv === BuildingTap.FUNCTION) HandlerUtil.doHandler(jump);
    else if (row.isCanUpLv === BuildingTap.MENU) {
      const urgent = URGENT_ICONS.find((kind) => icons.get(kind));
      if (urgent) icons.tap(urgent);
      else if (openDirectly) openUpgrade(row);
      else this.openMenu();
    } else if (icons.get('free')) this.onFreeHandler();
    else if (this.gLvVo?.queueID) openUpgrade(row);
    else HandlerUtil.doHandler(jump, [0, row.id]);
  }

  /** For a player who was led to this building: opens its menu, even if an icon is shown over it. */
  setSelectEffect(): void {
    if (this.gIsBuildingOpen && this.gVo.isCanUpLv === BuildingTap.MENU) this.openMenu();
    else this.showTouchItemHandler();
  }

  /** Ends the upgrade. This is free in its last seconds. */
  onFreeHandler(): void {
    this.icons.tap('free');
  }

  showSleep(): void {
    if (this.isIdle) this.addSleepEffect();
    else this.removeSleepEffect();
  }

  addSleepEffect(): void {
    this.sleepMarkers.playing = this.isLive;
  }

  removeSleepEffect(): void {
    this.sleepMarkers.playing = false;
  }

  addHeroPartyIcon(): void {
    this.icons.turn('heroParty', true);
  }

  removeHeroPartyIcon(): void {
    this.icons.turn('heroParty', false);
  }

  addWharfAwardIcon(): void {
    this.icons.turn('wharf', true);
  }

  removeWharfAwardIcon(): void {
    this.icons.turn('wharf', false);
  }

  /** Shows the icon for news of the building's feature. */
  addBubble(): void {
    this.icons.turn('tip', true);
  }

  removeBubble(): void {
    this.icons.turn('tip', false);
  }

  /**
   * Shows an arrow if the building could be upgraded. This runs after each change of money, so buildings outside of the
   * screen wait until they are shown.
   */
  updateArrow(): void {
    if (!this.visible) return;
    const record = this.gVo.isCanUpLv ? this.gLvVo : null;
    this.plate.canUpgrade =
      !!record && !record.queueID && record.level < record.maxLv && this.city.hasFreeQueue() && record.isMeetUpLv;
  }

  checkHasNeedRepair(): void {
    this.icons.update();
    this.buildingEffects.burning = this.isLive && needsRepair(this);
  }

  /** Whether the building is on the stage and open. Only then do its effects and countdowns run. */
  private get isLive(): boolean {
    return !!this.gAlreadyShowed && this.gIsBuildingOpen;
  }

  /** Whether this is a barracks or the academy and has nothing to do. */
  private get isIdle(): boolean {
    const { id } = this.gVo;
    if (this.gLvVo?.isUpgrading) return false;
    if (id === MainCityMapId.SCIENCE) return !ScienceManager.getInstance().hasScienceStudying;
    return CAMP_BUILDING_ID_ARRAY.includes(id) && !CampManager.getInstance().getCampInfoVoByBuildId(id)?.isRecruiting;
  }

  private follow(record: MainCityBuildLvVo | null): void {
    if (record === this.gLvVo) return;
    this.gLvVo?.removeEventListener(MainCityBuildLvVo.QUEUE_CHANGE, this.onQueueChangeHandler, this);
    this.gLvVo = record;
    record?.addEventListener(MainCityBuildLvVo.QUEUE_CHANGE, this.onQueueChangeHandler, this);
  }

  /** Updates everything that is shown from the building's row and record. */
  private refresh(): void {
    const { gVo: row, gLvVo: record, plate } = this;
    const open = !!row.name && row.isOpened;
    this.gIsBuildingOpen = open;
    this.showPicture();
    plate.visible = open;
    if (open) plate.setName(row.pic);
    plate.level = record?.status ? record.level : 0;
    if (this.isLive) this.buildingEffects.showAmbient(row);
    else this.buildingEffects.clear();
    this.icons.enabled = this.isLive;
    this.onQueueChangeHandler();
  }

  /** Shows the building's picture. If it isn't open, there is no picture, but the place still reacts to taps. */
  private showPicture(): void {
    const { gVo: row, gImgBuilder: picture } = this;
    if (row.isSplit) {
      picture.source = `splitBuild_json.splitBuild_${row.pic || 'bg'}_png`;
    } else if (this.gIsBuildingOpen) {
      picture.loadByURL(UrlManager.getMapBuild(row.pic));
    } else picture.reset();
  }

  private onChangeHandler({ data: record }: LumEvent<MainCityBuildLvVo>): void {
    if (record.buildID === this.gVo.id) this.setBuildLvVo();
  }

  private onLevelChangeHandler({ data }: LumEvent<{ vo: MainCityBuildLvVo; originalLv: number }>): void {
    // If the old level is 0, the building hasn't risen: the server is sending its level for the first time.
    if (!data.originalLv) return;
    if (data.vo !== this.gLvVo) this.onShowBuildingHandler();
    else if (data.vo.level > data.originalLv && this.isLive) this.buildingEffects.flourish(this.gVo);
  }

  /** Runs after events that may have opened the building's function. */
  private onShowBuildingHandler(): void {
    const wasOpen = this.gIsBuildingOpen;
    this.refresh();
    if (wasOpen || !this.gIsBuildingOpen) return;
    this.fadeIn();
    this.buildingEffects.flourish(this.gVo);
  }

  private fadeIn(): void {
    this.alpha = 0;
    tween<MainCityMapItem>(this, { replace: true }).to({ alpha: 1 }, APPEAR_TIME);
  }

  private onQueueChangeHandler(): void {
    const queue = this.isLive && this.gLvVo?.isUpgrading ? this.gLvVo.queueVo : null;
    if (queue) {
      this.gUpLvItem ??= BuildUpLvItem.getItem();
      this.gUpLvItem.position.set(this.progressItemPosX, this.progressItemPosY);
      this.gUpLvItem.setTime(this.gVo.id, queue.startTime, queue.endTime);
      if (!this.gUpLvItem.parent) MainCityLayerManager.getInstance().addItemToWorkGroup(this.gUpLvItem);
    } else {
      const bar = this.gUpLvItem;
      this.gUpLvItem = null;
      bar?.reset();
    }
    this.showSleep();
    this.checkHasNeedRepair();
    this.updateArrow();
    if (this.waitsForTime) Timer.add(TICKS_A_SECOND, 0, this, this.freeIconUpdate);
    else Timer.remove(this, this.freeIconUpdate);
  }

  /**
   * Whether the icons have to be checked every second. There is no event when an upgrade becomes free, or when a
   * special resource runs out.
   */
  private get waitsForTime(): boolean {
    return this.isLive && !!(this.gLvVo?.isUpgrading || this.gLvVo?.isSpecialResSpeedUp);
  }

  private freeIconUpdate(): void {
    this.icons.update();
    if (!this.waitsForTime) Timer.remove(this, this.freeIconUpdate);
  }

  private updateIcons(): void {
    this.icons.update();
  }

  private openMenu(): void {
    const { gVo: row } = this;
    const { x, y } = MainCityMapSelectItem.MIDDLE;
    MainCityMapSelectItem.getInstance().show(row, this.x + this.width / 2 - x, this.y + this.height / 2 - y);
    this.appDispatcher(EventName.MOVE_TO_BUILD_BY_BUILDID, { buildId: row.id, needTween: true });
    if (row.soundId > 0) SoundUtil.playEffectSound(row.soundId);
  }

  private pictureIsAt(onStage: Point): boolean {
    const { x, y } = this.gImgBuilder.toLocal(onStage);
    return this.gImgBuilder.covers(x, y);
  }

  private onTouchStartHandler({ stageX, stageY, touchPointID }: EngineTouchEvent): void {
    if (!this.stage || !this.pictureIsAt({ x: stageX, y: stageY })) return;
    this.unfollow?.();
    this.unfollow = followFinger(this.stage, touchPointID, () => this.onTouchEndHandler());
    this.gImgBuilder.tint = PRESSED_TINT;
    this.dispatchEventWith(MainCityMapItem.MAPITEM_SELECT, false, this);
  }

  private onTouchEndHandler(): void {
    this.unfollow?.();
    this.unfollow = null;
    this.gImgBuilder.tint = 0xffffff;
  }
}
