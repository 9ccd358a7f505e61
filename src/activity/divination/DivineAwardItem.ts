import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropGrid } from '#ui/item/PropGrid';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { DivineAwardVo } from './records';

const ODDS = { color: '#fbeab8', size: 24, y: 101 };

/** An award in the strip, with its chance. */
export class DivineAwardItem extends BaseItemRenderer<DivineAwardVo> {
  static readonly SIZE = { width: 76, height: 98 };
  private gProp: PropGrid;

  protected override configUI(): void {
    const { width, height } = DivineAwardItem.SIZE;
    this.width = width;
    this.height = height;
    this.gProp = this.addChild(new PropGrid());
    this.gProp.cellSize = 'small';
    this.gProp.x = -4;
    // An animated effect in each of the many cells would be too slow to draw.
    this.gProp.showEffect = false;
    this.gProp.setNameLabelSize(ODDS.size);
    this.gProp.showNameLabel(ODDS.y);
  }

  protected override drawRow(award: DivineAwardVo): void {
    this.gProp.setData(award.tid, award.num);
    this.gProp.updateName(HtmlUtil.color(`${award.rate / 100}%`, ODDS.color));
  }
}
