/*
 * Keeps what the server last said about one city and answers questions about it. A message comes
 * in through `setData`, which builds an object for each attacker. The getters then work from these
 * fields, the player's camp and the client's clock. They store no results, so the answers about
 * time change without a new message.
 */
import { MapType } from '#core/const/MapType';
import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import { RoleManager } from '#player/role/RoleManager';
import type { MapTownRow } from '#warmap/store/configs';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import { MapCountryWarAttackerVo } from '../war/MapCountryWarVo';
import type { CountryCityMsgVo } from './messages';

/** Cities from this level on have a large icon on the minimap. */
const LARGE_FROM = 64;

/**
 * Rounds up, so a wait is over only when no part of a second is left: 1.2 gives 2, 0.1 gives 1,
 * and a time in the past gives 0.
 */
const secondsUntil = (time: number) => Math.max(0, Math.ceil(time - GameManager.getInstance().clientTime));
/**
 * Camp 0 means no nation. Without the first test, a player who has no nation would count as the
 * holder of cities with `campId` 0.
 */
const isMine = (camp: number) => camp > 0 && camp === RoleManager.selfPlayerVo.campid;

/** A city that nations can conquer. */
export class CountryCityVo {
  cityId = 0;
  cityName = '';
  cityX = 0;
  cityY = 0;
  cityType = 0;
  cityLV = 0;
  cityState = 0;
  campId = 0;
  capitalLevel = 0;
  capitalExp = 0;
  famousCityLevel = 0;
  famousCityExp = 0;
  famousCityType = 0;
  masterId = '0';
  cityHost = '';
  defense_CampId = 0;
  defenseSoldierNum = 0;
  defenseSoldierPlayerNum = 0;
  maxDefenseSoldierNum = 0;
  countryWarDefense = 0;
  maxCountryWarDefense = 0;
  soldierFight = 0;
  truceEndTime = 0;
  countryWarFightEndTime = 0;
  countryWarAttackCampId = 0;
  countryWarOpenTime = 0;
  attackerVoArray: readonly MapCountryWarAttackerVo[] = [];
  /** The attacker of this entry. The list of wars has an entry for each attacker of a city. */
  attackerVo: MapCountryWarAttackerVo | null = null;

  get cityConf(): (MapTownRow & { readonly city_map_size: number }) | null {
    const town = WarfareMapManager.getInstance().getTownConfigById(this.cityId);
    // Level 63 gives 1 and level 64 gives 3. The row is spread last, so a `city_map_size` of its
    // own would win.
    return town && { city_map_size: town.level < LARGE_FROM ? 1 : 3, ...town };
  }

  get isRoyalType(): boolean {
    return this.cityType === MapType.ROYAL_RES;
  }

  get hasMaster(): number {
    return Number(this.masterId !== '0');
  }

  get isSoldierNumFull(): number {
    return Number(this.defenseSoldierNum >= this.maxDefenseSoldierNum);
  }

  get isInTruce(): number {
    return Number(secondsUntil(this.truceEndTime) > 0);
  }

  get countryWarOpenLeftTime(): number {
    return secondsUntil(this.countryWarOpenTime);
  }

  get countryWarFightLeftTime(): number {
    return secondsUntil(this.countryWarFightEndTime);
  }

  get attackCamps(): number[] {
    return this.attackerVoArray.map(({ campId }) => campId);
  }

  get isStartWar(): number {
    return Number(this.attackerVoArray.length > 0);
  }

  get isAttacker(): number {
    return Number(this.attackCamps.some(isMine));
  }

  get isDefender(): number {
    return Number(isMine(this.campId));
  }

  get attackerIsMe(): boolean {
    return isMine(this.countryWarAttackCampId);
  }

  setData(city: CountryCityMsgVo): this {
    // This comes first, so that the levels, which have other names in the message, and the newly
    // built attackers are what stays in the fields.
    fillFrom(this, city);
    this.capitalLevel = city.capitalLv.value;
    this.famousCityLevel = city.famousCityLv.value;
    this.attackerVoArray = city.attackerVoArray.map((attacker) => new MapCountryWarAttackerVo().setData(attacker));
    return this;
  }

  cloneVo(other: CountryCityVo): this {
    // The copy is shallow: both cities share one array of attackers afterwards.
    return Object.assign(this, other);
  }
}
