/*
 * Answers for one tapped city where its buttons go, which of them are open and what a tap on each
 * does. `setData` looks up the city and the building for the given camp, and the other methods
 * read from these, so it has to run again when the camp changes. Actions are sent out as global
 * events with the city's id.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { ZhengbaBuildingResCfgVo, ZhengbaCityCfgVo } from '../data/configs';
import { ContestCityState, ZhengbaBuildingBtnType, ZhengbaCityType } from '../data/constants';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { ZhengbaSeasonManager } from '../season/ZhengbaSeasonManager';

const { WORLD_LOOK, CITY_BATTLE_ARMY_INFO, CITY_BATTLE_CALL, CITY_BATTLE_SINGLE_PICK, CITY_BATTLE_INSPIRE } =
  ZhengbaBuildingBtnType;

/**
 * An id without an entry has no action, and a tap on its button sends nothing.
 */
const ACTIONS: Readonly<Record<number, ((cityId: number) => void) | undefined>> = {
  [WORLD_LOOK]: (cityId) => GameDispatcher.send(EventName.OPEN_ZHENGBA_CAPITAL_INFO_PANEL, cityId),
  [CITY_BATTLE_ARMY_INFO]: (cityId) => GameDispatcher.send(EventName.OPEN_ZHENGBA_BATTLE_CITY_INFO_PANEL, cityId),
  [CITY_BATTLE_CALL]: (cityId) => GameDispatcher.send(EventName.OPEN_ZHENGBA_CITY_BATTLE_CALL_UP_PANEL, { cityId }),
  [CITY_BATTLE_SINGLE_PICK]: (cityId) => GameDispatcher.send(EventName.SEND_ZHENGBA_BATTLE_CITY_PK, cityId),
  [CITY_BATTLE_INSPIRE]: (cityId) => GameDispatcher.send(EventName.SEND_ZHENGBA_INSPIRE, cityId),
};

/** What the player can do with a city that he has tapped. */
export class ZhengbaCityOpVo {
  private readonly map = ZhengbaManager.getInstance();
  private city: ZhengbaCityCfgVo | null = null;
  private building: ZhengbaBuildingResCfgVo | null = null;

  setData(cityId: number, camp: number): void {
    this.city = this.map.getCityCfgById(cityId);
    // Stays null without a city, so the list of buttons is empty and the offsets are 0.
    this.building = this.city && this.map.getBuildingRes(ZhengbaUtil.getResId(this.city, camp));
  }

  get cityId(): number {
    return this.city?.cityId ?? 0;
  }

  getX(): number {
    return this.map.tables.getCityPoint(this.cityId)?.posX ?? 0;
  }

  getY(): number {
    return this.map.tables.getCityPoint(this.cityId)?.posY ?? 0;
  }

  getOffsetY(): number {
    return this.building?.buttonPosy ?? 0;
  }

  /** The y of the building's top, relative to the city's point. */
  getTopY(): number {
    return this.building?.topPosy ?? 0;
  }

  getVisible(): boolean {
    // A capital depends only on the camp: the player's own can be opened even with no open button,
    // and another camp's can't. Other cities need at least one open button.
    if (this.city?.type === ZhengbaCityType.Capital)
      return this.city.initCamp === ZhengbaSeasonManager.getInstance().camp;
    return this.getOpenBtnNum() > 0;
  }

  getButtonIds(): readonly number[] {
    return this.building?.button ?? [];
  }

  getOpenBtnNum(): number {
    return this.getButtonIds().filter((id) => {
      // A button that the building lists but the config lacks is logged and not counted.
      if (this.map.getBuildButtonCfg(id)) return this.checkOpen(id);
      console.error(`找不到id为${id}BuidlingButtonCfg的配置`);
      return false;
    }).length;
  }

  checkOpen(buttonId: number): boolean {
    const { map, cityId } = this;
    // A single fight needs both a battle in the city and at least one of the player's armies
    // there.
    if (buttonId === CITY_BATTLE_SINGLE_PICK)
      return map.getCityStateById(cityId) === ContestCityState.BATTLE && map.getArmyNumInCity(cityId) > 0;
    if (buttonId === CITY_BATTLE_CALL) return this.canBattleCall();
    // Any id that reaches this line is open, except for inspire, which the manager decides.
    return buttonId !== CITY_BATTLE_INSPIRE || map.checkInspire(cityId);
  }

  canBattleCall(): boolean {
    // Either is enough: an army stationed in the city or one in its battle.
    return this.map.hasArmyInCity(this.cityId) || this.map.hasArmyInCityBattle(this.cityId);
  }

  onItemCallBack(buttonId: number): void {
    ACTIONS[buttonId]?.(this.cityId);
  }
}
