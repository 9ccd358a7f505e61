import { ClaimState, claimOrder, claimStateOf } from '#activity/shared/ClaimState';
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { STAGE_AWARD_CODES } from '#pve/stage/awardRows';
import { RankRewardVo } from '../shared/RankRewardVo';
import type { M_ARENA_AWARD } from './messages';

export class RankRewardManager extends Manager {
  readonly daily = new ConfigTable(RankRewardVo, 'id');
  readonly season = new ConfigTable(RankRewardVo, 'id');
}

/** The reward for a number of challenges in a season. */
export class ReachRewardVo {
  id = 0;
  pass_num = 0;
  award: readonly AmountCell[] = [];

  get joinNum(): number {
    return this.pass_num;
  }

  get props() {
    return amountsOf(this.award);
  }
}

export class ReachRewardManager extends Manager {
  readonly rewards = new ConfigTable(ReachRewardVo, 'id');
  /** The player's states. They aren't stored in the table's rows, since those stay after a logout. */
  private readonly states = new Map<number, ClaimState>();

  /** The rewards, those that can be claimed first. */
  get data(): ReachRewardVo[] {
    const order = ({ id }: ReachRewardVo) => claimOrder(this.stateOf(id));
    return this.rewards.all().sort((a, b) => order(a) - order(b) || a.id - b.id);
  }

  stateOf(id: number): ClaimState {
    return this.states.get(id) ?? ClaimState.LOCKED;
  }

  getBubbleState(): boolean {
    return [...this.states.values()].includes(ClaimState.READY);
  }

  /** Takes the states, and returns the first reward that has been claimed since the last message. */
  updateData({ rewardStateArr }: M_ARENA_AWARD): ReachRewardVo | undefined {
    const told = [...rewardStateArr].sort((a, b) => a.id.value - b.id.value);
    let claimed: ReachRewardVo | undefined;
    for (const [at, reward] of this.rewards.all().slice(0, told.length).entries()) {
      const state = claimStateOf(told[at].receiveState.value, STAGE_AWARD_CODES);
      if (this.stateOf(reward.id) === ClaimState.READY && state === ClaimState.TAKEN) claimed ??= reward;
      this.states.set(reward.id, state);
    }
    return claimed;
  }
}
