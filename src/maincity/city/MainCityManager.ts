import { QueueManager } from '#city/queue/QueueManager';
import { QueueType } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { listOf } from '#core/config/listOf';
import { MainCityMapId, ResBuildTypeIdList } from '#core/const/MainCityMapId';
import { announceChanges } from '#core/state/announceChanges';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { FrameTimer } from '#core/time/FrameTimer';
import type { Point } from '#engine/display/DisplayObject';
import { VipManager } from '#player/vip/VipManager';
import type { BuildQueueCountVo } from './BuildQueueCountVo';
import { isResBuild, kindOf } from './buildingIds';
import { CityTables } from './CityTables';
import { cityQuestions } from './cityQuestions';
import { MainCityBuildLvVo } from './MainCityBuildLvVo';
import type { MainCityMovieConfigVo } from './MainCityMovieConfigVo';
import type { MainCityBuffMsgVo, MainCityBuildLvMsgVo } from './messages';

/** A job of another feature in a building, such as research. */
export interface BuildWorkVo {
  readonly id: number;
  readonly queueId: number;
  readonly isWoorking: boolean;
  readonly startTime: number;
  readonly endTime: number;
}

/** A kind of building for plots, and how many of it the player has. */
export interface ResBuildSelectItemVo {
  readonly id: number;
  readonly buildIcon: number;
  readonly name: string;
  readonly desc: string;
  readonly curBuildNum: number;
}

/** An effect of an item on the whole city, until `endTime`. */
export interface MainCityBuffVo {
  readonly id: number;
  readonly name: string;
  readonly des: string;
  readonly items: readonly number[];
  endTime: number;
}

/** The player's city, with its buildings and the jobs in them. The manager itself sends the events below. */
export class MainCityManager extends Manager {
  /** The data is the id of the building that has changed, or undefined if all have. */
  static readonly MAINCITY_LEVEL_DATA = EventName.MAINCITY_LEVEL_DATA;
  /** The data is the id of the building whose red dot has changed. */
  static readonly MAINCITY_RED_TIP = EventName.MAINCITY_RED_TIP;
  static readonly BUFF_CHANGE = 'MAIN_CITY_BUFF_CHANGE';
  static readonly BUILD_WORK_CHANGE = EventName.BUILD_WORK_CHANGE;
  static readonly BUILD_QUEUE_COUNT_CHANGE = EventName.BUILD_QUEUE_COUNT_CHANGE;
  static readonly VIP_BUILD_QUEUE_TIME_CHANGE = EventName.VIP_BUILD_QUEUE_TIME_CHANGE;

  readonly tables = this.kept(new CityTables());
  /** The ids of all plots on open land. */
  openResBuildPosDic: Readonly<Record<number, true>> = {};
  /** The place of the map's corner on the stage, and the map's scale. `MainCityMap` updates them. */
  mapOffsetX = this.kept(0);
  mapOffsetY = this.kept(0);
  mapScale = this.kept(1);
  /** The jobs of other features, by the building's id. */
  buildWorkDic: Readonly<Record<number, readonly BuildWorkVo[]>> = {};
  /** How many buildings may be upgraded at once. */
  buildQueueCount = 0;
  /** When the bought queue ends; 0 for a player who never had one. */
  vipBuildQueueTime = 0;
  gMaxTownLv = 0;
  /** When the wharf's ship comes back; 0 if none has left. */
  buildWharfAwardTime = 0;
  buildWharfStartTime = 0;
  mainCityBuffList: readonly MainCityBuffVo[] = this.kept([]);
  /** True if the player doesn't want to be asked today before an upgrade for gold. */
  buildGoldUpgradeTodayNoTips = false;
  /**
   * The building from whose upgrade window the player was led to another building. That window opens again after the
   * other upgrade.
   */
  buildQuickUpgradeData: { readonly buildId: number } | null = null;
  /** True if the player came from the window of military ranks. After an upgrade for gold, that window opens again. */
  miilitaryRankGoTo = false;
  /** Makes the next menu over a building mark its "upgrade" button. The menu then resets this. */
  isLeftTopClick = false;
  private isCanUpgrade = true;
  private readonly gBuildLvDic = new Map<number, MainCityBuildLvVo>();
  private readonly gRadBubbleDic = new Map<number, number>();

  parseLvMsg(list: readonly MainCityBuildLvMsgVo[], notify = false): void {
    for (const message of list) this.file(message);
    if (notify) this.dispatchEventWith(MainCityManager.MAINCITY_LEVEL_DATA);
  }

  /** Updates one building, and returns whether its level has risen. A new building on a plot counts too. */
  updateMsg({ buildInfoVo }: { readonly buildInfoVo: MainCityBuildLvMsgVo }): boolean {
    const id = buildInfoVo.buildId.value;
    const held = this.getBuildLvById(id);
    const risen = held ? held.level < buildInfoVo.level.value : isResBuild(id);
    this.file(buildInfoVo);
    this.dispatchEventWith(MainCityManager.MAINCITY_LEVEL_DATA, false, id);
    this.setIsCanUpgrade(true);
    return risen;
  }

  removeBuilding(buildId: number, posId: number): void {
    this.gBuildLvDic.delete(buildId);
    if (isResBuild(buildId)) GameDispatcher.send(EventName.MAIN_CITY_DELETE_RES_BUILD, { buildId, posId });
    this.dispatchEventWith(MainCityManager.MAINCITY_LEVEL_DATA, false, buildId);
  }

  /** All buildings that the server has sent. */
  get buildings(): MainCityBuildLvVo[] {
    return [...this.gBuildLvDic.values()];
  }

  getBuildLvById(buildId: number): MainCityBuildLvVo | null {
    return this.gBuildLvDic.get(buildId) ?? null;
  }

  /** The building's level; 0 if it isn't built. */
  levelOf(buildId: number): number {
    return this.getBuildLvById(buildId)?.level ?? 0;
  }

  getBuildLvVoByQueueID(queueId: number): MainCityBuildLvVo | null {
    return this.getBulidListInQueue().find((building) => building.queueID === queueId) ?? null;
  }

  /** The level of the main building, which is not the main-city level. */
  getMainCityLv(): number {
    return this.levelOf(MainCityMapId.MAINCITY);
  }

  /** The building with the highest level of a kind. `kind` may be the id of any building of this kind. */
  getResBuildMaxLvByBuildType(kind: number): MainCityBuildLvVo | null {
    return this.ofKind(kindOf(kind)).sort((a, b) => b.level - a.level || a.buildID - b.buildID)[0] ?? null;
  }

  /** The level that counts as a requirement. For a resource building, this is the highest level of its kind. */
  getBuildingMaxLevel(buildId: number): number {
    const building = isResBuild(buildId) ? this.getResBuildMaxLvByBuildType(buildId) : this.getBuildLvById(buildId);
    return building?.level ?? 0;
  }

  /** The buildings on plots, by the plot's id. */
  getResBuildLvVoDic(): Record<number, MainCityBuildLvVo | undefined> {
    const onPlots = this.buildings.filter(({ buildID }) => isResBuild(buildID));
    return Object.fromEntries(onPlots.map((building) => [building.buildPosId, building]));
  }

  getResBuildSelectVoList(): ResBuildSelectItemVo[] {
    return ResBuildTypeIdList.flatMap((id) => {
      const row = this.tables.getMainCityMapConfigVoById(id);
      return row ? { id, buildIcon: row.pic, name: row.name, desc: row.desc, curBuildNum: this.ofKind(id).length } : [];
    });
  }

  /** The buildings that are being upgraded, the one that began first in front. */
  getBulidListInQueue(): MainCityBuildLvVo[] {
    return this.buildings.filter(({ queueID }) => queueID > 0).sort((a, b) => a.queueID - b.queueID);
  }

  hasFreeQueue(): boolean {
    return QueueManager.getInstance().getQueueCount(QueueType.BUILD) < this.buildQueueCount;
  }

  /**
   * The building to suggest for an upgrade; 0 for none. It is the one with the lowest level, if possible among those
   * that can be upgraded now.
   */
  getMinLvBuildId(kind?: number): number {
    const idle = (kind ? this.ofKind(kind) : this.buildings).filter(({ buildID, queueID, level, maxLv }) => {
      const row = this.tables.getMainCityMapConfigVoById(buildID);
      return !queueID && level < maxLv && row?.isCanUpLv && row.isOpened;
    });
    const ready = idle.filter((building) => building.isMeetUpLv);
    return (ready.length ? ready : idle).sort((a, b) => a.level - b.level || a.buildID - b.buildID)[0]?.buildID ?? 0;
  }

  getMinLvFoodId(): number {
    return this.getMinLvBuildId(MainCityMapId.PRODUCE_FOOD);
  }

  getMinLvWoodId(): number {
    return this.getMinLvBuildId(MainCityMapId.PRODUCE_WOOD);
  }

  getMinLvStoneId(): number {
    return this.getMinLvBuildId(MainCityMapId.PRODUCE_STONE);
  }

  getMinLvCopperCoinMineId(): number {
    return this.getMinLvBuildId(MainCityMapId.PRODUCE_COPPER);
  }

  /** For how many last seconds the building's next upgrade can be finished for free. */
  getUpdagreBuildFreeSpeedTime(buildId: number): number {
    const building = this.getBuildLvById(buildId);
    if (!building) return 0;
    return (
      (this.tables.levelRow(buildId, building.level + 1)?.speed_time ?? 0) + VipManager.getInstance().freeBuildTime
    );
  }

  /**
   * The point on the stage towards which a window closes: the name plate of the building to which a jump (a
   * `HandlerType`) leads.
   */
  getClosePointByopenId(jumpId: number): Point | null {
    const rows = Object.values(this.tables.getMainCityMapConfigVoDic());
    // If several buildings have the same function, the last one is used.
    const row = rows.reverse().find(({ openConfigVo }) => openConfigVo?.handlerType === jumpId);
    if (!row) return null;
    return {
      x: this.mapOffsetX + (row.posX + row.namePosX) * this.mapScale,
      y: this.mapOffsetY + (row.posY + row.namePosY) * this.mapScale,
    };
  }

  /** Sets the jobs of some buildings. Each list replaces all jobs of its building. */
  setBuildWork(work: Readonly<Record<number, readonly BuildWorkVo[]>>): void {
    this.buildWorkDic = { ...this.buildWorkDic, ...work };
    this.dispatchEventWith(MainCityManager.BUILD_WORK_CHANGE);
  }

  getBuildWorking(buildId: number): boolean {
    return this.buildWorkDic[buildId]?.some((work) => work.isWoorking) ?? false;
  }

  setMapRedBubble(buildId: number, flag: number): void {
    // Features call this after every change of the bag or of money. Without this check, the map would update all
    // buildings each time.
    if (flag === this.getMapRedBubble(buildId)) return;
    this.gRadBubbleDic.set(buildId, flag);
    this.dispatchEventWith(MainCityManager.MAINCITY_RED_TIP, false, buildId);
  }

  getMapRedBubble(buildId: number): number {
    return this.gRadBubbleDic.get(buildId) ?? 0;
  }

  updatePlayHallRedBubble(): void {
    const state = cityQuestions.playHallDots.some((waits) => waits()) ? 1 : 0;
    GameDispatcher.send(EventName.GAMEPANEL_RED_TIP, { state });
  }

  setWharfTimes(startTime: number, awardTime: number): void {
    this.buildWharfStartTime = startTime;
    this.buildWharfAwardTime = awardTime;
    GameDispatcher.send(EventName.UPDATE_BUILDING_WHARF_AWARD_TIME);
  }

  parseBuffConfig(table: Readonly<Record<string, Pick<MainCityBuffVo, 'name' | 'des' | 'items'>>>): void {
    this.mainCityBuffList = Object.entries(table).map(([id, row]) => {
      return { ...row, items: listOf(row.items), id: Number(id), endTime: 0 };
    });
  }

  /** Updates the buffs. With `all`, those that aren't in the list have ended. */
  updateBuffs(list: readonly MainCityBuffMsgVo[], all = false): void {
    for (const buff of this.mainCityBuffList) {
      const news = list.find(({ id }) => id.value === buff.id);
      if (news || all) buff.endTime = news?.endTime ?? 0;
    }
    this.dispatchEventWith(MainCityManager.BUFF_CHANGE);
  }

  getMainCityBuffVo(buffId: number): MainCityBuffVo | null {
    return this.mainCityBuffList.find(({ id }) => id === buffId) ?? null;
  }

  /** The buff that an item gives; 0 for none. */
  getBuffIdByPropTid(tid: number): number {
    return this.mainCityBuffList.find(({ items }) => items.includes(tid))?.id ?? 0;
  }

  /** False while an upgrade for gold waits for its answer, so that a second tap doesn't pay again. */
  getIsCanUpgrade(): boolean {
    return this.isCanUpgrade;
  }

  setIsCanUpgrade(flag: boolean): void {
    this.isCanUpgrade = flag;
  }

  /**
   * Ends what isn't reset automatically at a logout: the timer for the hired queue, and the times in the table of
   * buffs.
   */
  clear(): void {
    FrameTimer.remove(this, this.onCheckVipBuildQueueTime);
    this.updateBuffs([], true);
  }

  /** Asks the server for the number of queues when the hired one has ended. */
  onCheckVipBuildQueueTime(): void {
    if (this.vipBuildQueueTime > GameManager.getInstance().serverSec) return;
    FrameTimer.remove(this, this.onCheckVipBuildQueueTime);
    GameDispatcher.send(EventName.GET_BUILDING_QUEUE_DATA);
  }

  private ofKind(kind: number): MainCityBuildLvVo[] {
    return this.buildings.filter(({ buildID }) => kindOf(buildID) === kind);
  }

  private file(message: MainCityBuildLvMsgVo): void {
    const id = message.buildId.value;
    const building = this.getBuildLvById(id) ?? new MainCityBuildLvVo(this);
    // The building is stored first, since listeners to its changes look it up.
    this.gBuildLvDic.set(id, building);
    building.parseMsg(message);
    if (isResBuild(id)) GameDispatcher.send(EventName.MAIN_CITY_UPDATE_RES_BUILD, building);
  }

  // Many features ask the manager for these values, so it passes them on from its parts.

  get mainCityMovieInfoVoArr(): readonly MainCityMovieConfigVo[] {
    return this.tables.mainCityMovieInfoVoArr;
  }

  get buildQueueCountCfgArr(): BuildQueueCountVo[] {
    return this.tables.buildQueueCountCfgArr;
  }

  readonly getMainCityMapConfigVoById = (buildId: number) => this.tables.getMainCityMapConfigVoById(buildId);
  readonly getMapConfigVoArrByType = (kind: number) => this.tables.getMapConfigVoArrByType(kind);
  readonly geBuildLvlConfigById = (buildId: number) => this.tables.geBuildLvlConfigById(buildId);
  readonly getBuildLvInConfigByIdAndLv = (buildId: number, level: number) =>
    this.tables.getBuildLvInConfigByIdAndLv(buildId, level);
  readonly getDescInBuildLvlConfigByIdAndLv = (buildId: number, level: number) =>
    this.tables.getDescInBuildLvlConfigByIdAndLv(buildId, level);
  readonly getAddExpInBuildLvlConfigByIdAndLv = (buildId: number, level: number) =>
    this.tables.getAddExpInBuildLvlConfigByIdAndLv(buildId, level);
  readonly getDataInBuildLvlConfigByIdAndLv = (buildId: number, level: number) =>
    this.tables.getDataInBuildLvlConfigByIdAndLv(buildId, level);
  readonly getData2InBuildLvlConfigByIdAndLv = (buildId: number, level: number) =>
    this.tables.getData2InBuildLvlConfigByIdAndLv(buildId, level);
  readonly getData4InBuildLvlConfigByIdAndLv = (buildId: number, level: number) =>
    this.tables.getData4InBuildLvlConfigByIdAndLv(buildId, level);
  readonly getLandArr = () => this.tables.getLandArr();
  readonly getLandPosDic = () => this.tables.getLandPosDic();
  readonly getLandPosVoById = (plotId: number) => this.tables.getLandPosVoById(plotId);
  readonly getOpenLandId = () => this.tables.getOpenLandId();
}

announceChanges(MainCityManager, {
  buildQueueCount: MainCityManager.BUILD_QUEUE_COUNT_CHANGE,
  vipBuildQueueTime(city) {
    city.dispatchEventWith(MainCityManager.VIP_BUILD_QUEUE_TIME_CHANGE);
    FrameTimer.add(1, 0, city, city.onCheckVipBuildQueueTime);
    city.onCheckVipBuildQueueTime();
  },
});
