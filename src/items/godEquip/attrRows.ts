/*
 * Draws a random attribute as a name, a value and a bar towards the greatest value that the
 * piece's kind allows. The shared `show` does all the drawing; the two exported rows differ in
 * skin, and the one for rebuilding adds a lock that reports its changes by an event.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { AttConst } from '#hero/att/AttConst';
import type { Attribute } from '#hero/att/AttVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import type { GodEquipConfigVo } from './configs';

const TEXT_UNKNOWN = 994710;

/** A random attribute. Its bar shows how near the value is to the greatest possible one. */
class AttrRow extends BaseContainer {
  gTxtName: Label;
  gTxtValue: Label;
  gBar: ProgressBar;
  gGroupFull: Group;
  gImgNew?: Image;

  /** Without an attribute, the row stands for one that is still to be rolled. */
  show(attribute: Attribute | undefined, kind: GodEquipConfigVo | null): void {
    const { type = 0, value = 0 } = attribute ?? {};
    // Without a known limit the value is its own limit, so the row counts as full and not as an
    // empty bar.
    const most = kind?.getRandomAttrByType(type)?.maxValue ?? value;
    this.gTxtName.text = attribute ? `${AttConst.getAttTipsName(type)}：` : LanguageUtil.getLanguage(TEXT_UNKNOWN);
    this.gTxtValue.htmlText = attribute ? AttConst.getAttValue(type, value) : '';
    // Bar and full sign exclude each other. With a limit of 120, a value of 80 shows the bar and
    // 120 the full sign. Without an attribute both are hidden.
    this.gBar.visible = !!attribute && value < most;
    this.gBar.maximum = most;
    this.gBar.value = value;
    this.gGroupFull.visible = !!attribute && value >= most;
    // Not every skin has this picture, hence the check.
    if (this.gImgNew) this.gImgNew.visible = !attribute;
  }
}

export class GodEquipUpgradeStarAttrItem extends AttrRow {
  constructor() {
    super('skins.godEquipUpgradeStarAttrItem');
  }
}

export class GodEquipRebuildAttrItem extends AttrRow {
  static readonly REBUILD_ATTR_LOCK = 'REBUILD_ATTR_LOCK';

  gBtnLock: SimpleButton;
  private gLock: boolean;

  constructor(
    readonly index: number,
    canLock: boolean,
  ) {
    super('skins.godEquipRebuildAttrItem');
    this.gBtnLock.visible = canLock;
    // Goes through the setter, so that the button has its picture from the start.
    this.lock = false;
    this.onTap(this.gBtnLock, () => {
      this.lock = !this.lock;
      // Sent after the change, so `lock` holds the new state, and `index` tells the listener which
      // row it was. Setting `lock` from code sends nothing.
      this.dispatchEventWith(GodEquipRebuildAttrItem.REBUILD_ATTR_LOCK, false, { index, lock: this.lock });
    });
  }

  get lock(): boolean {
    return this.gLock;
  }

  set lock(isLocked: boolean) {
    this.gLock = isLocked;
    this.gBtnLock.source = isLocked ? 'skin_button_json.lock_1_png' : 'skin_button_json.lock_0_png';
  }
}
