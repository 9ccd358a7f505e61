import { ClaimState } from '#activity/shared/ClaimState';
import { MoneyId } from '#core/money/MoneyId';
import { Manager } from '#core/state/Manager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { PropVo } from '#items/prop/PropVo';
import { sumAwards } from '#items/prop/sumAwards';
import { goodOf } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';

export interface Level {
  readonly id: number;
  /** The points that reach it. */
  readonly need: number;
  readonly awardList: readonly ComPropNumVo[];
  /** What it brings besides, once the pass has been advanced. */
  readonly seniorAwardList: readonly ComPropNumVo[];
}

/** How much of a level has been claimed. */
export const Claimed = { NOTHING: 0, FREE: 1, ALL: 2 } as const;
export type Claimed = (typeof Claimed)[keyof typeof Claimed];

/** A pass whose levels are reached by points. Each has a free reward, and another for who has paid. */
export abstract class LadderManager<Row extends Level = Level> extends Manager {
  /** The lowest first. */
  levels: readonly Row[] = [];
  points = 0;
  /** The player has paid. */
  isAdvanced = false;
  /** By level; nothing, where it has none. */
  protected readonly claims = new Map<number, Claimed>();

  /** The `rechargeType` of what is paid for. */
  constructor(private readonly goodsType: number) {
    super();
  }

  /** What paying brings at once, besides gold and the rewards of the levels. */
  abstract getExtraRewardCfgForNow(): { readonly awardList: readonly ComPropNumVo[] };

  claimedOf({ id }: Row): Claimed {
    return this.claims.get(id) ?? Claimed.NOTHING;
  }

  /** A level whose free reward alone was claimed is ready again after the payment. */
  stateOf(level: Row): ClaimState {
    const claimed = this.claimedOf(level);
    if (claimed === Claimed.ALL) return ClaimState.TAKEN;
    const isReady = claimed === Claimed.FREE ? this.isAdvanced : this.points >= level.need;
    return isReady ? ClaimState.READY : ClaimState.LOCKED;
  }

  get claimable(): number {
    return this.levels.filter((level) => this.stateOf(level) === ClaimState.READY).length;
  }

  /** Where the list opens: at the first level with something to claim, or else at the last that was claimed. */
  getFristCanGetRewardItemOnRewardPage(): number {
    const ready = this.levels.findIndex((level) => this.stateOf(level) === ClaimState.READY);
    const lastClaimed = this.levels.map((level) => this.claimedOf(level) !== Claimed.NOTHING).lastIndexOf(true);
    return Math.max(0, ready < 0 ? lastClaimed : ready);
  }

  getRechargeInfo(): RechargeInfoVo | null {
    return goodOf(this.goodsType);
  }

  /** What paying gives at once, with the rewards of the levels that have been reached. */
  getRewardListAfterUnlock(): PropVo[] {
    const reached = this.levels.filter(({ need }) => need <= this.points);
    return sumAwards([
      ...reached.flatMap(({ seniorAwardList }) => seniorAwardList),
      ...this.getExtraRewardCfgForNow().awardList,
      { tid: MoneyId.GOLD_COIN, count: this.getRechargeInfo()?.goldCount ?? 0 },
    ]);
  }

  getAllRewardListAfterUnlock(): PropVo[] {
    return sumAwards(this.levels.flatMap(({ seniorAwardList }) => seniorAwardList));
  }
}
