import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SysParamManager } from '#core/config/SysParamManager';
import { Manager } from '#core/state/Manager';
import { amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { RoleManager } from '#player/role/RoleManager';
import {
  type ChapterAwardRecord,
  ChapterAwardState,
  ChapterAwardStateVo,
  CityPassAwardConfigVo,
  type LoopAwardInfo,
  PassAwardState,
  passAwardsToShow,
} from './awards';
import { CampaignTables } from './CampaignTables';
import { CityVo } from './CityVo';
import { CampaignParam, CityState, RegionState } from './constants';
import type { M_CITY_UPDATE } from './messages';
import { type RegionConfigVo, RegionVo } from './RegionVo';
import type { BattlePreRow, GuardRow, RegionRow, StarAwardRow, SweepAwardRow } from './rows';

/** One of those who hold a city. */
export class CityAttacHerokDataVo {
  tid = 0;
  lv = 0;
  /** From 1. */
  pos = 0;
  hp = 0;
  maxHp = 0;
  fight = 0;
}

export interface CityInRegion {
  readonly regionId: number;
  readonly cityvo: CityVo;
}

export interface ChapterAward {
  readonly id: number;
  /** A region. */
  readonly chapterId: number;
  readonly cityNum: number;
  readonly awardList: readonly ComPropNumVo[];
}

export interface BattlePreVo extends BattlePreRow {
  /** 0 while it lies ahead. */
  readonly state: number;
}

/** The last city that the tutorial leads the player through without a break. */
const LAST_GUIDED_CITY = 103;

const param = <Value = number>(id: number) => SysParamManager.getInstance().getSysParameter<Value>(id);
const tables = () => CampaignTables.getInstance();
const rowsIn = <Row>(table: Readonly<Record<number, Row>>) =>
  Object.entries(table).map(([id, row]) => [Number(id), row] as const);

/** The campaign's regions and cities, and what the player has achieved there. */
export class MapManager extends Manager {
  static readonly PASS_CITY_NUM_UPDATE = 'PASS_CITY_NUM_UPDATE';
  static readonly CURRENT_CITY_ID_CHANGE = 'CURRENT_CITY_ID_CHANGE';

  readonly passCityId: number[] = [];
  /** Of the city that was last asked for, whose id is `enemyCityId`. */
  currentCityEnemyList: CityAttacHerokDataVo[] = [];
  enemyCityId = 0;
  /** How each of the team's places last compared with the enemy: -1, 0 or 1. */
  weakTypeArray = [0, 0, 0, 0, 0, 0];
  /** From where the player last went to attack or sweep. */
  pastCityVO: CityVo | null = null;
  /** The city of the last battle, or of the next if the player has chosen it. */
  attackId = 0;

  /** Today's purchases of power. */
  sweepPowerBuyCount = 0;
  /** When the next power comes back, by the server's clock; 0 while it is full. */
  sweepPowerTime = 0;

  /** The indexes of the pass-count awards that have been taken. */
  gAwardHasGotList: number[] = [];
  /** A chapter award waits. */
  hasAwardReceive = false;
  loopAwardInfo: LoopAwardInfo | null = null;
  /** The income's window opens by itself once. */
  mayOpenIncomeView = true;

  battelPreVoList: BattlePreVo[] = [];
  allCount = 0;
  barCount = 0;

  capitalateViewIsShow = false;
  showCityPassAnimation = false;
  /** The pass-count awards are to open with the map. */
  isShowCityMapAchievement = false;

  private regionId = 0;
  // The records are made when they are first asked for, so each player has his own.
  private readonly cities = new Map<number, CityVo>();
  private regions: RegionVo[] | null = null;
  private passAwards: CityPassAwardConfigVo[] | null = null;
  private readonly chapterAwardStates = new Map<number, ChapterAwardStateVo>();

  parseRegionConfigData(table: Readonly<Record<number, RegionRow>>): void {
    tables().regions = table;
    this.regions = null;
  }

  parseGuardConfigData(table: Readonly<Record<number, GuardRow>>): void {
    tables().guards = table;
  }

  /** The region that the map shows, whatever the name says. */
  get currentCityId(): number {
    return this.regionId;
  }

  set currentCityId(id: number) {
    if (id === this.regionId) return;
    this.regionId = id;
    this.dispatchEventWith(MapManager.CURRENT_CITY_ID_CHANGE);
  }

  getCurrentMapResourceId(): number {
    return this.getRegionData(this.regionId)?.resourceId ?? 0;
  }

  getCityData(cityId: number): CityVo | null {
    const row = tables().cities[cityId];
    if (row && !this.cities.has(cityId)) {
      const city = new CityVo();
      city.parseData(cityId, row);
      this.cities.set(cityId, city);
    }
    return this.cities.get(cityId) ?? null;
  }

  getAllRegionData(): readonly RegionVo[] {
    this.regions ??= rowsIn(tables().regions).map(([id, row]) => {
      const region = new RegionVo();
      region.parseData(id, row);
      return region;
    });
    return this.regions;
  }

  getRegionData(regionId: number): RegionVo | null {
    return this.getAllRegionData().find(({ id }) => id === regionId) ?? null;
  }

  getRegionConfigData(regionId: number): RegionConfigVo | null {
    return this.getRegionData(regionId);
  }

  /** In the order of attack. */
  getRegionCities(regionId: number): CityVo[] {
    return this.getRegionData(regionId)?.citylist.flatMap((id) => this.getCityData(id) ?? []) ?? [];
  }

  getRegionPassCityCount(regionId: number): number {
    return this.getRegionCities(regionId).filter(({ state }) => state === CityState.PASS).length;
  }

  getAllPassCityCount(): number {
    return this.passCityId.length;
  }

  isCityPassed(cityId: number): boolean {
    return this.passCityId.includes(cityId);
  }

  updateCityData(message: M_CITY_UPDATE): void {
    const city = this.getCityData(message.id.value);
    if (!city) return;
    city.setData(message);
    if (city.state === CityState.PASS && !this.isCityPassed(city.id)) this.passCityId.push(city.id);

    const region = this.getRegionData(city.regionId);
    if (!region) return;
    const cities = this.getRegionCities(region.id);
    region.star = cities.reduce((sum, { star }) => sum + star, 0);
    if (cities.every(({ state }) => state === CityState.PASS)) region.state = RegionState.PASS;
    else region.state = cities.some(({ state }) => state !== CityState.LOCK) ? RegionState.OPEN : RegionState.LOCK;
  }

  /** The first city that hasn't been taken. */
  getNewestOpenCityVo(): CityInRegion | null {
    for (const { id: regionId } of this.getAllRegionData()) {
      const cityvo = this.getRegionCities(regionId).find(({ state }) => state !== CityState.PASS);
      if (cityvo) return { regionId, cityvo };
    }
    return null;
  }

  getNewestSweepAwayCityVo(): CityInRegion | null {
    const reached = this.getAllRegionData().filter(({ state }) => state !== RegionState.LOCK);
    const cityvo = reached
      .flatMap(({ id }) => this.getRegionCities(id))
      .filter(({ state, star, canSweepAfterPass }) => state === CityState.PASS && star > 0 && canSweepAfterPass)
      .pop();
    return cityvo ? { regionId: cityvo.regionId, cityvo } : null;
  }

  /** The region in which the player has got furthest, or the one after it once that is all his. */
  getNewestRegionId(): number {
    const regions = this.getAllRegionData();
    let choice = 0;
    regions.forEach(({ id, state, citylist }, at) => {
      if (state !== RegionState.LOCK) choice = this.getRegionPassCityCount(id) >= citylist.length ? at + 1 : at;
    });
    return regions[Math.min(choice, regions.length - 1)]?.id ?? 0;
  }

  checkHasBeginTalk(cityId: number): boolean {
    return !!this.getCityData(cityId)?.beginTalk?.length;
  }

  checkHasEndWinTalk(cityId: number): boolean {
    return !!this.getCityData(cityId)?.endWinTalk?.length;
  }

  checkHasEndFailTalk(cityId: number): boolean {
    return !!this.getCityData(cityId)?.endFailTalk.length;
  }

  isFinishNewGuideBattle(): boolean {
    return this.isCityPassed(LAST_GUIDED_CITY);
  }

  getCitySweepAwardConfig(mainCityLevel: number): SweepAwardRow | null {
    return tables().sweepAwards[mainCityLevel] ?? null;
  }

  get sweepPowerCost(): number {
    return param(CampaignParam.POWER_COST) ?? 1;
  }

  /** 0 when no more can be bought today. */
  get sweepPowerPrice(): number {
    return param<number[]>(CampaignParam.POWER_PRICES)?.[this.sweepPowerBuyCount] ?? 0;
  }

  get sweepPowerLimit(): number {
    return param(CampaignParam.POWER_LIMIT) ?? 0;
  }

  get leftPowerCanSweepCount(): number {
    return Math.floor(RoleManager.selfPlayerVo.citySweepPower / this.sweepPowerCost);
  }

  isSweepPowerEnough(count = 1): boolean {
    return this.leftPowerCanSweepCount >= count;
  }

  /** The preview shows the milestones three at a time, and turns to the next three when those are reached. */
  setPreState(): void {
    const AT_A_TIME = 3;
    const passed = this.getAllPassCityCount();
    const all = Object.values(tables().milestones).map((row) => ({ ...row, state: Number(passed >= row.region) }));
    const next = Math.min(all.filter(({ state }) => state).length, all.length - 1);
    const first = Math.max(0, next - (next % AT_A_TIME));
    const before = all[first - 1]?.region ?? 0;
    this.battelPreVoList = all.slice(first, first + AT_A_TIME);
    this.allCount = (this.battelPreVoList[this.battelPreVoList.length - 1]?.region ?? 0) - before;
    this.barCount = Math.min(passed - before, this.allCount);
  }

  get nextMilestone(): BattlePreVo | null {
    return this.battelPreVoList.find(({ state }) => state === 0) ?? null;
  }

  isShowPreIcon(): boolean {
    return this.nextMilestone !== null;
  }

  getLoopAwardInfo(): LoopAwardInfo | null {
    return this.loopAwardInfo;
  }

  getCanGetLoopAward(): boolean {
    return !!this.loopAwardInfo?.awardlist.length;
  }

  getLoopAwardEndTime(): number {
    return this.loopAwardInfo?.endTime ?? 0;
  }

  /** The income is full. */
  get isLoopAwardReady(): boolean {
    const gathered = this.loopAwardInfo?.accTime ?? 0;
    return this.getCanGetLoopAward() && gathered >= (param(CampaignParam.LOOP_AWARD_TIME) ?? 0);
  }

  getChapterAwards(): ChapterAward[] {
    return rowsIn(tables().chapterAwards).map(([id, { chapterId, cityNum, award }]) => {
      return { id, chapterId, cityNum, awardList: amountsOf(award) };
    });
  }

  /** The first that hasn't been taken. */
  getNextChapterAward(): ChapterAward | null {
    return (
      this.getChapterAwards().find(({ id }) => this.getChapterAwardState(id)?.state !== ChapterAwardState.TAKEN) ?? null
    );
  }

  updateChapterAward(list: readonly ChapterAwardRecord[]): void {
    for (const record of list) {
      const award = new ChapterAwardStateVo();
      award.setData(record);
      this.chapterAwardStates.set(award.id, award);
    }
    this.checkChapterAwardTips();
    GameDispatcher.send(EventName.UPDATE_CHAPTERAWARD_VIEW);
  }

  getChapterAwardState(id: number): ChapterAwardStateVo | null {
    return this.chapterAwardStates.get(id) ?? null;
  }

  /** As "2/4". */
  getChapterAwardPro(chapterId: number, cityNum: number): string {
    return `${Math.min(this.getRegionPassCityCount(chapterId), cityNum)}/${cityNum}`;
  }

  checkChapterAwardTips(): void {
    this.hasAwardReceive = [...this.chapterAwardStates.values()].some(
      ({ state }) => state === ChapterAwardState.CLAIMABLE,
    );
    GameDispatcher.send(EventName.UPDATE_CHAPTERAWARD_TIPS);
  }

  getStarAwardConfigByRegionId(regionId: number): StarAwardRow[] {
    return Object.values(tables().starAwards).filter((row) => row.regionId === regionId);
  }

  getCityPassAwardVoFromId(index: number): CityPassAwardConfigVo | null {
    return this.allPassAwards.find((award) => award.index === index) ?? null;
  }

  currentAwardList(): CityPassAwardConfigVo[] {
    return passAwardsToShow(this.allPassAwards, this.gAwardHasGotList);
  }

  get hasPassAward(): boolean {
    return this.allPassAwards.some(({ state }) => state === PassAwardState.CLAIMABLE);
  }

  makePassAwardListState(): void {
    const passed = this.getAllPassCityCount();
    for (const award of this.allPassAwards) {
      if (this.gAwardHasGotList.includes(award.index)) award.state = PassAwardState.TAKEN;
      else award.state = passed >= award.passNum ? PassAwardState.CLAIMABLE : PassAwardState.LOCKED;
    }
  }

  /** Takes the answer to a claim, and gives what there is to show the player. */
  onGetCityPassAwardHandler({ succ, id }: { succ: number; id: number }): readonly ComPropNumVo[] {
    const award = succ === 0 ? this.getCityPassAwardVoFromId(id) : null;
    if (award) {
      // Or the next city that is passed would make it claimable again.
      if (!this.gAwardHasGotList.includes(id)) this.gAwardHasGotList.push(id);
      award.state = PassAwardState.TAKEN;
    }
    GameDispatcher.send(EventName.UPDATE_CITY_PASS_AWARD_PANEL);
    return award?.awardList ?? [];
  }

  private get allPassAwards(): CityPassAwardConfigVo[] {
    this.passAwards ??= rowsIn(tables().passAwards).map(([index, row]) => {
      const award = new CityPassAwardConfigVo();
      award.setData(index, row);
      return award;
    });
    return this.passAwards;
  }
}
