/*
 * Builds the hall page with a row of pack icons and, below it, a stall for the chosen pack. The
 * page redraws from the manager when it becomes active and after each update of the counts:
 * `updateView` fits the icons to the packs and settles the choice, and `choose` fills the stall,
 * as it also does after a tap on an icon. A purchase changes nothing here by itself; the new count
 * from the server does.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { DirectBuyPackItem, pictureOf } from './DirectBuyPackItem';
import { DirectBuyPackManager } from './DirectBuyPackManager';

const TEXT_LEFT = 7729700;
const TEXT_SOLD_OUT = 64101;
const LEFT_COLOURS = { some: ColorUtil.GREEN_STR, none: ColorUtil.RED_STR };
const DISCOUNT_FONT = 'font_vip_discount';
const PER_LINE = 3;

const manager = () => DirectBuyPackManager.getInstance();

/** The page with a row of packs, and below it the contents and the price of the chosen one. */
export class DirectBuyPackPanel extends BaseHallTabView {
  gPacks: Group;
  gStall: Group;
  gImgGift: Image;
  gTxtDiscount: ImageFront;
  gProps: PropRow;
  gImgLastMoney: Image;
  gTxtLastPrice: Label;
  gImgMoney: Image;
  gTxtPrice: Label;
  gTxtLeft: Label;
  gBtnBuy: SimpleButton;
  private gItems: DirectBuyPackItem[];
  /**
   * The pack's `index`, not its place in the row. It is kept when the page becomes inactive, so
   * the same pack is chosen on return if it is still offered.
   */
  private gChosen?: number;

  constructor() {
    super('skins.directBuyPackPanel', true);
  }

  protected override configUI(): void {
    this.gItems = [];
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_DIRECT_BUY, this.updateView);
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    for (const item of this.gItems.splice(0)) item.dispose();
  }

  private updateView(): void {
    const { directBuyCfgArr, directBuyInfoArr } = manager();
    // Sorted, so that the row doesn't depend on the order in which the server sent the packs.
    const packs = [...(directBuyCfgArr?.values() ?? [])].sort((a, b) => a.index - b.index);
    for (const item of this.gItems.splice(packs.length)) item.dispose();
    packs.forEach((pack, i) => {
      this.gItems[i] ??= this.makeItem();
      this.gItems[i].setData(pack);
    });
    // The stall needs the counts too, as each pack would seem sold out without them.
    this.gStall.visible = packs.length > 0 && !!directBuyInfoArr;
    if (!this.gStall.visible) return;
    // With 0, 2 and 1 left, this is the second pack; if all are sold out, it is the first.
    const first = packs.find(({ index }) => manager().leftOf(index) > 0) ?? packs[0];
    // An earlier choice stays even when sold out, so buying the last piece doesn't switch to
    // another pack.
    this.choose(packs.find(({ index }) => index === this.gChosen)?.index ?? first.index);
  }

  private makeItem(): DirectBuyPackItem {
    const item = this.gPacks.addChild(DirectBuyPackItem.getDirectBuyPackItem());
    item.setCallFun(this, this.choose);
    return item;
  }

  private choose(index: number): void {
    const pack = manager().getDirectBuyCfg(index);
    if (!pack) return;
    const { gProps } = this;
    const left = manager().leftOf(index);
    this.gChosen = index;
    for (const item of this.gItems) item.setLight(index);
    this.gImgGift.source = pictureOf(pack);
    // The discount is in hundredths of the shown number: 850 becomes 8.5折.
    this.gTxtDiscount.setText(`${pack.discount / 100}折`, DISCOUNT_FONT);
    const { length } = pack.propList;
    // Keeps the items to two lines of at least three places: five items give 3 per line, eight
    // give 4. A single line is moved down by half a line's pitch, to the middle of the space for
    // two.
    gProps.perLine = Math.max(PER_LINE, Math.ceil(length / 2));
    gProps.y = length > gProps.perLine ? 0 : gProps.pitchY / 2;
    gProps.show(pack.propList);
    for (const icon of [this.gImgLastMoney, this.gImgMoney])
      icon.source = MoneyUtil.getMoneyIconUrlByType(pack.payType);
    this.gTxtLastPrice.text = MoneyUtil.formatTenThousandMoney(pack.lastPrice);
    this.gTxtPrice.text = MoneyUtil.formatTenThousandMoney(pack.nowPrice);
    this.gTxtLeft.htmlText = LanguageUtil.getLanguage(
      TEXT_LEFT,
      HtmlUtil.color(`${left}/${pack.limitBuyCount}`, left > 0 ? LEFT_COLOURS.some : LEFT_COLOURS.none),
    );
    this.gBtnBuy.enabled = left > 0;
  }

  private buy(): void {
    const pack = manager().getDirectBuyCfg(this.gChosen ?? 0);
    // `choose` enables the button only while some are left, so a disabled one means sold out.
    if (!this.gBtnBuy.enabled) Message.say(TEXT_SOLD_OUT);
    if (!pack || !this.gBtnBuy.enabled || !MoneyUtil.judgeMeetMoneyCount(pack.payType, pack.nowPrice)) return;
    const { index } = pack;
    // Read before the request, for comparison with later counts: from 3 left, the purchase is
    // complete at 2.
    const before = manager().leftOf(index);
    // Other updates may arrive first. Until the pack's own count drops, a second tap is ignored, as it would pay again.
    attempt(EventName.SEND_DIRECT_BUY, index).until(
      EventName.UPDATE_DIRECT_BUY,
      () => manager().leftOf(index) < before,
    );
  }
}
