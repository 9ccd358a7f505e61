/*
 * Draws one good of the recharge list and starts its payment on a tap. Both the list, through
 * `drawRow`, and other callers fill it through `setData`, which sets every part anew because a row
 * may be reused for another good.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import { buyGood, priceText } from './goods';
import type { RechargeInfoVo } from './RechargeInfoVo';

const TEXT_BONUS = 7602001;

/** An amount of gold that is sold for money. A tap buys it. */
export class RechargeItem extends BaseItemRenderer<RechargeInfoVo> {
  gImgGold: Image;
  gTxtGold: Label;
  gTxtPrice: Label;
  gGroupBonus: Group;
  gTxtBonus: Label;

  constructor() {
    super('skin.newRechargeItem');
    this.onTap(this, () => buyGood(this.data));
  }

  protected override drawRow(good: RechargeInfoVo): void {
    this.setData(good);
  }

  setData(good: RechargeInfoVo): void {
    this.gItemData = good;
    // With `firstGive` 60 the bonus shows 60 while `isFirstRecharge` is 1; otherwise it is 0 and
    // the group is hidden.
    const bonus = good.isFirstRecharge === 1 ? good.firstGive : 0;
    this.gTxtGold.text = `${good.goldCount}`;
    this.gTxtPrice.text = priceText(good);
    this.gImgGold.source = Number(good.iconId) > 0 ? `recharge_json.newBox_${good.iconId}_png` : '';
    this.gGroupBonus.visible = bonus > 0;
    this.gTxtBonus.text = bonus > 0 ? LanguageUtil.getLanguage(TEXT_BONUS, bonus) : '';
  }
}
