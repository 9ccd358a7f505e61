import { Group } from '#engine/layout/Group';
import { LumScroller } from '#ui/list/LumScroller';
import type { MapFightReportPlayerVo, MapFightReportVo } from '../MapFightReportVo';
import { FightKDAItemView, type KDARow } from './FightKDAItemView';

const WIDTH = 270;
const GAP = 6;

const rowsOf = (players: readonly MapFightReportPlayerVo[], isAttacker: boolean): KDARow[] =>
  players.map((player) => ({ player, isAttacker, isOpen: true }));

/**
 * The players of both sides, in two columns. A nation's battle has hundreds of rows, so only the visible ones are made.
 */
export class FightKDAColumns extends Group {
  private readonly attackers = this.addColumn(0);
  private readonly defenders = this.addColumn(WIDTH + GAP);

  show({ attackKDA, defendKDA }: MapFightReportVo): void {
    this.attackers.updateData(rowsOf(attackKDA, true), true);
    this.defenders.updateData(rowsOf(defendKDA, false), true);
  }

  private addColumn(x: number): LumScroller {
    const column = this.addChild(new LumScroller(FightKDAItemView, WIDTH, Number.NaN, 0, 4));
    column.anchors = { left: x, top: 0, bottom: 0 };
    column.scrollPolicyH = 'off';
    return column;
  }
}
