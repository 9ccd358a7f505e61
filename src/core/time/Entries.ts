import { type Callback, guarded } from '#engine/time/guarded';

/** A registered callback. Owner and callback together identify it. */
export interface Entry {
  readonly owner: unknown;
  readonly callBack: Callback;
  /** Called once, after the last call. */
  readonly overBack: Callback | null;
  /** The arguments for both callbacks. */
  readonly args: readonly unknown[];
  /** The number of remaining calls. With 0 or less, they don't end. */
  repeat: number;
  removed: boolean;
}

/** All registered callbacks of a timer, the oldest first. */
export class Entries<E extends Entry> {
  /** Every change makes a new list, so that a running loop isn't affected when callbacks are added or removed. */
  all: readonly E[] = [];

  /** Adds an entry. It replaces an earlier one with the same owner and callback. */
  add(entry: E): void {
    this.remove(entry.owner, entry.callBack);
    this.all = [...this.all, entry];
  }

  /** Removes an entry. Without a callback, removes all entries of the owner. */
  remove(owner: unknown, callBack?: Callback | null): void {
    const gone = this.all.filter((entry) => entry.owner === owner && (!callBack || entry.callBack === callBack));
    if (gone.length) this.drop(gone);
  }

  /** Makes one call, and returns whether the entry is still registered. */
  call(entry: E): boolean {
    guarded(entry.callBack, entry.owner, entry.args, 'timer');
    if (entry.repeat > 0 && --entry.repeat === 0) {
      // Only this entry is removed. Its callback may have registered itself again, and the new entry has to stay.
      this.drop([entry]);
      if (entry.overBack) guarded(entry.overBack, entry.owner, entry.args, 'timer');
    }
    return !entry.removed;
  }

  private drop(gone: readonly E[]): void {
    for (const entry of gone) entry.removed = true;
    this.all = this.all.filter((entry) => !entry.removed);
  }
}
