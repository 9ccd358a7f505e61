import { Container } from '#engine/display/Container';
import { PropConst } from '#items/prop/PropConst';
import type { PropVo } from '#items/prop/PropVo';
import { PropGrid } from '../item/PropGrid';
import { paintName } from '../item/paintName';
import { Label } from '../text/Label';

const TYPE_COLOR = 0xb9a88a;
const TEXT_COLOR = 0xede2d1;
const TEXT_SIZE = 22;
const TEXT_WIDTH = 400;
const TEXT_MARGIN = 30;
const CELL_WIDTH = 112;
/** The x of texts next to the cell. */
const BESIDE = 128;

/** The upper part of an item's tips: its cell, its name in the colour of its quality, its kind and its description. */
export class TipsHeader extends Container {
  readonly gPropGrid = this.addChild(new PropGrid(null, false));
  private readonly gTxtName = this.addLabel(26, 0xffffff);
  private readonly gTxtType = this.addLabel(20, TYPE_COLOR);
  private readonly gTxtDes = this.addLabel(TEXT_SIZE, TEXT_COLOR);

  constructor(private readonly tipWidth: number) {
    super();
  }

  /** Shows an item. `text` can replace its description. */
  show(item: PropVo, text = item.des): void {
    this.gPropGrid.setDataByPropVo(item);
    this.gTxtName.text = item.name;
    paintName(this.gTxtName, item.color);
    this.gTxtType.text = PropConst.getPropTypeName(item.type, item.subtype);
    this.gTxtDes.htmlText = text;
  }

  /**
   * Places all parts in the middle, one below the other. Like the next two methods, it returns the y for the next part
   * of the tip.
   */
  centre(): number {
    this.gPropGrid.position.set((this.tipWidth - CELL_WIDTH) / 2, 78);
    this.place(this.gTxtName, 0, 20, this.tipWidth, 'center');
    this.place(this.gTxtType, 0, 54, this.tipWidth, 'center');
    const bottom = this.placeText((this.tipWidth - TEXT_WIDTH) / 2, 204);
    // A description with several lines is easier to read if it is aligned to the left.
    if (this.gTxtDes.textHeight <= TEXT_SIZE) this.gTxtDes.textAlign = 'center';
    return bottom + 30;
  }

  /** Places the name and the kind next to the cell, and the description below. */
  lean(): number {
    this.leanNames(36);
    return this.placeText(TEXT_MARGIN, 137) + 30;
  }

  /** Places all texts next to the cell. */
  leanAll(): number {
    this.leanNames(22);
    this.place(this.gTxtDes, BESIDE, 90, 320, 'left');
    this.gTxtDes.lineSpacing = 1;
    return 90 + this.gTxtDes.textHeight + 8;
  }

  private leanNames(y: number): void {
    this.gPropGrid.position.set(12, 14);
    this.place(this.gTxtName, BESIDE, y, this.tipWidth - BESIDE, 'left');
    this.place(this.gTxtType, BESIDE, y + 36, this.tipWidth - BESIDE, 'left');
  }

  private placeText(x: number, y: number): number {
    this.place(this.gTxtDes, x, y, this.tipWidth - 2 * x, 'left');
    this.gTxtDes.lineSpacing = 16;
    return y + (this.gTxtDes.text ? this.gTxtDes.textHeight : 0);
  }

  private place(label: Label, x: number, y: number, width: number, align: Label['textAlign']): void {
    label.position.set(x, y);
    label.width = width;
    label.textAlign = align;
  }

  private addLabel(size: number, color: number): Label {
    const label = this.addChild(new Label());
    label.size = size;
    label.textColor = color;
    // The texts take touches. Otherwise a touch on them would count as one beside the tip and close it.
    label.touchEnabled = true;
    return label;
  }
}
