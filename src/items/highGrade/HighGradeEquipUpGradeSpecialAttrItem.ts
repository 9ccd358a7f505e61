/*
 * Shows one special attribute with the level that unlocks it and whether the piece has reached
 * that level. Rows are recycled: `getItem` takes one from the static pool, `updateView` overwrites
 * its texts and cover, and `reset` detaches it before giving it back.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { AttConst } from '#hero/att/AttConst';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { SpecialAttribute } from './configs';

const TEXT_UNLOCKED = 14031;
const TEXT_LOCKED = 14032;
const TEXT_LEVEL = 30125;

export class HighGradeEquipUpGradeSpecialAttrItem extends BaseContainer {
  private static readonly pool = new Pool(() => new HighGradeEquipUpGradeSpecialAttrItem());

  gTxtLevel: Label;
  gTxtAttr: Label;
  gTxtState: Label;
  gCover: DisplayObject;

  constructor() {
    super('skins.highGradeEquipUpGradeSpecialAttrItem');
  }

  static getItem(): HighGradeEquipUpGradeSpecialAttrItem {
    return HighGradeEquipUpGradeSpecialAttrItem.pool.take();
  }

  updateView(level: number, [unlockLevel, type, percent]: SpecialAttribute): void {
    const { getLanguage } = LanguageUtil;
    // Reaching the level is enough: with an unlock level of 20, a piece at 19 is locked out and
    // one at 20 is not.
    const isLocked = level < unlockLevel;
    this.gCover.visible = isLocked;
    this.gTxtState.htmlText = isLocked
      ? HtmlUtil.color(getLanguage(TEXT_LOCKED), ColorUtil.RED_STR)
      : HtmlUtil.color(getLanguage(TEXT_UNLOCKED), ColorUtil.GREEN_STR);
    this.gTxtLevel.text = getLanguage(TEXT_LEVEL, unlockLevel);
    // The number is already in percent, while the level page has to divide its own by 100.
    this.gTxtAttr.text = `${AttConst.getAttName(type)}+${percent}%`;
  }

  reset(): void {
    this.removeFromParent();
    HighGradeEquipUpGradeSpecialAttrItem.pool.giveBack(this);
  }
}
