import { ClaimState, claimOrder } from '#activity/shared/ClaimState';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';

export interface PassGoal {
  readonly id: number;
  readonly desc: string;
  readonly needCount: number;
  readonly awardList: readonly ComPropNumVo[];
}

export interface PassStatus {
  readonly id: number;
  readonly status: ClaimState;
  /** The player's progress, if the goal is a task. */
  readonly count?: number;
}

/**
 * One of a pass's lists of goals, with the player's state for each goal. The server sends goals and states separately.
 */
export class PassTrack<Goal extends PassGoal = PassGoal> {
  goals: readonly Goal[] = [];
  private statuses: ReadonlyMap<number, PassStatus> = new Map();

  setStatuses(statuses: readonly PassStatus[]): void {
    this.statuses = new Map(statuses.map((status) => [status.id, status]));
  }

  /** Ignores goals that aren't in the list. Returns whether any goal was updated. */
  update(news: readonly PassStatus[]): boolean {
    const known = news.filter(({ id }) => this.statuses.has(id));
    this.setStatuses([...this.statuses.values(), ...known]);
    return known.length > 0;
  }

  statusOf(id: number): PassStatus | null {
    return this.statuses.get(id) ?? null;
  }

  is(id: number, state: ClaimState): boolean {
    return this.statusOf(id)?.status === state;
  }

  get hasReward(): boolean {
    return this.goals.some(({ id }) => this.is(id, ClaimState.READY));
  }

  /** The goals whose state is known. Those that can be claimed come first. */
  get inOrder(): Goal[] {
    const order = ({ id }: Goal) => claimOrder(this.statusOf(id)?.status ?? ClaimState.LOCKED);
    return this.goals
      .filter(({ id }) => this.statusOf(id))
      .sort((a, b) => order(a) - order(b) || a.needCount - b.needCount);
  }
}
