import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { RoleManager } from '#player/role/RoleManager';
import { CountryManager } from './CountryManager';
import { KING, OrderState } from './constants';
import type * as wire from './messages';
import { OfficalInfoVo } from './OfficalInfoVo';

const self = () => RoleManager.selfPlayerVo;

/** Who holds the nation's offices, and what the player's own entitles him to. */
export class CountryOffices {
  private gOffInfoDic = new Map<number, OfficalInfoVo>();
  private gState = 0;
  private gOfficeTimes: wire.M_COUNTRY_OFFICE_TIMES_INFO | null = null;
  private gCall: wire.M_COUNTRY_OFFICE_CALL_BACK_UPDATE | null = null;

  constructor(private readonly country: CountryManager) {}

  /** The records are made with the first holders, so that they go with the player. */
  parseOfficeList({ list }: wire.M_OFFICIAL_LIST): void {
    if (!this.gOffInfoDic.size) {
      this.gOffInfoDic = new Map(
        Object.entries(this.country.tables.gOffCfg).map(([id, row]) => [
          Number(id),
          new OfficalInfoVo().setConfigData(Number(id), row),
        ]),
      );
    }
    for (const holder of list) this.gOffInfoDic.get(holder.offId.value)?.setData(holder);
    this.country.dispatchEventWith(CountryManager.UPDATE_OFFINFO);
  }

  parseOrderInfo(order: wire.M_ORDER_OFFICIAL): void {
    this.gState = order.state.value;
    if (this.gState === OrderState.DONE) this.gOffInfoDic.get(order.offId.value)?.setData(order);
    this.country.dispatchEventWith(CountryManager.UPDATE_OFFINFO);
    this.country.dispatchEventWith(CountryManager.SHOW_ORDER_TIPS);
  }

  /** How the last appointment went, as an `OrderState`. */
  getState(): number {
    return this.gState;
  }

  getOffInfoDic(): ReadonlyMap<number, OfficalInfoVo> {
    return this.gOffInfoDic;
  }

  /** The king's comes first. */
  getOffInfoList(): OfficalInfoVo[] {
    return [...this.gOffInfoDic.values()];
  }

  getCurOfficeConfigVo(offId: number): OfficalInfoVo | null {
    return this.gOffInfoDic.get(offId) ?? null;
  }

  getSelfOfficeConfigVo(): OfficalInfoVo | null {
    return this.getOffInfoList().find((office) => !office.isVacant && office.playerId === self().userId) ?? null;
  }

  getOfficeConfigVoByPlayerName(name: string): OfficalInfoVo | null {
    return this.getOffInfoList().find((office) => !office.isVacant && office.playerName === name) ?? null;
  }

  /** 0 without an office. */
  getMyOffId(): number {
    return this.getSelfOfficeConfigVo()?.offId ?? 0;
  }

  getOffId(): number {
    return this.getMyOffId();
  }

  getIsKing(): boolean {
    return this.getMyOffId() === KING;
  }

  parseOfficeTimes(times: wire.M_COUNTRY_OFFICE_TIMES_INFO): void {
    this.gOfficeTimes = times;
    GameDispatcher.send(EventName.UPDATA_OFFICE_USE_TIMES_INFO);
  }

  getOfficeCityWarUseTimes(): number {
    return this.gOfficeTimes?.cityWarUseTimes.value ?? 0;
  }

  getOfficeCountryWarUseTimes(): number {
    return this.gOfficeTimes?.countryWarUseTimes.value ?? 0;
  }

  getOfficeCallUseTimes(): number {
    return this.gOfficeTimes?.callUseTimes.value ?? 0;
  }

  getOfficeFreeCallUseTimes(): number {
    return this.gOfficeTimes?.freeCallUseTimes.value ?? 0;
  }

  /** The rights of an office are in force once the server counts their use. */
  getOfficeHasFreeTimes(): boolean {
    return this.getMyOffId() > 0 && (this.gOfficeTimes?.officegetTime ?? 0) > 0;
  }

  /** How many attacks on players' cities the office still pays for. */
  get freeWarsLeft(): number {
    const granted = this.getOfficeHasFreeTimes() ? (this.getSelfOfficeConfigVo()?.freeWarTimes ?? 0) : 0;
    return Math.max(0, granted - this.getOfficeCityWarUseTimes());
  }

  parseOfficeCallBack(call: wire.M_COUNTRY_OFFICE_CALL_BACK_UPDATE): void {
    this.gCall = call;
    GameDispatcher.send(EventName.UPDATA_OFFICE_CALL_BACK_INFO);
  }

  /** The call that was last asked about. */
  getOfficeCallBackInfo(): wire.M_COUNTRY_OFFICE_CALL_BACK_UPDATE | null {
    return this.gCall;
  }
}
