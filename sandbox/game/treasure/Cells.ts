import type { PropMsgVo } from '#items/prop/messages';

/** The treasures that the player wears, by cell. They are out of the bag. */
export class Cells {
  readonly worn = new Map<number, PropMsgVo>();

  get records() {
    return [...this.worn].map(([cellId, itemInfo]) => ({ cellId, itemInfo }));
  }

  /** The cell that holds such a treasure, or 0. */
  cellOf(isIt: (treasure: PropMsgVo) => boolean): number {
    return [...this.worn].find(([, treasure]) => isIt(treasure))?.[0] ?? 0;
  }
}
