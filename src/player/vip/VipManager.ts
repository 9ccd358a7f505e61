import { EventName } from '#core/bus/EventName';
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { amountsOf } from '#items/prop/amounts';
import { RoleManager } from '../role/RoleManager';
import { type VipDataMsgVo, VipGiftState } from './messages';

/** What a VIP level takes and grants. */
export class VipConfigVo {
  level = 0;
  /** The experience from which a player has this level. */
  exp = 0;
  /** Markup, a privilege a line. */
  des = '';
  /** Which of those lines are new, counted from 1: "1,3". */
  new_line = '';
  /** How often a day more sweeps of one city can be bought. */
  buy_time = 0;
  /** How many attempts a day can be bought at each type of daily dungeon. */
  dup_buy_time = 0;
  /** Further seconds at the end of an upgrade that are free. */
  build_speed_time = 0;
  /** How many more beauties of others the player may hold. */
  extra_times = 0;
  gift: readonly { tid: number; count: number }[] = [];
  old_price = 0;
  /** What the gift costs, in gold. */
  new_price = 0;
  discount = '';
}

export class VipManager extends Manager {
  /** From level 0 on, without a gap. */
  readonly levels = new ConfigTable(VipConfigVo, 'level', { gift: amountsOf });
  /** A `VipGiftState` by level; null until the server has said. */
  giftState: number[] | null = null;

  get lvMax(): number {
    return Math.max(0, this.levels.all().length - 1);
  }

  getVipDataByVipLevel(level: number): VipConfigVo | null {
    return this.levels.get(level);
  }

  getExtraTimesFromVipLvl(level: number): number {
    return this.levels.get(level)?.extra_times ?? 0;
  }

  /** The seconds at the end of each upgrade that the player's level makes free. */
  get freeBuildTime(): number {
    return this.levels.get(RoleManager.selfPlayerVo.vipLevel)?.build_speed_time ?? 0;
  }

  /** The levels whose gifts the player may buy and has the gold for. */
  get affordableGifts(): number[] {
    const { goldCoin } = RoleManager.selfPlayerVo;
    return this.levels
      .all()
      .filter(({ level, new_price }) => this.giftState?.[level] === VipGiftState.ABLE && new_price <= goldCoin)
      .map(({ level }) => level);
  }

  parseVipListData(list: readonly VipDataMsgVo[]): void {
    this.giftState = [];
    for (const { lvl, state } of list) this.giftState[lvl.value] = state.value;
    this.dispatchEventWith(EventName.USER_VIP_LEVEL_UPDATE);
  }
}
