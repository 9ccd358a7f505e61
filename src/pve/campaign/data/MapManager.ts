import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { listParam, param } from '#core/config/param';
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

/** One of the heroes who defend a city. */
export class CityAttacHerokDataVo {
  tid = 0;
  lv = 0;
  /** The hero's place, from 1. */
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
  /** The region's id. */
  readonly chapterId: number;
  readonly cityNum: number;
  readonly awardList: readonly ComPropNumVo[];
}

export interface BattlePreVo extends BattlePreRow {
  /** 0 while the milestone isn't reached. */
  readonly state: number;
}

/** The last city that the tutorial leads the player through without a break. */
const LAST_GUIDED_CITY = 103;

const tables = () => CampaignTables.getInstance();
const rowsIn = <Row>(table: Readonly<Record<number, Row>>) =>
  Object.entries(table).map(([id, row]) => [Number(id), row] as const);

/** The campaign's regions and cities, and what the player has achieved there. */
export class MapManager extends Manager {
  static readonly PASS_CITY_NUM_UPDATE = 'PASS_CITY_NUM_UPDATE';
  static readonly CURRENT_CITY_ID_CHANGE = 'CURRENT_CITY_ID_CHANGE';

  readonly passCityId: number[] = [];
  /** The defenders of the city with the id `enemyCityId`, which was asked for last. */
  currentCityEnemyList: CityAttacHerokDataVo[] = [];
  enemyCityId = 0;
  /** How each of the team's places compares with the enemy, as last worked out: -1, 0 or 1. */
  weakTypeArray = [0, 0, 0, 0, 0, 0];
  /** The city from which the player last went to attack or sweep. */
  pastCityVO: CityVo | null = null;
  /** The city of the last battle, or of the next if the player has chosen it. */
  attackId = 0;

  /** How often the player has bought power today. */
  sweepPowerBuyCount = 0;
  /** When the next point of power is restored, by the server's clock; 0 while the power is full. */
  sweepPowerTime = 0;

  /** The indexes of the claimed awards for passed cities. */
  gAwardHasGotList: number[] = [];
  /** Whether a chapter award can be claimed. */
  hasAwardReceive = false;
  loopAwardInfo: LoopAwardInfo | null = null;
  /** Whether the window of the income may still open by itself, which it does once. */
  mayOpenIncomeView = true;

  battelPreVoList: BattlePreVo[] = [];
  allCount = 0;
  barCount = 0;

  capitalateViewIsShow = false;
  showCityPassAnimation = false;
  /** Whether the awards for passed cities open together with the map. */
  isShowCityMapAchievement = false;

  private regionId = 0;
  // These records are made when they are first needed, so that each player has his own.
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

  /** The id of the region that the map shows. In spite of the name it isn't a city's. */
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

  /** The region's cities, in the order in which they are attacked. */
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

  /** The furthest region in which the player has taken a city, or the next one if he has taken all of it. */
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
    return SysParamManager.getInstance().getSysParameter(CampaignParam.POWER_COST) ?? 1;
  }

  /** The price of more power; 0 if no more can be bought today. */
  get sweepPowerPrice(): number {
    return listParam(CampaignParam.POWER_PRICES)[this.sweepPowerBuyCount] ?? 0;
  }

  get sweepPowerLimit(): number {
    return param(CampaignParam.POWER_LIMIT);
  }

  get leftPowerCanSweepCount(): number {
    return Math.floor(RoleManager.selfPlayerVo.citySweepPower / this.sweepPowerCost);
  }

  isSweepPowerEnough(count = 1): boolean {
    return this.leftPowerCanSweepCount >= count;
  }

  /** Chooses the milestones for the preview, which shows three. The next three follow when those are reached. */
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

  /** Whether the income has reached its limit. */
  get isLoopAwardReady(): boolean {
    const gathered = this.loopAwardInfo?.accTime ?? 0;
    return this.getCanGetLoopAward() && gathered >= param(CampaignParam.LOOP_AWARD_TIME);
  }

  getChapterAwards(): ChapterAward[] {
    return rowsIn(tables().chapterAwards).map(([id, { chapterId, cityNum, award }]) => {
      return { id, chapterId, cityNum, awardList: amountsOf(award) };
    });
  }

  /** The first chapter award that can be claimed. If there is none, the first that hasn't been claimed. */
  getNextChapterAward(): ChapterAward | null {
    const all = this.getChapterAwards();
    const stateOf = ({ id }: ChapterAward) => this.getChapterAwardState(id)?.state;
    const claimable = all.find((award) => stateOf(award) === ChapterAwardState.CLAIMABLE);
    return claimable ?? all.find((award) => stateOf(award) !== ChapterAwardState.TAKEN) ?? null;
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

  /** The progress as a text, such as "2/4". */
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

  /** Handles the answer to a claim, and returns the items to show to the player. */
  onGetCityPassAwardHandler({ succ, id }: { succ: number; id: number }): readonly ComPropNumVo[] {
    const award = succ === 0 ? this.getCityPassAwardVoFromId(id) : null;
    if (award) {
      // Without this entry, the award would become claimable again when the next city is passed.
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
