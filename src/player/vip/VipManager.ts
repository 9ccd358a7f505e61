import { EventName } from '#core/bus/EventName';
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { amountsOf } from '#items/prop/amounts';
import { RoleManager } from '../role/RoleManager';
import { type VipDataMsgVo, VipGiftState } from './messages';

/** A VIP level: the experience that it takes, and its privileges. */
export class VipConfigVo {
  level = 0;
  /** How much experience the level takes. */
  exp = 0;
  /** Markup, with one privilege per line. */
  des = '';
  /** The numbers of the lines that are new at this level, counted from 1: "1,3". */
  new_line = '';
  /** How often a day the player can buy more sweeps of the same city. */
  buy_time = 0;
  /** How many more attempts a day the player can buy for each type of daily dungeon. */
  dup_buy_time = 0;
  /** How many more seconds at the end of an upgrade are free. */
  build_speed_time = 0;
  /** How many more beauties of other players the player can hold. */
  extra_times = 0;
  gift: readonly { tid: number; count: number }[] = [];
  old_price = 0;
  /** The price of the gift in gold. */
  new_price = 0;
  discount = '';
}

export class VipManager extends Manager {
  /** All levels from 0 on, without gaps. */
  readonly levels = new ConfigTable(VipConfigVo, 'level', { gift: amountsOf });
  /** The `VipGiftState` of each level; null until the server has sent it. */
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

  /**
   * How many more seconds at the end of an upgrade are free for this player, in addition to those of the building's
   * level.
   */
  get freeBuildTime(): number {
    return this.levels.get(RoleManager.selfPlayerVo.vipLevel)?.build_speed_time ?? 0;
  }

  /** The levels whose gifts the player may buy, and for which he has enough gold. */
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
