import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropGrid } from '#ui/item/PropGrid';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { DeepSeaAwardVo } from './DeepSeaTreasureManager';
import { DrawPool } from './messages';

const SMALL = { width: 76, height: 98 };
const LARGE = { width: 117, height: 104 };
const COUNT = { color: '#fbeab8', size: 24, y: 101 };

/** An award in the strip, with the number that is left of it. */
export class ItemRendererGrid extends BaseItemRenderer<DeepSeaAwardVo> {
  private gProp: PropGrid;

  protected override configUI(): void {
    this.width = SMALL.width;
    this.height = SMALL.height;
    this.gProp = this.addChild(new PropGrid());
    this.gProp.cellSize = 'small';
    this.gProp.x = -4;
    // An animated effect in each of the many cells would be too slow to draw.
    this.gProp.showEffect = false;
  }

  protected override drawRow(award: DeepSeaAwardVo): void {
    const { tid, num, type, maxAppearNum, hasLotteryNum } = award;
    this.gProp.setData(tid, num);
    this.gProp.isShowAdvanceIcon = type === DrawPool.ADVANCED;
    if (maxAppearNum) {
      this.gProp.setNameLabelSize(COUNT.size);
      this.gProp.showNameLabel(COUNT.y);
      this.gProp.updateName(HtmlUtil.color(`${maxAppearNum - hasLotteryNum}/${maxAppearNum}`, COUNT.color));
    } else this.gProp.hideNameLabel();
  }
}

/** An award that passes by in the shell. */
export class ReGridItem extends BaseItemRenderer<DeepSeaAwardVo> {
  private gProp: PropGrid;

  protected override configUI(): void {
    this.width = LARGE.width;
    this.height = LARGE.height;
    this.gProp = this.addChild(new PropGrid());
    this.gProp.position.set(2, 2);
  }

  protected override drawRow(award: DeepSeaAwardVo): void {
    this.gProp.setData(award.tid, award.num);
  }
}
