/*
 * Draws one row of awards and turns a tap on a cell into a change of the picks in
 * DiyWeekCardManager. The row keeps no choice of its own: drawRow reads the marks from the
 * manager, and a successful pick shows up when the manager's update event makes the view fill its
 * list again.
 */
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/message/Message';
import { DiyWeekCardManager } from './DiyWeekCardManager';
import type { DiyAwardVo, DiyGridVo } from './DiyWeekCardVo';
import { PickCell } from './PickCell';

const TEXT_LOCKED = 1020325;
const TEXT_GROUP_FULL = 1020326;
const COLUMNS = [66, 182, 364, 486];

const card = () => DiyWeekCardManager.getInstance();

/** A row of awards to choose from: two of the first group, and one of each other group. */
export class DiyWeekCardItem extends BaseItemRenderer<DiyAwardVo> {
  readonly cells = COLUMNS.map((x) => {
    const cell = this.addChild(new PickCell((pick) => this.toggle(pick)));
    cell.position.set(x, 2);
    return cell;
  });

  constructor() {
    super('skins.diyWeekCardItem');
  }

  protected override drawRow(row: DiyAwardVo): void {
    // Gives the group's nth award in this row, or null, which hides the cell. If group 1 has a
    // single award here, column 1 stays empty.
    const of = (group: number, n = 0) => row.awardList.filter(({ type }) => type === group)[n] ?? null;
    [of(1), of(1, 1), of(2), of(3)].forEach((pick, column) => {
      const cell = this.cells[column];
      cell.show(pick);
      if (!pick) return;
      if (pick.type > row.index) {
        cell.grid.showShadow();
        cell.grid.showLockIcon();
      } else if (card().isSelectAward(row.index, pick.type, pick.id)) cell.grid.showGouMark2();
    });
  }

  private toggle(pick: DiyGridVo): void {
    if (card().isDrawn) return;
    const tier = this.data.index;
    // The lock is checked first, so a locked award never reaches the manager, which checks just
    // the group's count.
    if (pick.type > tier) Message.say(TEXT_LOCKED);
    else if (card().setGridListFromIndex(tier, pick)) Message.say(TEXT_GROUP_FULL);
  }
}
