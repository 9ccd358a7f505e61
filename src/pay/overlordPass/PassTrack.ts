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
  /** How far a task has come. */
  readonly count?: number;
}

/** One of a pass's lists of goals, and where the player stands in it. The server sends the two apart. */
export class PassTrack<Goal extends PassGoal = PassGoal> {
  goals: readonly Goal[] = [];
  private statuses: ReadonlyMap<number, PassStatus> = new Map();

  setStatuses(statuses: readonly PassStatus[]): void {
    this.statuses = new Map(statuses.map((status) => [status.id, status]));
  }

  /** News of what isn't in the list are dropped; returns whether anything is left of them. */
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

  /** What can be claimed comes first. A goal whose status hasn't come yet can't be shown. */
  get inOrder(): Goal[] {
    const order = ({ id }: Goal) => claimOrder(this.statusOf(id)?.status ?? ClaimState.LOCKED);
    return this.goals
      .filter(({ id }) => this.statusOf(id))
      .sort((a, b) => order(a) - order(b) || a.needCount - b.needCount);
  }
}
