/*
 * Shows one good of the daily sale and buys it. The item keeps only the good's place in the
 * manager's list and reads the record afresh for drawing and for a tap. A purchase goes out as an
 * event on the bus, and the goods window opens once the manager's new list shows that fewer are
 * left. Items are pooled, so what one good has set must be overwritten for the next.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { PropManager } from '#items/prop/PropManager';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { CampaignHallDailyBuyManager } from './CampaignHallDailyBuyManager';
import type { DailyBuyVo } from './DailyBuyVo';

const TEXT_TIMES = 66002;
const TEXT_VIP = 66003;
const TEXT_NO_GOLD = 65305;

const text = LanguageUtil.getLanguage;
const manager = () => CampaignHallDailyBuyManager.getInstance();

/** A discount of 800 thousandths has the picture "discount08". */
const badgeOf = ({ discount }: DailyBuyVo) => `discount${`${discount / 1000}`.replace('.', '')}_png`;

/** A good of the day, which stands on a shelf. */
export class CampaignHallDailyBuyItem extends BaseContainer {
  static readonly BUY_GOOD = EventName.BUY_GOOD;
  private static readonly pool = new Pool(() => new CampaignHallDailyBuyItem());

  gProp: PropGrid;
  gImgDiscount: Image;
  gTxtName: Label;
  gTxtPrice: Label;
  gTxtDiscountPrice: Label;
  gTxtCount: Label;
  gTxtInfo: Label;
  gBtnGet: SimpleButton;
  gImgSoldOut: Image;
  /**
   * A place in the manager's list, not the `goodIndex` that the server knows.
   */
  private gIndex: number;

  /** Takes an item from the pool; `dispose` gives it back. */
  static getCampaignHallDailyBuyItemView(): CampaignHallDailyBuyItem {
    return CampaignHallDailyBuyItem.pool.take();
  }

  constructor() {
    super('skin.campaignHallDailyBuyItem');
  }

  protected override configUI(): void {
    this.gIndex = 0;
    this.onTap(this.gBtnGet, this.onBtnGetTouchHandler);
  }

  /** Shows the good at this index of the manager's list. */
  creatProp(index: number): void {
    const { goodId, goodNum } = manager().getseCfgMsg()[index];
    this.gProp.setData(goodId, goodNum);
    this.setData(index);
  }

  setData(index: number): void {
    const good = manager().getseCfgMsg()[index];
    const item = PropManager.getInstance().getPropConfigData(good.goodId);
    const { buytimes, vipLevel } = good;
    const isVip = RoleManager.selfPlayerVo.vipLevel >= vipLevel;
    this.gIndex = index;
    this.gTxtPrice.text = `${good.orignPrice}`;
    this.gTxtDiscountPrice.text = `${good.discountPrice}`;
    this.gImgDiscount.source = `skin_DailyBuy_json.${badgeOf(good)}`;
    this.gTxtName.text = item?.name ?? '';
    paintName(this.gTxtName, item?.color ?? 0);
    this.gTxtCount.htmlText = HtmlUtil.color(
      buytimes + text(TEXT_TIMES),
      buytimes > 0 ? ColorUtil.YELLOW_STR : ColorUtil.RED_STR,
    );
    this.gTxtInfo.text = text(TEXT_VIP, vipLevel);
    // Just one of the hint, the button and the sold-out picture is visible. With 3 left and VIP 2
    // required, a player of level 1 sees the hint and one of level 2 the button; with 0 left both
    // see the picture.
    this.gTxtInfo.visible = buytimes > 0 && !isVip;
    this.gBtnGet.visible = buytimes > 0 && isVip;
    this.gImgSoldOut.visible = buytimes <= 0;
  }

  onBtnGetTouchHandler(): void {
    const good = manager().getseCfgMsg()[this.gIndex];
    const { goodIndex, discountPrice, buytimes } = good;
    // Gold that equals the price is enough.
    if (RoleManager.selfPlayerVo.goldCoin < discountPrice) {
      Message.say(TEXT_NO_GOLD, discountPrice);
      return;
    }
    // Looks the good up by `goodIndex`, because each message replaces the whole list. A good that
    // is gone from the new list counts as 0 left, hence as bought.
    const left = () =>
      manager()
        .getseCfgMsg()
        .find((newer) => newer.goodIndex === goodIndex)?.buytimes ?? 0;
    // The manager's event alone proves nothing, since it follows any new list. If 3 were left, a
    // list with 3 keeps the attempt waiting and one with 2 completes it. `good` is still the old
    // record, so the window shows what was paid for.
    attempt(CampaignHallDailyBuyItem.BUY_GOOD, goodIndex)
      .until(manager(), CampaignHallDailyBuyManager.BUY_GOOD, () => left() < buytimes)
      .done(() => GetRewardTipsPanel.show([{ tid: good.goodId, count: good.goodNum }]));
  }

  override dispose(): void {
    this.removeFromParent();
    // The item may still be sliding in, so its position and its transparency are reset.
    resetLooks(this);
    CampaignHallDailyBuyItem.pool.giveBack(this);
  }
}
