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
  /** The points that the level takes. */
  readonly need: number;
  readonly awardList: readonly ComPropNumVo[];
  /** The awards that the level gives in addition if the player has bought the advanced pass. */
  readonly seniorAwardList: readonly ComPropNumVo[];
}

/** Which rewards of a level have been claimed. */
export const Claimed = { NOTHING: 0, FREE: 1, ALL: 2 } as const;
export type Claimed = (typeof Claimed)[keyof typeof Claimed];

/**
 * The base for passes whose levels are reached by points. Each level has a free reward, and a second one for players
 * who have paid.
 */
export abstract class LadderManager<Row extends Level = Level> extends Manager {
  /** Sorted by level, the lowest first. */
  levels: readonly Row[] = [];
  points = 0;
  /** True if the player has bought the advanced pass. */
  isAdvanced = false;
  /** What has been claimed of each level. Levels without a claim have no entry. */
  protected readonly claims = new Map<number, Claimed>();

  /** `goodsType` is the `rechargeType` of the advanced pass. */
  constructor(private readonly goodsType: number) {
    super();
  }

  /** The items that the advanced pass gives at once, apart from gold and the levels' rewards. */
  abstract getExtraRewardCfgForNow(): { readonly awardList: readonly ComPropNumVo[] };

  claimedOf({ id }: Row): Claimed {
    return this.claims.get(id) ?? Claimed.NOTHING;
  }

  /** If only the free reward was claimed, the level becomes ready again when the player buys the advanced pass. */
  stateOf(level: Row): ClaimState {
    const claimed = this.claimedOf(level);
    if (claimed === Claimed.ALL) return ClaimState.TAKEN;
    const isReady = claimed === Claimed.FREE ? this.isAdvanced : this.points >= level.need;
    return isReady ? ClaimState.READY : ClaimState.LOCKED;
  }

  get claimable(): number {
    return this.levels.filter((level) => this.stateOf(level) === ClaimState.READY).length;
  }

  /** The index at which the list opens: the first level with something to claim, or the last one that was claimed. */
  getFristCanGetRewardItemOnRewardPage(): number {
    const ready = this.levels.findIndex((level) => this.stateOf(level) === ClaimState.READY);
    const lastClaimed = this.levels.map((level) => this.claimedOf(level) !== Claimed.NOTHING).lastIndexOf(true);
    return Math.max(0, ready < 0 ? lastClaimed : ready);
  }

  getRechargeInfo(): RechargeInfoVo | null {
    return goodOf(this.goodsType);
  }

  /**
   * Everything that the player gets at once for buying the advanced pass, with the second rewards of all reached
   * levels.
   */
  getRewardListAfterUnlock(): PropVo[] {
    const reached = this.levels.filter(({ need }) => need <= this.points);
    return sumAwards([
      ...reached.flatMap(({ seniorAwardList }) => seniorAwardList),
      ...this.getExtraRewardCfgForNow().awardList,
      { tid: MoneyId.GOLD_COIN, count: this.getRechargeInfo()?.goldCount ?? 0 },
    ]).filter(({ count }) => count > 0);
  }

  getAllRewardListAfterUnlock(): PropVo[] {
    return sumAwards(this.levels.flatMap(({ seniorAwardList }) => seniorAwardList));
  }
}
