import { ColorUtil } from '#core/color/ColorUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { AttConst } from './AttConst';
import type { Attribute } from './AttVo';

const ROW_HEIGHT = 38;
const VALUE_COLOUR = '#f0f0f1';
const SIZE = 22;

/** A line of the table. The values are markup; a missing one isn't shown. */
export interface GrowthLine {
  readonly name: string;
  readonly now?: string;
  readonly next?: string;
  readonly gain?: string;
}

/** The lines for attributes before and after a step. Equal places in both lists must have the same attribute. */
export function growthOf(now: readonly Attribute[], next: readonly Attribute[] = []): GrowthLine[] {
  return (next.length > now.length ? next : now).map(({ type }, at) => ({
    name: AttConst.getAttTipsName(type),
    now: now[at] && AttConst.getAttValue(type, now[at].value, VALUE_COLOUR, SIZE),
    next: next[at] && AttConst.getAttValue(type, next[at].value, VALUE_COLOUR, SIZE),
    gain: next[at] && AttConst.getAttValue(type, next[at].value - (now[at]?.value ?? 0), ColorUtil.GREEN_STR, SIZE),
  }));
}

class GrowthRow extends BaseContainer {
  gTxtName: Label;
  gTxtNow: Label;
  gGroupNext: Group;
  gTxtNext: Label;
  gTxtGain: Label;

  constructor() {
    super('skins.growthTableRow');
  }

  show({ name, now = '', next = '', gain = '' }: GrowthLine): void {
    this.gTxtName.text = `${name}：`;
    this.gTxtNow.htmlText = now;
    this.gGroupNext.visible = next !== '';
    this.gTxtNext.htmlText = next;
    this.gTxtGain.htmlText = gain;
  }
}

/** A table of attributes before and after a step. It is 540 wide. */
export class GrowthTable extends BaseContainer {
  /** The height for all rows. If there are too many, they stand closer together. */
  room = Number.POSITIVE_INFINITY;
  private rows: GrowthRow[];

  protected override configUI(): void {
    this.rows = [];
  }

  show(lines: readonly GrowthLine[]): void {
    const pitch = Math.min(ROW_HEIGHT, this.room / lines.length);
    for (const [at, row] of this.rows.entries()) row.visible = at < lines.length;
    for (const [at, line] of lines.entries()) {
      this.rows[at] ??= this.addChild(new GrowthRow());
      this.rows[at].y = at * pitch;
      this.rows[at].show(line);
    }
  }
}
