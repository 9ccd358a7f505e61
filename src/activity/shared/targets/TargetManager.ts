import { Manager } from '#core/state/Manager';
import { CampaignHallManager } from '../../hall/CampaignHallManager';
import { type ClaimCodes, ClaimState, claimOrder, claimStateOf } from '../ClaimState';
import { AwardGettedVo, type Target } from './Target';

const USUAL_CODES: ClaimCodes = [ClaimState.LOCKED, ClaimState.READY, ClaimState.TAKEN];

/** The base for managers of targets. Targets and states are kept apart, since they arrive in either order. */
export abstract class TargetManager extends Manager {
  /** The event after a successful claim. It carries the target's id. */
  abstract readonly claimedEvent: string;
  /** The event after any other change of the states. */
  abstract readonly changedEvent: string;
  protected abstract readonly campaignType: number;
  protected readonly codes: ClaimCodes = USUAL_CODES;
  protected targets: readonly Target[] = [];
  private readonly states = new Map<number, ClaimState>();
  /** The server's last list of states. Only the targets in it count for the red dot. */
  private entries: readonly AwardGettedVo[] = [];

  stateOf({ id }: Target): ClaimState {
    return this.states.get(id) ?? ClaimState.LOCKED;
  }

  sorted(): Target[] {
    const order = (target: Target) => claimOrder(this.stateOf(target));
    return [...this.targets].sort((a, b) => order(a) - order(b) || a.need - b.need);
  }

  protected setStates(entries: readonly AwardGettedVo[]): void {
    this.entries = entries;
    this.apply(entries);
  }

  protected setState(id: number, state: number): void {
    if (!this.states.has(id) && !this.targets.some((target) => target.id === id)) return;
    for (const entry of this.entries) if (entry.idGetted === id) entry.state = state;
    this.apply([new AwardGettedVo(id, state)]);
  }

  protected tellClaimed(id: number): void {
    this.dispatchEventWith(this.claimedEvent, false, id);
  }

  private apply(changes: readonly AwardGettedVo[]): void {
    const claimed: number[] = [];
    for (const { idGetted, state } of changes) {
      const now = claimStateOf(state, this.codes);
      if (this.states.get(idGetted) === ClaimState.READY && now === ClaimState.TAKEN) claimed.push(idGetted);
      this.states.set(idGetted, now);
    }
    // The page has to hear of the claim first. When the red dot goes out, the hall may replace the page.
    for (const id of claimed) this.tellClaimed(id);
    if (!claimed.length) this.dispatchEventWith(this.changedEvent);
    const waiting = this.entries.filter(({ state }) => claimStateOf(state, this.codes) === ClaimState.READY);
    CampaignHallManager.getInstance().setHallIconRedVisible(this.campaignType, waiting.length);
  }
}
