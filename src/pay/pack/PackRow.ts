import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { buyGood, goodOf, priceText } from '../recharge/goods';
import { isSoldOut, type Pack } from './packs';

const TEXT_SOLD_OUT = 64101;
/** The id of the text with the number that is left, and its colour for a sold-out pack. */
const LEFT = { textId: 1000433, none: '#959fbb' };
const ROOM_FOR_ITEMS = 440;

const text = LanguageUtil.getLanguage;

/** A pack, its limit and the button that buys it. Each feature says which goods it sells, and when. */
export abstract class PackRow<Row extends Pack = Pack> extends BaseItemRenderer<Row> {
  gTxtName: Label;
  gRewards: PropRow;
  gTxtProgress: Label;
  gBtnBuy: SimpleButton;

  /** `goodsType` is a `rechargeType`. */
  constructor(
    private readonly goodsType: number,
    skinName = 'skins.PackRow',
    private readonly left = LEFT,
  ) {
    super(skinName);
    this.onTap(this.gBtnBuy, this.buy);
  }

  protected abstract get isRunning(): boolean;

  protected override drawRow(pack: Row): void {
    const { gRewards, gBtnBuy } = this;
    const { buyLimit, buyTimes, rewardList } = pack;
    const good = goodOf(this.goodsType, pack.itemId);
    const left = Math.max(0, buyLimit - buyTimes);
    this.gTxtName.text = good?.name ?? '';
    this.gTxtProgress.htmlText = buyLimit
      ? text(this.left.textId, HtmlUtil.color(left, left ? ColorUtil.GREEN_STR : this.left.none))
      : '';
    gRewards.fit(rewardList, ROOM_FOR_ITEMS);
    gBtnBuy.visible = good !== null;
    gBtnBuy.label = priceText(good);
    gBtnBuy.enabled = !isSoldOut(pack);
  }

  /** Returns false if the pack can't be bought, and tells the player why. */
  protected isForSale(): boolean {
    const refusal = (!this.isRunning && TEXT_EVENT_OVER) || (isSoldOut(this.data) && TEXT_SOLD_OUT);
    if (refusal) Message.say(refusal);
    return !refusal;
  }

  protected buy(): void {
    if (this.isForSale()) buyGood(goodOf(this.goodsType, this.data.itemId));
  }
}
