import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { BaseVerticalScrollItem } from '#ui/list/BaseVerticalScrollItem';
import { Label } from '#ui/text/Label';
import type { LevelTable } from './levelTables';

export const LINE_HEIGHT = 44;
const MARGIN = 10;
const OTHER = 0xd6cead;

/** The record of a line: what a building gives at one level. */
export class BuildInfoDetailVo {
  constructor(
    readonly table: LevelTable,
    readonly lv: number,
    /** The building's present level. */
    readonly selfLv: number,
    /** The values for the columns. */
    readonly values: readonly (string | number)[],
  ) {}
}

/** How wide the lines of a table are. */
export const lineWidth = ({ size: [width] }: LevelTable): number => width - 4;

/** An empty label for each column, in its place. */
export function makeCells(table: LevelTable): Label[] {
  const unit = (lineWidth(table) - 2 * MARGIN) / table.columns.reduce((sum, { share }) => sum + share, 0);
  let x = MARGIN;
  return table.columns.map(({ share }) => {
    const cell = new Label();
    cell.x = Math.round(x);
    cell.width = Math.round(share * unit);
    cell.height = LINE_HEIGHT;
    cell.size = 20;
    cell.textAlign = 'center';
    cell.verticalAlign = 'middle';
    x += share * unit;
    return cell;
  });
}

/** One level in the details of a building. */
export class BuildDetailViewItem extends BaseVerticalScrollItem<BuildInfoDetailVo> {
  gBeiJing: Image;
  /** The labels of the columns. They are made once, since a line is never used in another list. */
  private cells?: Label[];

  constructor() {
    super('skin.BuildDetailViewItemSkin');
  }

  override update(): void {
    const { table, lv, selfLv, values } = this.vo;
    this.width = lineWidth(table);
    this.gBeiJing.visible = lv % 2 === 0;
    this.cells ??= makeCells(table).map((cell) => this.addChild(cell));
    this.cells.forEach((cell, i) => {
      cell.text = `${values[i]}`;
      cell.textColor = lv === selfLv ? ColorUtil.GREEN_NUM : OTHER;
    });
  }
}
