import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { DirectBuyCfgVo } from './DirectBuyCfgVo';
import type { M_ACTIVITY_DIRECT_BUY_CFG, M_ACTIVITY_DIRECT_BUY_INFO } from './messages';

export class DirectBuyPackManager extends Manager {
  /** By the packs' `index`; null until the server has sent them. */
  directBuyCfgArr: ReadonlyMap<number, DirectBuyCfgVo> | null = null;
  /** For each pack how often it can still be bought. */
  directBuyInfoArr: ReadonlyMap<number, number> | null = null;

  initCfgData({ directBuyCfgArr }: M_ACTIVITY_DIRECT_BUY_CFG): void {
    this.directBuyCfgArr = new Map(
      directBuyCfgArr.map((record) => [record.index.value, new DirectBuyCfgVo().setData(record)]),
    );
  }

  updataInfoData({ directBuyInfoArr }: M_ACTIVITY_DIRECT_BUY_INFO): void {
    this.directBuyInfoArr = new Map(
      directBuyInfoArr.map(({ index, remainBuyCount }) => [index.value, remainBuyCount.value]),
    );
    GameDispatcher.send(EventName.UPDATE_DIRECT_BUY);
  }

  getDirectBuyCfg(index: number): DirectBuyCfgVo | null {
    return this.directBuyCfgArr?.get(index) ?? null;
  }

  /** A pack that is missing in the server's list is sold out. */
  leftOf(index: number): number {
    return this.directBuyInfoArr?.get(index) ?? 0;
  }
}
