import { single } from '#engine/base/single';
import { type SysParamRow, SysParamVo } from './SysParamVo';
import { SystemItemType } from './SystemItemType';

/**
 * The system parameters: the game's limits, prices, cool-downs and rewards, by their ids. Empty until the configuration
 * is read.
 */
export class SysParamManager {
  private readonly params: Record<number, SysParamVo> = {};

  static getInstance(): SysParamManager {
    return single(SysParamManager);
  }

  parseConfigData(table: Readonly<Record<string, SysParamRow>>): void {
    for (const [id, row] of Object.entries(table)) {
      const param = new SysParamVo();
      param.setData(row);
      this.params[Number(id)] = param;
    }
  }

  /** The parameter, or null. For a list, give its type: `getSysParam<number[]>(329)`. */
  getSysParam<Value = number>(id: number): SysParamVo<Value> | null {
    return (this.params[id] as SysParamVo<unknown> as SysParamVo<Value>) ?? null;
  }

  /** The parameter's value, or null. */
  getSysParameter<Value = number>(id: number): Value | null {
    return this.getSysParam<Value>(id)?.num ?? null;
  }

  get sysParamDic(): Readonly<Record<number, SysParamVo>> {
    return this.params;
  }

  /** The gold that a second of cool-down costs. */
  get costMoneyUseTime(): number {
    return this.quotient(SystemItemType.GOLD_COOLTIME, SystemItemType.GOLD_COOLTIME_UNIT);
  }

  /** The gold that a second of building time costs. */
  get upgradeSpeedCostGold(): number {
    return this.quotient(SystemItemType.UPGRADE_SPEED_UNIT_GOLD, SystemItemType.UPGRADE_SPEED_UNIT_TIME);
  }

  private quotient(dividend: number, divisor: number): number {
    return this.params[dividend].num / this.params[divisor].num;
  }
}
