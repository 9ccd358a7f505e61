/*
 * Draws a summon's name with one line below it, either the price or a text that says it is free.
 * Both lines are built once in the constructor and take turns through `isFree`. Callers set the
 * price and the free state independently, so neither call has to come first.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { Image } from '#core/picture/Image';
import { Group } from '#engine/layout/Group';
import { RowLayout } from '#engine/layout/LineLayout';
import { iconUrlOf } from '#items/prop/propOf';
import { SimpleButton } from '#ui/button/SimpleButton';
import { Label } from '#ui/text/Label';

const TEXT_FREE = 50106;
const WIDTH = 236;
const ICON = 36;

function caption(size: number, color: number): Label {
  const label = new Label();
  label.size = size;
  label.textColor = color;
  label.textAlign = 'center';
  label.stroke = 2;
  label.strokeColor = 0x2a0d06;
  return label;
}

/** A button with the name of a summon and its price. */
export class SummonButton extends SimpleButton {
  private gTxtDesc: Label;
  private gTxtFree: Label;
  private gGroupPrice: Group;
  private gImgMoney: Image;
  private gTxtPrice: Label;

  constructor() {
    super();
    this.gTxtDesc = this.addLine(caption(27, 0xfff3d0), 12);
    this.gTxtFree = this.addLine(caption(23, ColorUtil.GREEN_NUM), 49);
    this.gTxtFree.textId = TEXT_FREE;
    this.gTxtFree.visible = false;
    // The price overlaps the free text at 49, so the two must not be visible together. `isFree`
    // sees to that.
    this.gGroupPrice = this.addLine(new Group(), 43);
    this.gGroupPrice.layout = new RowLayout({ gap: 4, horizontal: 'center', vertical: 'center' });
    this.gImgMoney = this.gGroupPrice.addChild(new Image());
    this.gImgMoney.width = ICON;
    this.gImgMoney.height = ICON;
    this.gTxtPrice = this.gGroupPrice.addChild(caption(23, 0xffffff));
  }

  set descId(textId: number) {
    this.gTxtDesc.textId = textId;
  }

  /** The text to show instead of the price. Without it, the button says "free". */
  set freeId(textId: number) {
    this.gTxtFree.textId = textId;
  }

  /**
   * The visibility of the free text is the state itself; there is no separate field. Getter and
   * setter are overridden together because a class that defines only one of them hides the
   * inherited other.
   */
  override get isFree(): boolean {
    return this.gTxtFree.visible;
  }

  override set isFree(value: boolean) {
    this.gTxtFree.visible = value;
    this.gGroupPrice.visible = !value;
    this.marked = value;
  }

  /**
   * Changes the price even while it is hidden, so it is up to date once the summon is no longer
   * free.
   */
  showCost({ tid, count }: { readonly tid: number; readonly count: number }): void {
    this.gImgMoney.loadByURL(iconUrlOf(tid));
    this.gTxtPrice.text = `×${count}`;
  }

  private addLine<Line extends Label | Group>(line: Line, y: number): Line {
    line.y = y;
    line.width = WIDTH;
    // Lines don't take touches themselves, so that a tap on the text counts for the button.
    line.touchEnabled = false;
    return this.addChildInBtn(line);
  }
}
