import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import {
  DailyFirstPayViewTab,
  type M_ACTIVITY_DAILY_FIRST_PAY_CFG,
  type M_ACTIVITY_DAILY_FIRST_PAY_INFO,
} from './messages';

const ICON = SystemIconID.ACT_DAILY_FIRST_PAY;
/** The day is finished when this many tiers have been claimed. */
const REQUIRED = 2;

/** How a tier is presented. */
export class DailyFirstPayConfigVo {
  id = 0;
  picture = 1;
  /** The payment as it is written on the picture. */
  money = 0;
}

export interface DailyFirstPayVo {
  readonly id: number;
  readonly num: number;
  readonly award: readonly ComPropNumVo[];
}

/** The gifts for the first payments of each day. */
export class DailyFirstPayManager extends Manager {
  readonly table = new ConfigTable(DailyFirstPayConfigVo, 'id');
  firstPayCfgArr: readonly DailyFirstPayVo[] = [];
  /** The state of each tier, in the server's order. */
  private readonly states = new Map<number, number>();

  parseDailyFirstPayCfg({ dailyAward }: M_ACTIVITY_DAILY_FIRST_PAY_CFG): void {
    this.firstPayCfgArr = dailyAward.map(({ id, num, award }) => ({ id: id.value, num: num.value, award }));
    GameDispatcher.send(EventName.DAILY_FIRST_PAY_FIRST_SEND_UPDATE);
  }

  parseDailyFirstPayInfo({ dailyState }: M_ACTIVITY_DAILY_FIRST_PAY_INFO): void {
    const wasDone = this.isHadAllGet();
    this.states.clear();
    for (const { id, state } of dailyState) this.states.set(id.value, state.value);
    GameDispatcher.send(EventName.UPDATE_ACT_DAILY_AWARD_STATE);
    if (this.isHadAllGet() !== wasDone) SystemOpenManager.getInstance().updateSystemIcon();
    this.showBubble();
  }

  getFirstPayCfgById(id: number): DailyFirstPayVo | null {
    return this.firstPayCfgArr.find((tier) => tier.id === id) ?? null;
  }

  /** A `DailyFirstPayViewTab`; null until the server has sent it. */
  getFirstPayInfoById(id: number): number | null {
    return this.states.get(id) ?? null;
  }

  /** Despite its name: whether a tier can be claimed now. */
  isNotAllGet(): boolean {
    return [...this.states.values()].includes(DailyFirstPayViewTab.ABLE);
  }

  /** Whether the day is finished. */
  isHadAllGet(): boolean {
    const first = [...this.states.values()].slice(0, REQUIRED);
    return first.length > 0 && first.every((state) => state === DailyFirstPayViewTab.GETTED);
  }

  showBubble(): void {
    if (this.isNotAllGet()) GameDispatcher.send(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id: ICON });
    else GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, ICON);
  }
}
