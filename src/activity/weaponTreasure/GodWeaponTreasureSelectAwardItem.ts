/*
 * Draws one cell of the award choice and lets a tap tick it, without asking the server. The tick
 * lives in the manager's `tempSelectId`, which the cells share: a tap writes it, and an active
 * cell compares its own award's id with it when the change event comes. So ticking one award
 * unticks the one before, though neither cell knows of the other.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { Label } from '#ui/text/Label';
import { CheckBox } from '#ui/widget/CheckBox';
import { type GodWeaponTreasureAwardCfgVo, GodWeaponTreasureManager, isUsedUp } from './GodWeaponTreasureManager';
import { TEXT_HELD, TEXT_USED_UP } from './texts';

const SIZE = { width: 107, height: 156 };
const BELOW = 100;
const COLOURS = { left: 0x9d8b71, none: ColorUtil.RED_NUM };

const treasure = () => GodWeaponTreasureManager.getInstance();

/** An award that can be chosen. A tap on the item shows its tips, and a tap on the check box chooses it. */
export class GodWeaponTreasureSelectAwardItem extends BaseItemRenderer<GodWeaponTreasureAwardCfgVo> {
  private gGrid: PropGrid;
  private gCheckBox: CheckBox;
  private gTxtCount: Label;

  protected override configUI(): void {
    const { width, height } = SIZE;
    this.width = width;
    this.height = height;
    this.gGrid = this.addChild(new PropGrid());
    this.gGrid.x = (width - this.gGrid.width) / 2;
    this.gCheckBox = this.addChild(new CheckBox());
    this.gCheckBox.position.set(28, BELOW);
    // The check box takes no touches, so the group laid over it gets the tap and the tick follows
    // `tempSelectId` alone.
    this.gCheckBox.touchEnabled = this.gCheckBox.touchChildren = false;
    this.gTxtCount = this.addChild(new Label());
    this.gTxtCount.size = 22;
    this.gTxtCount.width = width;
    this.gTxtCount.y = 134;
    this.gTxtCount.textAlign = 'center';
    const touch = this.addChild(new Group());
    touch.y = BELOW;
    touch.width = width;
    touch.height = height - BELOW;
    touch.touchEnabled = touch.touchArea = true;
    this.onTap(touch, this.onTouchTapHandler);
  }

  protected override drawRow(award: GodWeaponTreasureAwardCfgVo): void {
    const { tid, num, maxAppearNum, lotteryNum } = award;
    const isOut = isUsedUp(award);
    this.gGrid.setData(tid, num);
    this.gGrid.alpha = isOut ? 0.9 : 1;
    // With a limit of 3 and 1 drawn this reads "2/3"; a limit of 0 leaves the text empty.
    this.gTxtCount.text = maxAppearNum ? `${maxAppearNum - lotteryNum}/${maxAppearNum}` : '';
    this.gTxtCount.textColor = isOut ? COLOURS.none : COLOURS.left;
    this.showTick();
  }

  override active(): void {
    super.active();
    this.listen(EventName.GOD_WEAPON_TREASURE_TEMP_SELECT_ID_CHANGE, this.showTick);
  }

  private showTick(): void {
    this.gCheckBox.onlySelectShow = this.data.id === treasure().tempSelectId;
  }

  /**
   * A used-up award is refused first, then a tick while an award is held, that is, while
   * `selectId` isn't 0. With 101 ticked, a tap on 101 sets 0 and a tap on 108 sets 108.
   */
  private onTouchTapHandler(): void {
    const { id } = this.data;
    if (isUsedUp(this.data)) Message.say(TEXT_USED_UP);
    else if (treasure().selectId) Message.say(TEXT_HELD);
    else treasure().tempSelectId = treasure().tempSelectId === id ? 0 : id;
  }
}
