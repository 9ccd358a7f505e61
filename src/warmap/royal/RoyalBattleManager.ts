import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { WarActivityId } from '#core/const/WarActivityId';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { WarActivityManager } from '../activity/WarActivityManager';
import type { WarActivityVo } from '../activity/WarActivityVo';
import { NOBODY } from '../tile/MapBaseVo';
import type {
  M_ROYAL_AWARD_LIST,
  M_ROYAL_COUNTRY_AWARD,
  M_ROYAL_KING,
  M_ROYAL_PERSON_AWARD,
  RoyalAwardTakeMsgVo,
  RoyalRankMsgVo,
} from './messages';
import { RoyalBattleCityVo } from './RoyalBattleCityVo';
import type { RoyalStoreVo } from './RoyalStoreVo';
import { RoyalAwards, RoyalCountryAwardVo, RoyalDayAwardVo, RoyalPersonAwardVo } from './royalAwards';

const ARROWS = {
  barred: 'royalBattle_json.royalBattle_arrow_barred_png',
  held: 'royalBattle_json.royalBattle_arrow_held_png',
  open: 'royalBattle_json.royalBattle_arrow_open_png',
} as const;

export class RoyalBattleManager extends Manager {
  /** The cities by their index, from 1. */
  readonly royalBattleList = new Map<number, RoyalBattleCityVo>();
  readonly countryAwards = new RoyalAwards(RoyalCountryAwardVo);
  readonly personAwards = new RoyalAwards(RoyalPersonAwardVo);
  kingVo: { readonly userId: string; readonly campId: number; readonly name: string } | null = null;
  /** The daily award for the members of the king's camp, without the king. */
  normalDayAward: RoyalDayAwardVo | null = null;
  kingDayAward: RoyalDayAwardVo | null = null;
  /** Null until the server has sent the ranks. */
  royalRanks: readonly RoyalRankMsgVo[] | null = null;
  myRank = 0;
  myKills = 0;
  myAwardNum = 0;
  royalStoreList: readonly RoyalStoreVo[] = [];
  nextBattleTime = 0;

  /** Seconds to the next fight. */
  get leftTime(): number {
    return Math.max(0, Math.round(this.nextBattleTime - GameManager.getInstance().clientTime));
  }

  get activityVo(): WarActivityVo | null {
    return WarActivityManager.getInstance().getActivityVoById(WarActivityId.ROYAL_BATTLE);
  }

  isStartRoyalBattle(): boolean {
    return this.activityVo?.isStart ?? false;
  }

  /** A camp may only turn to other cities once it holds its own. */
  get myCampCityIsOccupied(): boolean {
    const { campid } = RoleManager.selfPlayerVo;
    return this.royalBattleList.get(campid)?.defendCamp === campid;
  }

  /** Whether the battle ends before its next fight. An army that sets out now would never fight. */
  get isFightTimeNotEnough(): boolean {
    const { activityVo } = this;
    return !!activityVo?.isStart && activityVo.leftTime < this.leftTime;
  }

  /**
   * The arrow from a camp to a city. It has three looks: the camp may not go there yet, holds the city, or can attack
   * it.
   */
  getImgCampArrowUrl(camp: number, cityId: number, holdsOwnCity: boolean): string {
    if (!holdsOwnCity) return ARROWS.barred;
    return this.royalBattleList.get(cityId)?.defendCamp === camp ? ARROWS.held : ARROWS.open;
  }

  /** The city's record. The same object is kept and refilled, since views listen to it. */
  cityOf(id: number): RoyalBattleCityVo {
    const city = this.royalBattleList.get(id) ?? new RoyalBattleCityVo();
    this.royalBattleList.set(id, city);
    return city;
  }

  getCountryAwardList(): RoyalCountryAwardVo[] {
    return this.countryAwards.list;
  }

  getPersonAwardList(): RoyalPersonAwardVo[] {
    return this.personAwards.list;
  }

  getPersonOrCountryAwardBubbleState(): boolean {
    return this.personAwards.hasDue || this.countryAwards.hasDue;
  }

  getDayAwardsBubbleState(): boolean {
    const { kingVo } = this;
    if (!kingVo || !SystemOpenManager.getInstance().isSystempOpen(SystemIconID.ROYAL_BATTLE)) return false;
    const { userId, campid } = RoleManager.selfPlayerVo;
    if (kingVo.userId === userId) return this.kingDayAward?.isTaken === false;
    return kingVo.campId === campid && this.normalDayAward?.isTaken === false;
  }

  setKing({ userId, campId, name }: M_ROYAL_KING): void {
    this.kingVo = userId.toString() === NOBODY ? null : { userId: userId.toString(), campId: campId.value, name };
    this.tellAwards();
  }

  setDayAwards({ normal, king }: M_ROYAL_AWARD_LIST): void {
    this.normalDayAward = new RoyalDayAwardVo(normal);
    this.kingDayAward = new RoyalDayAwardVo(king);
    this.tellAwards();
  }

  onCountryAwardMsgHandler({ score, awardMsgList }: M_ROYAL_COUNTRY_AWARD): void {
    this.countryAwards.setProgress({ score }, awardMsgList);
    this.tellAwards();
  }

  onPersonAwardMsgHandler({ joinTime, awardMsgList }: M_ROYAL_PERSON_AWARD): void {
    this.personAwards.setProgress({ joinTimes: joinTime }, awardMsgList);
    this.tellAwards();
  }

  /** Stores that an award was claimed. Returns false if there is no such award. */
  onCountryAwardTakeMsgHandler(taken: RoyalAwardTakeMsgVo): boolean {
    const isKnown = this.countryAwards.setState(taken);
    this.tellAwards();
    return isKnown;
  }

  /** Stores that an award was claimed. Returns false if there is no such award. */
  onPersonAwardTakeMsgHandler(taken: RoyalAwardTakeMsgVo): boolean {
    const isKnown = this.personAwards.setState(taken);
    this.tellAwards();
    return isKnown;
  }

  private tellAwards(): void {
    MainCityManager.getInstance().updatePlayHallRedBubble();
    GameDispatcher.send(EventName.UPDATE_ROYAL_AWARD_VIEW);
  }
}
