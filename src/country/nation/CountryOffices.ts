import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { RoleManager } from '#player/role/RoleManager';
import { CountryManager } from './CountryManager';
import { KING, OrderState } from './constants';
import type * as wire from './messages';
import { OfficalInfoVo } from './OfficalInfoVo';

const self = () => RoleManager.selfPlayerVo;

/** The holders of the nation's offices, and the rights of the player's own office. */
export class CountryOffices {
  private gOffInfoDic = new Map<number, OfficalInfoVo>();
  private gState = 0;
  private gOfficeTimes: wire.M_COUNTRY_OFFICE_TIMES_INFO | null = null;
  private gCall: wire.M_COUNTRY_OFFICE_CALL_BACK_UPDATE | null = null;

  constructor(private readonly country: CountryManager) {}

  /** The records are created when the server sends the offices, so that a logout removes the old holders. */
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

  /** The result of the last appointment, an `OrderState`. */
  getState(): number {
    return this.gState;
  }

  getOffInfoDic(): ReadonlyMap<number, OfficalInfoVo> {
    return this.gOffInfoDic;
  }

  /** Sorted by office; the king comes first. */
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

  /** 0 if the player has no office. */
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

  /**
   * Whether the player has an office whose rights apply. They apply once the server has sent how often they were used.
   */
  getOfficeHasFreeTimes(): boolean {
    return this.getMyOffId() > 0 && (this.gOfficeTimes?.officegetTime ?? 0) > 0;
  }

  /** How many free attacks on players' cities the office still allows. */
  get freeWarsLeft(): number {
    const granted = this.getOfficeHasFreeTimes() ? (this.getSelfOfficeConfigVo()?.freeWarTimes ?? 0) : 0;
    return Math.max(0, granted - this.getOfficeCityWarUseTimes());
  }

  parseOfficeCallBack(call: wire.M_COUNTRY_OFFICE_CALL_BACK_UPDATE): void {
    this.gCall = call;
    GameDispatcher.send(EventName.UPDATA_OFFICE_CALL_BACK_INFO);
  }

  /** The call whose details the server sent last. */
  getOfficeCallBackInfo(): wire.M_COUNTRY_OFFICE_CALL_BACK_UPDATE | null {
    return this.gCall;
  }
}
