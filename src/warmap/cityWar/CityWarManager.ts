import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { RoleManager } from '#player/role/RoleManager';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapVo } from '../tile/MapVo';
import { MapWarningVo } from '../warning/MapWarningVo';
import { CityWarDataVo } from './CityWarDataVo';
import type {
  CityWarWarnMsgVo,
  M_CITY_BATTLE_INFO,
  M_CITY_BATTLE_LIST,
  M_CITY_BATTLE_WARN_DELETE,
  M_CITY_BATTLE_WARN_LIST,
  M_CITY_BATTLE_WARN_UPDATE,
} from './messages';

/** An attack on a city that the player has chosen. Only the army is still to be picked. */
export class CityWarParam {
  isjoin = false;
  /** One of `CITYWAR_FIGHT_TYPE`; 0 if the player joins a war. */
  fightType = 0;
  /** The player who began the war, if this one joins it. */
  atkId = '';
  targetPosX = 0;
  targetPosY = 0;
  /** One of `CityWarCost`. An attack by right of an office costs no item, so the next two fields stay 0. */
  costType = 0;
  costPropsId = 0;
  costNum = 0;
  /** One of `RallyLength`; 0 for a raid. */
  jjTimeType = 0;
}

const toWarning = (war: CityWarWarnMsgVo, warning = new MapWarningVo()) =>
  warning.parseMsgByCityWarWarnVo({
    ...war,
    atkId: war.atkId.toString(),
    atkPosX: war.atkPosX.value,
    atkPosY: war.atkPosY.value,
    atkCamp: war.atkCamp.value,
    targetPosX: war.targetPosX.value,
    targetPosY: war.targetPosY.value,
  });

export class CityWarManager extends Manager {
  /**
   * The attack for the next formation window, which reads it as it opens; the tile is in `WarfareManager.targetMapVo`.
   */
  sendCityWarParam: CityWarParam | null = null;
  /** The wars on the tile that was last asked about, the earliest first. */
  private gCityWarDataList: CityWarDataVo[] = [];
  private gAllCityWarList: CityWarDataVo[] = [];
  private gCityWarnList: MapWarningVo[] = [];

  parseCityWarMsgInfo({ posX, posY, list }: M_CITY_BATTLE_INFO): void {
    this.gCityWarDataList = list.map((war) => new CityWarDataVo(war)).sort(this.sortCityWarDataFunc);
    GameDispatcher.send(EventName.UPDATE_CITYWAR_INFO, { posX: posX.value, posY: posY.value });
    const tile = WarfareMapManager.getInstance().getMapVo(posX.value, posY.value);
    if (list.length || !tile) return;
    tile.cityWarAtkList = [];
    tile.dispatchEventWith(MapVo.MAP_VO_UPDATE);
  }

  sortCityWarDataFunc(a: CityWarDataVo, b: CityWarDataVo): number {
    return Math.sign(a.battleTime - b.battleTime);
  }

  parseCityWarMsgList({ list }: M_CITY_BATTLE_LIST): void {
    const { campid } = RoleManager.selfPlayerVo;
    this.gAllCityWarList = list
      .map((war) => new CityWarDataVo(war))
      .filter(({ atkCamp, defCamp }) => atkCamp === campid || defCamp === campid);
    GameDispatcher.send(EventName.UPDATE_CITYWAR_LIST);
    GameDispatcher.send(EventName.UPDATE_WARFARE_MAP_WAR_RED_BUBBLE);
  }

  /** The wars in which the player's camp has a side. */
  getAllCityWarList(): readonly CityWarDataVo[] {
    return this.gAllCityWarList;
  }

  getCityWarDataByAtkUseId(userId: string): CityWarDataVo | null {
    return this.gCityWarDataList.find(({ atkId }) => atkId === userId) ?? null;
  }

  getCityWarDataByDefUseId(userId: string): CityWarDataVo | null {
    return this.gCityWarDataList.find(({ defId }) => defId === userId) ?? null;
  }

  getCityWarDataByAtkCampId(camp: number): CityWarDataVo | null {
    return this.gCityWarDataList.find(({ atkCamp }) => atkCamp === camp) ?? null;
  }

  getCityWarDataByDefCampId(camp: number): CityWarDataVo | null {
    return this.gCityWarDataList.find(({ defCamp }) => defCamp === camp) ?? null;
  }

  hasCityWarWarn(): boolean {
    return this.gCityWarnList.length > 0;
  }

  getCityWarWarnList(): readonly MapWarningVo[] {
    return this.gCityWarnList;
  }

  parseCityWarWarnMsgList({ list }: M_CITY_BATTLE_WARN_LIST): void {
    this.setWarnings(list.map((war) => toWarning(war)));
  }

  parseCityWarWarnUpdateMsgList({ warnVo }: M_CITY_BATTLE_WARN_UPDATE): void {
    const known = this.gCityWarnList.filter(({ playerId }) => playerId === warnVo.atkId.toString());
    for (const warning of known) toWarning(warnVo, warning);
    this.setWarnings(known.length ? this.gCityWarnList : [...this.gCityWarnList, toWarning(warnVo)]);
  }

  parseCityWarWarnDelMsgList({ atkId }: M_CITY_BATTLE_WARN_DELETE): void {
    this.setWarnings(this.gCityWarnList.filter(({ playerId }) => playerId !== atkId.toString()));
  }

  private setWarnings(warnings: MapWarningVo[]): void {
    this.gCityWarnList = warnings;
    GameDispatcher.send(EventName.MAP_WARNING_UPDATE);
  }
}
