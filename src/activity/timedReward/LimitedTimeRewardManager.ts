/*
 * Keeps the goals by type, together with the set of types that have something to claim. A full
 * list replaces everything and an update changes single goals in place; both then refresh the dot
 * on the main icon. The window listens to this manager's own events and reads the data back
 * through the getters, so the state is changed before each event goes out.
 */
import { EventName } from '#core/bus/EventName';
import { LumEvent } from '#core/bus/LumEvent';
import { HallType } from '#core/const/HallType';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { ClaimState } from '../shared/ClaimState';
import type { LimitedTimeRewardEntryMsgVo, LimitedTimeRewardEntryUpdateMsgVo } from './messages';

/**
 * The state decides first and the server's `index` breaks ties, so claimable goals with index 3
 * and 1 are listed as 1, 3, ahead of the rest.
 */
const inOrder = (a: LimitedTimeRewardEntryMsgVo, b: LimitedTimeRewardEntryMsgVo): number =>
  a.sortIndex - b.sortIndex || a.index.value - b.index.value;

/** Goals with rewards, which run for a few days. The goals of each type have their own page. */
export class LimitedTimeRewardManager extends Manager {
  private readonly entries = new Map<number, LimitedTimeRewardEntryMsgVo[]>();
  /**
   * The types with at least one claimable goal. It is derived from `entries` and must be brought
   * up to date whenever a state changes.
   */
  private readonly lit = new Set<number>();

  initRewardDataMap(list: readonly LimitedTimeRewardEntryMsgVo[]): void {
    // An empty list keeps the old goals and sends no event.
    if (!list.length) return;
    this.entries.clear();
    for (const entry of list) {
      const type = entry.entryType.value;
      this.entries.set(type, [...this.getRewardEntryArray(type), entry].sort(inOrder));
    }
    // Built anew without bubble events; listeners to the INIT event have to read the marks again
    // themselves.
    this.lit.clear();
    for (const type of this.entries.keys()) if (this.hasReady(type)) this.lit.add(type);
    this.dispatchEventWith(EventName.INIT_LIMITED_TIME_REWARD_DATA);
    this.updateMainUIIconBubbleState();
  }

  /** An update only changes known goals. */
  updateRewardDataMap(updates: readonly LimitedTimeRewardEntryUpdateMsgVo[]): void {
    for (const { entryId, curValue, totalValue, state, entryType } of updates) {
      // The goal is looked up under the type that the update names, so an update with another type
      // is skipped even if the id exists.
      const entry = this.getRewardEntryArray(entryType.value).find((entry) => entry.entryId === entryId);
      if (!entry) continue;
      // The stored object itself is changed, so a row that holds it as its data sees the new state
      // too.
      Object.assign(entry, { curValue, totalValue, state });
      this.light(entryType.value);
      this.dispatchEvent(new LumEvent(EventName.UPDATE_LIMITED_TIME_REWARD_DATA, entry));
    }
    // Sorting waits until every update is applied and announced. An open page therefore keeps its
    // own row order, and the new order shows when the list is next read.
    for (const list of this.entries.values()) list.sort(inOrder);
    this.updateMainUIIconBubbleState();
  }

  /** Sorted by state: goals that can be claimed come first. */
  getRewardEntryArray(type: number): readonly LimitedTimeRewardEntryMsgVo[] {
    return this.entries.get(type) ?? [];
  }

  getRewardDataMap(): ReadonlyMap<number, readonly LimitedTimeRewardEntryMsgVo[]> {
    return this.entries;
  }

  getBubbleStateByEntryType(type: number): boolean {
    return this.lit.has(type);
  }

  getTotalBubbleState(): boolean {
    return this.lit.size > 0;
  }

  getFirstBubbleEntryType(): number | undefined {
    // The lowest type number, or undefined if nothing is lit. The compare function is needed
    // because the default sort goes by text and would put 10 before 2.
    return [...this.lit].sort((a, b) => a - b)[0];
  }

  getActivityLeftTime(): number {
    return (
      CampaignHallManager.getInstance().getCampaignHallVoArr(HallType.LIMITED_TIME_REWARD)[0]?.getSurplusTime() ?? 0
    );
  }

  updateMainUIIconBubbleState(): void {
    CampaignHallManager.getInstance().dots.set(SystemIconID.LIMITED_TIME_REWARD_ICON, this.getTotalBubbleState());
  }

  private hasReady(type: number): boolean {
    return this.getRewardEntryArray(type).some(({ claimState }) => claimState === ClaimState.READY);
  }

  /**
   * Announces a type only when its mark flips: a second claimable goal in a lit type sends
   * nothing, and claiming one of two leaves the mark on.
   */
  private light(type: number): void {
    const isLit = this.hasReady(type);
    if (isLit === this.lit.has(type)) return;
    if (isLit) this.lit.add(type);
    else this.lit.delete(type);
    this.dispatchEvent(new LumEvent(EventName.UPDATE_LIMITED_TIME_REWARD_BUBBLE, [type, isLit]));
  }
}
