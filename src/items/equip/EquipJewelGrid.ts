import { Image } from '#core/picture/Image';
import { AttConst } from '#hero/att/AttConst';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/text/Label';
import type { EquipJewelVo } from '../prop/EquipJewelVo';
import { PropManager } from '../prop/PropManager';
import type { PropVo } from '../prop/PropVo';
import { iconUrlOf } from '../prop/propOf';

/** The picture number before that of the first jewel colour's frame. */
const FRAMES = 27;

/** A cell for a jewel, or for an empty hole, in a frame of its colour. */
export class EquipJewelGrid extends BaseContainer {
  private gFrame: Image;
  private gIcon: Image;
  private gTxtCount: Label;
  private gJewelType: number;

  protected override configUI(): void {
    this.width = 90;
    this.height = 94;
    this.gFrame = this.addChild(new Image());
    this.gIcon = this.addChild(new Image());
    this.gIcon.position.set(5, 7);
    this.gIcon.width = 80;
    this.gIcon.height = 80;
    const count = this.addChild(new Label());
    count.position.set(11, 64);
    Object.assign(count, { width: 72, size: 22, textColor: 0xede2d1, textAlign: 'right', stroke: 2 });
    this.gTxtCount = count;
  }

  get jewelType(): number {
    return this.gJewelType;
  }

  set jewelType(colour: number) {
    this.gJewelType = colour;
    this.gFrame.source = `skin_icon_json.skin_icon_${FRAMES + colour}_png`;
  }

  setDataByPropVo({ subtype, iconUrl, count }: PropVo): void {
    this.jewelType = subtype;
    this.gIcon.loadByURL(iconUrl);
    this.gTxtCount.text = `x${count}`;
  }

  /** If the piece has no such hole, `colour` gives the frame. */
  setData(hole: EquipJewelVo | null, colour = 0): void {
    this.jewelType = hole?.jewelType ?? colour;
    if (!hole || hole.tempId <= 0) this.gIcon.reset();
    else this.gIcon.loadByURL(iconUrlOf(hole.tempId));
  }

  reset(): void {
    this.gFrame.reset();
    this.gIcon.reset();
    this.gTxtCount.text = '';
  }
}

/** What a jewel gives, as markup. */
export function jewelLine(tid: number): string {
  const [first] = PropManager.getInstance().getJewelPropConfigData(tid)?.propertys ?? [];
  return first ? AttConst.getAttNameAndValue(first.type, first.value, undefined, 22, undefined, 22) : '';
}
