/*
 * Draws an icon with a number beside it, and asks for the item's tips on a tap if its kind takes
 * touches. The kind is settled in the constructor, while setData may be called again: it replaces
 * the icon, the count and the item that a tap sends.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Image } from '#core/picture/Image';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';
import { sampleOf } from '../prop/propOf';

const DIGIT = 11;
const QUIET = 0xa3a3a6;

/** An item that a sale brings, with its count. */
export class EquipSaleGetGoodsItem extends BaseContainer {
  /** In TYPE_NORMAL a tap shows the item's tips. TYPE_EQUIP_TIPS is for lines that stand in tips themselves. */
  static readonly TYPE_NORMAL = 0;
  static readonly TYPE_EQUIP_TIPS = 1;

  private gIcon: Image;
  private gTxtCount: Label;
  private prop: PropVo | null;

  constructor(kind: number = EquipSaleGetGoodsItem.TYPE_NORMAL) {
    super();
    const isQuiet = kind === EquipSaleGetGoodsItem.TYPE_EQUIP_TIPS;
    // The label is made in configUI, so that has to have run within super() by now.
    if (isQuiet) this.gTxtCount.textColor = QUIET;
    this.touchEnabled = !isQuiet;
    this.touchArea = !isQuiet;
  }

  protected override configUI(): void {
    this.prop = null;
    this.gIcon = this.addChild(new Image());
    this.gTxtCount = this.addChild(new Label());
    this.gTxtCount.size = 22;
    this.gTxtCount.position.set(40, 3);
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.showTips, this);
  }

  setData(tid: number, count: number): void {
    // A tid of 0 or less leaves no item, and a tap then does nothing.
    this.prop = tid > 0 ? sampleOf(tid, { count }) : null;
    const isCopper = tid === MoneyId.COPPER_COIN;
    if (isCopper) this.gIcon.source = MoneyUtil.getMoneyIconUrlByTid(tid);
    else this.gIcon.loadByURL(this.prop?.iconUrl ?? '');
    this.gIcon.position.set(isCopper ? -5 : -3, isCopper ? -10 : -9);
    this.gIcon.scale.set(isCopper ? 1 : 0.5);
    this.gTxtCount.text = `${count}`;
    // Leaves room for one character more than the count has: 250 gives 11 * (3 + 1) = 44.
    this.gTxtCount.width = DIGIT * (`${count}`.length + 1);
  }

  private showTips(): void {
    if (this.prop) this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, this.prop);
  }
}
