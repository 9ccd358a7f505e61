/*
 * Offers tokens for gold coins, one purchase at a tap. The numbers of purchases come from
 * `FieldBossManager`, and `UPDATE_FIELD_BOSS_PANEL_DATA` makes the window redraw, so price and
 * limit follow the server's answer and not the tap. The price on show and the one checked before a
 * request come from the same getter.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropManager } from '#items/prop/PropManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { FieldBossCost } from './FieldBossCost';
import { FieldBossManager } from './FieldBossManager';

const { getLanguage } = LanguageUtil;
const TITLE = 64;
const TEXT_BOUGHT = 4022;
const TEXT_SOLD_OUT = 53017;
const TEXT_FULL = 30127;

export class FieldBossPropBuyPanel extends PopPanel {
  gItem: PropRow;
  gTxtName: Label;
  gImgMoney: Image;
  gTxtPrice: Label;
  gTxtLimit: Label;
  gTxtTips: Label;
  gBtnBuy: SimpleButton;
  private readonly manager = FieldBossManager.getInstance();

  constructor() {
    super('skins.fieldBossPropBuyPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN_CONFIG);
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_FIELD_BOSS_PANEL_DATA, this.updateView);
    this.gItem.show([{ tid: MoneyId.FIELD_BOSS_PROP, count: FieldBossCost.PROPS_A_PURCHASE }]);
    this.gTxtName.htmlText = PropManager.getInstance().getPropConfigData(MoneyId.FIELD_BOSS_PROP)?.colorName ?? '';
    this.updateView();
  }

  private get price(): number {
    const { manager } = this;
    // The price of the next purchase, held at the last one allowed. With 2 of 5 bought it is that
    // of purchase 3; with 5 of 5 it stays at purchase 5 instead of moving to a sixth. While both
    // counts are still 0, this asks for purchase 0, which costs 0.
    return manager.getPropPrice(Math.min(manager.propBoughtCount + 1, manager.propMaxBoughtCount));
  }

  private updateView(): void {
    const { propBoughtCount, propMaxBoughtCount, propLeftBoughtCount } = this.manager;
    const bought = HtmlUtil.color(`${propBoughtCount}/${propMaxBoughtCount}`, ColorUtil.GREEN_STR);
    this.gTxtPrice.text = `${this.price}`;
    this.gTxtLimit.htmlText = propLeftBoughtCount ? getLanguage(TEXT_BOUGHT, bought) : getLanguage(TEXT_SOLD_OUT);
    this.gBtnBuy.visible = this.gTxtTips.visible = propLeftBoughtCount > 0;
  }

  private buy(): void {
    // Room for tokens is checked before money, so a player with a full stock is told of that
    // first. If the money check fails, no request is sent.
    if (this.manager.isPropFull) Message.say(TEXT_FULL);
    else if (MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, this.price)) {
      this.appDispatcher(EventName.REQUEST_BUY_FIELD_BOSS_PROP, 1);
    }
  }
}
