import { EventDispatcher } from '#engine/events/EventDispatcher';
import { RoleManager } from '#player/role/RoleManager';
import type {
  M_ROYAL_DATA,
  M_ROYAL_UP_CITY_INFO,
  RoyalBattleAttackMsgVo,
  RoyalBattleCityMsgVo,
  RoyalBattleScoreMsgVo,
} from './messages';

/** One of the cities of the royal battle: 1 to 3 are the camps', 4 is the royal city itself. */
export class RoyalBattleCityVo extends EventDispatcher {
  static readonly ROYAL_BATTLE_UPDATE = 'ROYAL_BATTLE_UPDATE';

  id = 0;
  cityName = '';
  posX = 0;
  posY = 0;
  /** The city's own defence. */
  selfHp = 0;
  /** 0 while nobody holds it. */
  defendCamp = 0;
  /** The attacking camps that have troops left. */
  attackList: RoyalBattleAttackMsgVo[] = [];
  /** The troops of the player's camp, from the last message that listed it. */
  selfCountryHp = 0;
  embattleIds: readonly number[] = [];
  campScores: readonly RoyalBattleScoreMsgVo[] = [];

  setData(city: M_ROYAL_DATA): void {
    this.posX = city.posX.value;
    this.posY = city.posY.value;
    this.takeCity(city);
  }

  /** Takes the city's data from the list of cities, which doesn't contain its position. */
  setListData(city: RoyalBattleCityMsgVo): void {
    this.campScores = city.campScores;
    this.selfCountryHp = city.myCountryHp;
    this.takeCity(city);
  }

  updateCampData({ id, defendCamp, attackList }: Pick<M_ROYAL_UP_CITY_INFO, 'id' | 'defendCamp' | 'attackList'>): void {
    this.id = id;
    this.defendCamp = defendCamp.value;
    const own = attackList.filter(({ campId }) => campId.value === RoleManager.selfPlayerVo.campid).pop();
    if (own) this.selfCountryHp = own.totalHp;
    this.attackList = attackList.filter(({ totalHp }) => totalHp > 0);
    this.dispatchEventWith(RoyalBattleCityVo.ROYAL_BATTLE_UPDATE);
  }

  private takeCity(city: M_ROYAL_DATA | RoyalBattleCityMsgVo): void {
    this.cityName = city.cityName;
    this.selfHp = city.selfHp;
    this.embattleIds = city.embattleIds;
    this.updateCampData(city);
  }
}
