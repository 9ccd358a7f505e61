/*
 * Works out which awards are locked, ready or taken, from the day's payments and the ids already
 * claimed. Both server messages and each change in the payments end in `makeState`, which
 * recomputes all tiers, updates the hall's red mark and tells the view to redraw. The two messages
 * may come in either order, but `parseCfg` has to run before `DailyPayCfgHandler`, which looks up
 * its rows.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { type ClaimCodes, claimOrder, claimStateOf } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { RoleManager } from '#player/role/RoleManager';
import type { M_AA_DAILY_PAY_CFG, M_ACT_DAILY_PAY_INFO } from './messages';

const State = { LOCKED: 0, READY: 1, TAKEN: 2 } as const;
export const STATES: ClaimCodes = [State.LOCKED, State.READY, State.TAKEN];

export interface DailyPayRow {
  /** In gold: one unit of money counts as ten. */
  readonly value: number;
  readonly award: readonly AmountCell[];
}

export class DailyPayVo {
  readonly value: number;
  readonly awardList: readonly ComPropNumVo[];
  /**
   * Provisional: `makeState` sets it as soon as `DailyPayCfgHandler` has built the tiers.
   */
  state: number = State.LOCKED;

  constructor(
    readonly id: number,
    { value, award }: DailyPayRow,
  ) {
    this.value = value;
    this.awardList = amountsOf(award);
  }

  /** Sorts the tiers: those that can be claimed come first, claimed ones last. */
  getState(): number {
    return claimOrder(claimStateOf(this.state, STATES));
  }
}

/** The awards for what is paid within a day. */
export class DailyPayManager extends Manager {
  private rows: Readonly<Record<string, DailyPayRow>> = this.kept({});
  private gItemList: DailyPayVo[] = [];
  /**
   * Despite its name, the ids of the claimed tiers, replaced as a whole by each message.
   */
  private stateList: readonly number[] = [];

  parseCfg(rows: Readonly<Record<string, DailyPayRow>>): void {
    this.rows = rows;
  }

  DailyPayCfgHandler({ cfgList }: M_AA_DAILY_PAY_CFG): void {
    // Ids without a row are dropped: 1, 2 and 9 with rows only for 1 and 2 give two tiers.
    this.gItemList = cfgList.flatMap(({ value: id }) => (this.rows[id] ? new DailyPayVo(id, this.rows[id]) : []));
    this.makeState();
  }

  DailyPayInfoHandler({ drawList }: M_ACT_DAILY_PAY_INFO): void {
    this.stateList = drawList.map(({ value }) => value);
    this.makeState();
  }

  getAllList(): readonly DailyPayVo[] {
    // Sorts the stored array in place and returns that array, not a copy. If tier 1 is taken, 2
    // ready and 3 locked, the order is 2, 3, 1.
    return this.gItemList.sort((a, b) => a.getState() - b.getState() || a.id - b.id);
  }

  getItemById(id: number): DailyPayVo | null {
    return this.gItemList.find((tier) => tier.id === id) ?? null;
  }

  makeState(): void {
    const { dailyPay } = RoleManager.selfPlayerVo;
    for (const tier of this.gItemList) {
      // Claimed ids are checked first, since the payment still reaches their value and would make
      // them ready again. With 60 paid, an unclaimed tier of 60 is ready and one of 300 is locked.
      if (this.stateList.includes(tier.id)) tier.state = State.TAKEN;
      else tier.state = dailyPay >= tier.value ? State.READY : State.LOCKED;
    }
    this.updateBubble();
    GameDispatcher.send(EventName.UPDATE_DAILY_PAY_VIEW);
  }

  /** `false` keeps the hall on this page when the last tier has been claimed. */
  updateBubble(): void {
    const ready = this.gItemList.filter(({ state }) => state === State.READY).length;
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.DAILY_PAY, ready, false);
  }
}
