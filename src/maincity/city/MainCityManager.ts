import { QueueManager } from '#city/queue/QueueManager';
import { QueueType } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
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

/** A job that another feature runs in a building. */
export interface BuildWorkVo {
  readonly id: number;
  readonly queueId: number;
  readonly isWoorking: boolean;
  readonly startTime: number;
  readonly endTime: number;
}

/** A kind of building that a plot can take, and how many of it stand. */
export interface ResBuildSelectItemVo {
  readonly id: number;
  readonly buildIcon: number;
  readonly name: string;
  readonly desc: string;
  readonly curBuildNum: number;
}

/** What items do for the whole city, until `endTime`. */
export interface MainCityBuffVo {
  readonly id: number;
  readonly name: string;
  readonly des: string;
  readonly items: readonly number[];
  endTime: number;
}

/** The player's city: its buildings, and what goes on in them. The events named here come from the manager itself. */
export class MainCityManager extends Manager {
  /** Its data is the building that has changed, or nothing when all have. */
  static readonly MAINCITY_LEVEL_DATA = EventName.MAINCITY_LEVEL_DATA;
  /** Its data is the building whose red dot has changed. */
  static readonly MAINCITY_RED_TIP = EventName.MAINCITY_RED_TIP;
  static readonly BUFF_CHANGE = 'MAIN_CITY_BUFF_CHANGE';
  static readonly BUILD_WORK_CHANGE = EventName.BUILD_WORK_CHANGE;
  static readonly BUILD_QUEUE_COUNT_CHANGE = EventName.BUILD_QUEUE_COUNT_CHANGE;
  static readonly VIP_BUILD_QUEUE_TIME_CHANGE = EventName.VIP_BUILD_QUEUE_TIME_CHANGE;

  readonly tables = this.kept(new CityTables());
  /** The plots on open land. */
  openResBuildPosDic: Readonly<Record<number, true>> = {};
  /** Where the map's corner is on the stage, and how large the map is shown; the map keeps them current. */
  mapOffsetX = this.kept(0);
  mapOffsetY = this.kept(0);
  mapScale = this.kept(1);
  /** By building. */
  buildWorkDic: Readonly<Record<number, readonly BuildWorkVo[]>> = {};
  /** How many buildings may be upgraded at once. */
  buildQueueCount = 0;
  /** When the bought queue ends; 0 for a player who never had one. */
  vipBuildQueueTime = 0;
  gMaxTownLv = 0;
  /** 0 while no ship is on its way. */
  buildWharfAwardTime = 0;
  buildWharfStartTime = 0;
  mainCityBuffList: readonly MainCityBuffVo[] = this.kept([]);
  /** The player needn't be asked before he spends gold on an upgrade. */
  buildGoldUpgradeTodayNoTips = false;
  /** The building whose upgrade comes up again when the one that it requires is done. */
  buildQuickUpgradeData: { readonly buildId: number } | null = null;
  /** The military rank comes up again instead. */
  miilitaryRankGoTo = false;
  /** The next menu that opens over a building marks its button for the upgrade, and clears this. */
  isLeftTopClick = false;
  private isCanUpgrade = true;
  private readonly gBuildLvDic = new Map<number, MainCityBuildLvVo>();
  private readonly gRadBubbleDic = new Map<number, number>();

  parseLvMsg(list: readonly MainCityBuildLvMsgVo[], notify = false): void {
    for (const message of list) this.file(message);
    if (notify) this.dispatchEventWith(MainCityManager.MAINCITY_LEVEL_DATA);
  }

  /** Takes the news of one building, and says whether it has risen; a new one on a plot has. */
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

  /** All that the server has reported. */
  get buildings(): MainCityBuildLvVo[] {
    return [...this.gBuildLvDic.values()];
  }

  getBuildLvById(buildId: number): MainCityBuildLvVo | null {
    return this.gBuildLvDic.get(buildId) ?? null;
  }

  /** 0: it hasn't been built. */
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

  /** The highest building of a kind, which may be named by any building of it. */
  getResBuildMaxLvByBuildType(kind: number): MainCityBuildLvVo | null {
    return this.ofKind(kindOf(kind)).sort((a, b) => b.level - a.level || a.buildID - b.buildID)[0] ?? null;
  }

  /** The level that counts where one is required: for resource buildings, that of the highest of the kind. */
  getBuildingMaxLevel(buildId: number): number {
    const building = isResBuild(buildId) ? this.getResBuildMaxLvByBuildType(buildId) : this.getBuildLvById(buildId);
    return building?.level ?? 0;
  }

  /** By plot. */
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

  /** The building to suggest for an upgrade: the lowest, where possible of those that could begin now; 0 for none. */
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

  /** The seconds at the end of the building's next upgrade that cost nothing. */
  getUpdagreBuildFreeSpeedTime(buildId: number): number {
    const building = this.getBuildLvById(buildId);
    if (!building) return 0;
    return (
      (this.tables.levelRow(buildId, building.level + 1)?.speed_time ?? 0) + VipManager.getInstance().freeBuildTime
    );
  }

  /** Where on the stage the plate of the building is that a jump (`HandlerType`) leads into: windows close towards it. */
  getClosePointByopenId(jumpId: number): Point | null {
    const rows = Object.values(this.tables.getMainCityMapConfigVoDic());
    // Of buildings that share a function, the last one counts.
    const row = rows.reverse().find(({ openConfigVo }) => openConfigVo?.handlerType === jumpId);
    if (!row) return null;
    return {
      x: this.mapOffsetX + (row.posX + row.namePosX) * this.mapScale,
      y: this.mapOffsetY + (row.posY + row.namePosY) * this.mapScale,
    };
  }

  /** Each list is all that goes on in its building. */
  setBuildWork(work: Readonly<Record<number, readonly BuildWorkVo[]>>): void {
    this.buildWorkDic = { ...this.buildWorkDic, ...work };
    this.dispatchEventWith(MainCityManager.BUILD_WORK_CHANGE);
  }

  getBuildWorking(buildId: number): boolean {
    return this.buildWorkDic[buildId]?.some((work) => work.isWoorking) ?? false;
  }

  setMapRedBubble(buildId: number, flag: number): void {
    // Features say it again at every change of bag or money, and the map then looks at all its buildings.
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
    this.mainCityBuffList = Object.entries(table).map(([id, row]) => ({ ...row, id: Number(id), endTime: 0 }));
  }

  /** With `all`, the buffs that aren't named are over. */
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

  /** 0 for an item that gives none. */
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

  /** What a logout doesn't end by itself: the watch over the bought queue, and the times in the table of buffs. */
  clear(): void {
    FrameTimer.remove(this, this.onCheckVipBuildQueueTime);
    this.updateBuffs([], true);
  }

  /** Only the server knows how many queues are left when the bought one has ended. */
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
    // Who hears of the change looks the building up.
    this.gBuildLvDic.set(id, building);
    building.parseMsg(message);
    if (isResBuild(id)) GameDispatcher.send(EventName.MAIN_CITY_UPDATE_RES_BUILD, building);
  }

  // What the client asks of the manager, and its parts know.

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
