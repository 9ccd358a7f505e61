import { type Callback, guarded } from '#engine/time/guarded';

/** What somebody wants to be called for; owner and callback together tell it from others. */
export interface Entry {
  readonly owner: unknown;
  readonly callBack: Callback;
  /** Called once, after the last call. */
  readonly overBack: Callback | null;
  /** What both are given. */
  readonly args: readonly unknown[];
  /** Calls that are left; with 0 or less there is no end. */
  repeat: number;
  removed: boolean;
}

/** All that waits on a timer, oldest first. */
export class Entries<E extends Entry> {
  /** Replaced by every change, so that a loop over it goes on while callbacks come and go. */
  all: readonly E[] = [];

  /** Takes the place of an earlier entry with that owner and callback. */
  add(entry: E): void {
    this.remove(entry.owner, entry.callBack);
    this.all = [...this.all, entry];
  }

  /** Without a callback it removes all that the owner has. */
  remove(owner: unknown, callBack?: Callback | null): void {
    const gone = this.all.filter((entry) => entry.owner === owner && (!callBack || entry.callBack === callBack));
    if (gone.length) this.drop(gone);
  }

  /** Makes one call, and tells whether the entry is still there for another. */
  call(entry: E): boolean {
    guarded(entry.callBack, entry.owner, entry.args, 'timer');
    if (entry.repeat > 0 && --entry.repeat === 0) {
      // This very entry: its callback may have registered itself again, and that one stays.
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
