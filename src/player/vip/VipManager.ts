import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';

/** What a VIP level grants. */
export class VipConfigVo {
  level = 0;
  /** How often a day more sweeps of one city can be bought. */
  buy_time = 0;
}

export class VipManager extends Manager {
  readonly levels = new ConfigTable(VipConfigVo, 'level');

  getVipDataByVipLevel(level: number): VipConfigVo | null {
    return this.levels.get(level);
  }
}
