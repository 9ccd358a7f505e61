/*
 * Shows one sold pack with its contents, prices and daily limit, and starts its purchase. Items
 * are pooled, so one item shows different packs in its life, and `setData` must set whatever
 * depends on the pack. Price and limit come from the server's record, the name, old price and
 * picture from the client's table, and the number already bought from the manager, which is asked
 * again on each draw and each tap.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { buyGood, goodOf } from '../recharge/goods';
import { rechargeType } from '../recharge/rechargeType';
import { DailyWelfarePackManager } from './DailyWelfarePackManager';
import type { DailyWelfareCfgVo } from './DailyWelfareVo';

const TEXT_FORMER_PRICE = 1000626;
const TEXT_LIMIT = 1000361;
const TEXT_MONEY_PRICE = 1000026;
const TEXT_BOUGHT = 1000027;
const TEXT_SOLD_OUT = 1000028;
const NAME_FONT = 'dailyWelfare';
const NAME_GAP = 10;
/** The width up to the buy button. If the items would stand closer together than `leastPitch`, the player scrolls them. */
const ITEMS = { room: 332, leastPitch: 72 };
/**
 * The x positions of the two prices. A price in a currency has an icon in front of it, so it starts further to the
 * right.
 */
const AFTER_ICON = { old: 580, now: 556 };
const WITHOUT_ICON = { old: 552, now: 508 };

const text = LanguageUtil.getLanguage;
const packs = () => DailyWelfarePackManager.getInstance();

/** A pack that is sold a limited number of times a day, for a currency or for money. */
export class DailyWelfarePackItem extends BaseContainer {
  private static readonly pool = new Pool(() => new DailyWelfarePackItem());

  gImgBg: Image;
  gImgBox: Image;
  gTxtName: ImageFront;
  gTxtLimit: Label;
  gProps: PropRow;
  gTxtOldStr: Label;
  gImgOldMoney: Image;
  gTxtOldPrice: Label;
  gImgStrike: Image;
  gImgMoney: Image;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;
  /**
   * Undefined until the first `setData`, so both tap handlers check it.
   */
  private gPack?: DailyWelfareCfgVo;

  /** Takes an item from the pool; `dispose` gives it back. */
  static getDailyWelfarePackItem(): DailyWelfarePackItem {
    return DailyWelfarePackItem.pool.take();
  }

  constructor() {
    super('skins.dailyWelfarePackItem');
  }

  protected override configUI(): void {
    const { gTxtName, gTxtLimit } = this;
    this.gImgBg.loadByURL(UrlManager.getDailyWelfareItemBg());
    this.gTxtOldStr.text = text(TEXT_FORMER_PRICE);
    // The limit stands right behind the name, whose width differs from pack to pack. A name at x
    // 20 that is 100 wide at scale 0.5 puts it at 20 + 50 + 10 = 80.
    gTxtName.setCallback(() => (gTxtLimit.x = gTxtName.x + gTxtName.width * gTxtName.scaleX + NAME_GAP));
    this.onTap(this.gBtnBuy, this.buy);
    this.onTap(
      this.gImgBox,
      () => this.gPack && this.appDispatcher(EventName.OPEN_DAILYWELFARE_PROP_VIEW, this.gPack.id),
    );
  }

  setData(pack: DailyWelfareCfgVo): void {
    this.gPack = pack;
    this.onUpdateItem(pack);
  }

  override dispose(): void {
    this.removeFromParent();
    DailyWelfarePackItem.pool.giveBack(this);
  }

  private onUpdateItem(pack: DailyWelfareCfgVo): void {
    const { id, priceType, price, limitBuyCount, isForMoney } = pack;
    // Null means that there is no count for this pack. A count of 0 is valid, hence the strict
    // comparison.
    if (packs().getDirectBuyInfo(id) === null) {
      console.warn('服务器没数据啦：23017');
      return;
    }
    // A pack without a row in the client's table gets empty texts and picture 1.
    const { name = '', oldPrice = '', picture = 1 } = packs().getDailyWelfareDes(id) ?? {};
    const { gTxtOldPrice, gTxtPrice, gImgStrike, gImgOldMoney, gImgMoney } = this;
    const { old, now } = isForMoney ? WITHOUT_ICON : AFTER_ICON;
    this.gTxtName.setText(name, NAME_FONT);
    this.gTxtLimit.htmlText = text(TEXT_LIMIT, HtmlUtil.color(limitBuyCount, ColorUtil.RED_STR));
    for (const icon of [gImgOldMoney, gImgMoney]) {
      // Set in both cases, because the item may have shown a pack of the other kind before.
      icon.visible = !isForMoney;
      if (!isForMoney) icon.source = MoneyUtil.getMoneyIconUrlByType(priceType);
    }
    gTxtOldPrice.x = old;
    gTxtOldPrice.htmlText = oldPrice;
    gTxtPrice.x = now;
    gTxtPrice.text = isForMoney ? text(TEXT_MONEY_PRICE) : `${price}`;
    gImgStrike.x = isForMoney ? old : gImgOldMoney.x;
    // The line ends where the old price ends, so that text must be set before its width is read.
    // For money, a price 60 wide gives a line from 552 that is 60 long; for a currency the line
    // also crosses the icon.
    gImgStrike.width = old + gTxtOldPrice.width - gImgStrike.x;
    this.gBtnBuy.enabled = !packs().isSoldOut(pack);
    this.gImgBox.source = `welfarePack_json.welfarePack_${picture}_png`;
    const items = packs().getDirectBuyPropList(id) ?? [];
    // Four items need 288 and keep the room of 332; five need 360 and get it.
    this.gProps.room = Math.max(ITEMS.room, ITEMS.leastPitch * items.length);
    this.gProps.show(items);
  }

  private buy(): void {
    const { gPack } = this;
    if (!gPack) return;
    const { id, priceType, price, isForMoney } = gPack;
    const taken = () => packs().getDirectBuyInfo(id) ?? 0;
    // Read before the request goes out, as the answer is recognised by a higher count. The update
    // event alone proves nothing, since it is sent for the counts of all packs: only a rise of
    // this one, say from 0 to 1, brings the success text.
    const before = taken();
    if (packs().isSoldOut(gPack)) Message.say(TEXT_SOLD_OUT);
    else if (isForMoney) buyGood(goodOf(rechargeType.PROP));
    else if (MoneyUtil.judgeMeetMoneyCount(priceType, price))
      attempt(EventName.SEND_DAILYWELFARE_BUY, id)
        .until(EventName.UPDATE_DAILY_WELFARE, () => taken() > before)
        .done(() => Message.say(TEXT_BOUGHT));
  }
}
