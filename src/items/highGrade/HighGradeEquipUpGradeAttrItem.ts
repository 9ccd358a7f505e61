/*
 * Shows an attribute's name and value, and beside them the next value and the gain. Instances go
 * through a static pool: `getItem` takes one out, `updateView` fills it, and `reset` detaches it
 * and puts it back.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { Pool } from '#core/pool/Pool';
import type { Group } from '#engine/layout/Group';
import { AttConst } from '#hero/att/AttConst';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { AttributePair } from './configs';

const SIZE = 23;
const WHITE = '#F0F0F0';
const ALONE_X = 120;

/** A row with an attribute at the present level and at the next one. */
export class HighGradeEquipUpGradeAttrItem extends BaseContainer {
  private static readonly pool = new Pool(() => new HighGradeEquipUpGradeAttrItem());

  gTxtNow: Label;
  gGroupNext: Group;
  gTxtNext: Label;
  gTxtGain: Label;

  constructor() {
    super('skins.highGradeEquipUpGradeAttrItem');
  }

  static getItem(): HighGradeEquipUpGradeAttrItem {
    return HighGradeEquipUpGradeAttrItem.pool.take();
  }

  updateView([type, value]: AttributePair, next: number | null): void {
    this.gTxtNow.htmlText = AttConst.getAttNameAndValue(type, value, '#E0E088', SIZE, WHITE, SIZE);
    // Position and visibility are set on each call, as a pooled row may still have those of its
    // last use.
    this.gTxtNow.x = next === null ? ALONE_X : 0;
    this.gGroupNext.visible = next !== null;
    if (next === null) return;
    this.gTxtNext.htmlText = AttConst.getAttValue(type, next, WHITE, SIZE);
    // From 150 to 180 the gain is 30.
    this.gTxtGain.htmlText = AttConst.getAttValue(type, next - value, ColorUtil.GREEN_STR);
  }

  reset(): void {
    this.removeFromParent();
    HighGradeEquipUpGradeAttrItem.pool.giveBack(this);
  }
}
