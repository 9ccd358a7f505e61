/*
 * Holds the state of the conquer mode and answers what the windows and the controller ask about
 * it. `parseData` builds the stages from the table and gives them all the same `progress` object,
 * which the message handlers then fill, so the stages needn't be rebuilt when the player advances.
 * Locks, stars, open floors and red dots aren't stored but worked out from the stages on each
 * call. The handlers for progress and soul weapons store first and then send an event, on which
 * open windows redraw.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { EmbattleId } from '#core/const/EmbattleId';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import { PLACES } from '#hero/own/HeroBattleInfoVo';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { limitText } from '#hero/own/limitText';
import { LIMIT_MET, type Limit, queryListByLimit } from '#hero/own/teamRules';
import { ThousandFloorsTowerManager } from '../tower/ThousandFloorsTowerManager';
import type { M_CONQUER_INFO, M_CONQUER_SOUL_WEAPON_DATA, M_CONQUER_VIEW } from './messages';
import {
  ConditionType,
  type ConquerConditionVo,
  ConquerConfigVo,
  type ConquerFloorSoulWeaponVo,
  type ConquerProgress,
  type ConquerRow,
  FULL_AWARD_RATE,
  TOP_OF_ROAD,
} from './records';

const TEXT_NOWHERE = 7618100;
const PARAM_TOWER_FLOOR_FOR_DOT = 861;

const countPassed = (stages: readonly ConquerConfigVo[]) => stages.filter(({ isPass }) => isPass).length;

export class ConquerManager extends Manager {
  private stages = this.kept<readonly ConquerConfigVo[]>([]);
  /**
   * Shared with the stages, so change its fields and don't replace the object: the stages would
   * keep the old one.
   */
  private readonly progress: ConquerProgress = { passIds: [], enemies: new Map() };
  private soulWeapons: readonly ConquerFloorSoulWeaponVo[] = [];
  difficulty = 0;
  leftFirstPassCount = 0;
  /**
   * Awards count in full until the server has sent the player's rate.
   */
  awardRate = FULL_AWARD_RATE;
  /** The floor that the main screen shows. */
  floor = 1;
  /** The floor that the bag of soul weapons shows. */
  bagFloor = 1;
  /** The selected tab in the window with the conditions. */
  conditionTab = 0;
  /** The place of the last opened stage on its road, counted from the bottom. */
  csort = 1;
  fightSuccessVo: ComFightSuccessVo | null = null;
  /** 1 until the player has opened the window. */
  firstLogin = 1;

  parseData(rows: Readonly<Record<string, ConquerRow>>): void {
    // `Object.entries` yields integer keys in ascending order, so the stages are sorted by id. The
    // windows pick boss difficulties by index and depend on this order.
    this.stages = Object.entries(rows).map(([id, row]) => new ConquerConfigVo(Number(id), row, this.progress));
  }

  onConquerInfoHandler({ difficultyLvl, passIdList, leftFirstPassCount, awardRate }: M_CONQUER_INFO): void {
    this.difficulty = difficultyLvl.value;
    this.leftFirstPassCount = leftFirstPassCount;
    this.awardRate = awardRate;
    this.progress.passIds = passIdList;
    // Sent last, because listeners redraw from the fields set above.
    GameDispatcher.send(EventName.UPDATE_CONQUER_PANEL_VIEW);
  }

  /**
   * Unwraps the small integers into plain numbers and keeps the enemies by stage, where a later
   * answer replaces an earlier one. No event is sent; whoever asked waits through `askForEnemies`.
   */
  onConquerViewHandler({ conquerId, heroList }: M_CONQUER_VIEW): void {
    const heroes = heroList.map(({ fight, heroId, maxHp, lvl, star, quality }) => {
      return { fight, heroId, maxHp, lvl: lvl.value, star: star.value, quality: quality.value };
    });
    this.progress.enemies.set(conquerId, heroes);
  }

  onSoulWeaponDataHandler({ floorList }: M_CONQUER_SOUL_WEAPON_DATA): void {
    this.soulWeapons = floorList;
    GameDispatcher.send(EventName.UPDATE_CONQUER_SOUL_WEAPON_DATA);
  }

  /**
   * The 1 is also the result for an empty table, so there's always a first floor.
   */
  get maxFloor(): number {
    return this.stages.reduce((most, { floor }) => Math.max(most, floor), 1);
  }

  /**
   * Stops at the first floor whose boss is unbeaten, or at `maxFloor`. With the bosses of floors 1
   * and 2 beaten out of 5 floors, the result is 3.
   */
  get highestOpenFloor(): number {
    let floor = 1;
    while (this.hasNextFloor(floor)) floor++;
    return floor;
  }

  getConquerVo(id: number): ConquerConfigVo | undefined {
    return this.stages.find((stage) => stage.id === id);
  }

  getCurrentList(floor: number): ConquerConfigVo[] {
    return this.stages.filter((stage) => stage.floor === floor && !stage.isBoss);
  }

  getCurrentbossList(floor: number): ConquerConfigVo[] {
    return this.stages.filter((stage) => stage.floor === floor && stage.isBoss);
  }

  getCurrentBossPassVoDic(floor: number): ConquerConditionVo {
    return this.conditionOf(ConditionType.BOSS, floor);
  }

  getPassVoList(): ConquerConditionVo[] {
    return this.conditionsOf(ConditionType.ROADS);
  }

  getBossPassVoList(): ConquerConditionVo[] {
    return this.conditionsOf(ConditionType.BOSS);
  }

  /**
   * Counts each passed boss difficulty on all floors, so one floor can add several stars.
   */
  getStarCount(): number {
    return countPassed(this.stages.filter(({ isBoss }) => isBoss));
  }

  getSoulWeaponData(floor: number): ConquerFloorSoulWeaponVo | undefined {
    return this.soulWeapons.find((data) => data.floor === floor);
  }

  /**
   * Also false while the server hasn't sent data for the floor.
   */
  getIsCanSelectSoulWeapon(floor: number): boolean {
    return !!this.getSoulWeaponData(floor)?.selectSoulWeaponList.length;
  }

  holdsSoulWeapon(floor: number, tid: number): boolean {
    return !!this.getSoulWeaponData(floor)?.soulWeaponList.some((weapon) => weapon.tid === tid);
  }

  /**
   * Only the first id in `prevId` counts. If it matches no stage, the comparison is with
   * `undefined` and not 0, so the first stage of a road is open.
   */
  isLocked({ prevId }: ConquerConfigVo): boolean {
    return this.getConquerVo(prevId[0])?.isPass === 0;
  }

  /** Whether the floor's boss can be fought. One road passed up to its top is enough. */
  isUnLockBoss(floor: number): boolean {
    const tops = this.getCurrentList(floor).filter(({ sort }) => sort === TOP_OF_ROAD);
    // A floor without road tops has nothing to guard its boss, so the boss is open.
    return !tops.length || countPassed(tops) > 0;
  }

  /**
   * One beaten difficulty is enough, and it also opens the next floor.
   */
  isPassCurrentBoss(floor: number): boolean {
    return countPassed(this.getCurrentbossList(floor)) > 0;
  }

  hasNextFloor(floor: number): boolean {
    return floor < this.maxFloor && this.isPassCurrentBoss(floor);
  }

  /** One stage for each number such as "3-2", from the lowest up. All roads of a floor have the same numbers. */
  getFloorAwardList(): ConquerConfigVo[] {
    // All difficulties of a boss share one row, and road 1 stands for the others. `filter` makes a
    // new array, so the sorting leaves `stages` in its own order.
    return this.stages
      .filter(({ road, sort, isBoss }) => (isBoss ? sort === 1 : road === 1))
      .sort((a, b) => a.floor - b.floor || a.road - b.road || a.sort - b.sort);
  }

  getMaxCheckpoint(): string {
    // The highest floor comes first, then a boss before ordinary stages, then the higher number.
    // With stage 3 and the boss of floor 2 both passed, the boss is the furthest.
    const [furthest] = this.stages
      .filter(({ isPass }) => isPass)
      .sort((a, b) => b.floor - a.floor || Number(b.isBoss) - Number(a.isBoss) || b.sort - a.sort);
    return furthest?.checkpoint ?? LanguageUtil.getLanguage(TEXT_NOWHERE);
  }

  /** Seconds until the player gets his daily number of first passes again. */
  getCurrentLeftTime(): number {
    // The start of today plus a day is the next midnight. At 20:00, 86400 - 72000 leaves 14400
    // seconds.
    return TimeUtil.getZeroTimeToday() + TimeUtil.DAY_SECOND - GameManager.getInstance().serverSec;
  }

  /** 1 if all stages are passed, else 0. */
  getAllState(): number {
    // `every` is true for an empty list, so before the table is loaded this gives 1 and
    // `isShowBubble` shows no dot.
    return Number(this.stages.every(({ isPass }) => isPass));
  }

  isShowBubble(): boolean {
    const isReady = ThousandFloorsTowerManager.getInstance().passFloor >= param(PARAM_TOWER_FLOOR_FOR_DOT);
    return isReady && this.leftFirstPassCount > 0 && this.firstLogin === 1 && this.getAllState() === 0;
  }

  atAwardRate(awards: readonly { tid: number; count: number }[]): { tid: number; count: number }[] {
    // Rounds up, so a small award doesn't vanish at a low rate: 3 pieces at half the full rate
    // become 2. Other fields of an award are dropped.
    return awards.map(({ tid, count }) => ({ tid, count: Math.ceil((count * this.awardRate) / FULL_AWARD_RATE) }));
  }

  /** Whether the heroes meet the stage's conditions. By default, the saved team is checked. */
  meetsLimits({ limit }: ConquerConfigVo, heroes: readonly HeroVo[] = savedTeam()): boolean {
    // Without conditions this is true for any team, even an empty one.
    return limit.every((each) => queryListByLimit(heroes, each) === LIMIT_MET);
  }

  /**
   * Chooses a team that meets the stage's conditions. If it has more heroes than the player has open places, heroes
   * whom no condition needs are left out.
   */
  chooseTeam(stage: ConquerConfigVo): HeroVo[] {
    const heroes = HeroManager.getInstance();
    const room = PLACES.filter((place) => heroes.checkEmbattlePlaceIsOpen(place)).length;
    let team = heroes.getEConquermbattleAllHeroList(stage.limit);
    // Goes from the last hero to the first, over a copy, because `reverse` works in place and
    // `team` is replaced on the way.
    for (const hero of [...team].reverse()) {
      const rest = team.filter((other) => other !== hero);
      // With 7 heroes and 5 places, the first two who can be spared are dropped and the rest stay.
      // If the conditions need more heroes than there are places, the team remains too large.
      if (team.length > room && this.meetsLimits(stage, rest)) team = rest;
    }
    return team;
  }

  getLimitTxtByType(type: number, value: number, count: number): string {
    return limitText([type, value, count]);
  }

  setLimitTxtTips(limits: readonly Limit[]): string {
    return limits.map(([type, value, count]) => this.getLimitTxtByType(type, value, count)).join('，');
  }

  /**
   * Each stage is worth one star. A floor with 3 boss difficulties, one of them passed, gives
   * `allStar` 3 and `passStar` 1.
   */
  private conditionOf(type: number, floor: number): ConquerConditionVo {
    const stages = type === ConditionType.BOSS ? this.getCurrentbossList(floor) : this.getCurrentList(floor);
    return { type, floor, allStar: stages.length, passStar: countPassed(stages) };
  }

  private conditionsOf(type: number): ConquerConditionVo[] {
    // Floors count from 1 and the array from 0. Floor numbers without such stages are left out
    // below.
    const all = Array.from({ length: this.maxFloor }, (_, at) => this.conditionOf(type, at + 1));
    return all.filter(({ allStar }) => allStar > 0);
  }
}

function savedTeam(): HeroVo[] {
  const heroes = HeroManager.getInstance();
  // An id without a hero becomes an empty array, which `flatMap` drops, so the team has no gaps.
  return heroes.getBattleHeroIds(EmbattleId.CONQUER_DEPLOY_ID).flatMap((id) => heroes.getOneHeroInfoMsg(id) ?? []);
}
