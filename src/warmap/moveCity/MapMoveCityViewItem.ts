/*
 * Leaves the use of an owned item to its creator's callback.
 */
import { ItemUseRow } from './ItemUseRow';

export class MapMoveCityViewItem extends ItemUseRow {
  constructor(
    tid: number,
    private readonly onUse: () => void,
  ) {
    super(tid);
  }

  protected use(): void {
    this.onUse();
  }
}
