/*
 * Offers two ways to more sweep power, an item from the bag and a purchase for gold. The window
 * changes no numbers itself: use() and buy() send an event, and the texts are drawn again when the
 * player, the bag or the purchase count reports a change. Each of the three show methods covers
 * one part and reads its values afresh, so they can run in any order.
 */
import { EventName } from '#core/bus/EventName';
import { listParam, param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CampaignParam, SWEEP_POWER_ITEM } from '../campaign/data/constants';
import { MapManager } from '../campaign/data/MapManager';
import { PARAM_POWER_BOUGHT } from './constants';
import { TEXT_POWER_BOUGHT } from './texts';

const TEXT_NEXT = 7212011;
const TEXT_FULL = 7212012;
const TEXT_HELD = 7212013;
const TEXT_PURCHASES_LEFT = 7212014;
const TEXT_SOLD_OUT = 7212015;

/**
 * Taken off its class, so calls through it pass no `this`; that works only as long as getLanguage
 * doesn't use one.
 */
const text = LanguageUtil.getLanguage;

/** The window for more power, from an item in the bag or for gold. */
export class CitySweepPowerBuyPanel extends PopPanel {
  gTxtPower: Label;
  gTxtRecovery: Label;
  gItem: PropGrid;
  gTxtItemGain: Label;
  gTxtHeld: Label;
  gBtnUse: SimpleButton;
  gGold: PropGrid;
  gTxtGoldGain: Label;
  gTxtPurchases: Label;
  gBtnBuy: SimpleButton;

  constructor() {
    super('skins.citySweepPowerBuyPanel', Frame.DIALOG);
    this.setSubImgTitle(72121);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnUse, this.use);
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    this.listen(EventName.GET_WAY_TURN, this.close);
    this.listen(EventName.UPDATE_SWEEP_POWER_BUY_COUNT, this.showOffer);
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showItem);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.CITY_SWEEP_POWER, this.showPower);
    // The wait shrinks with the server's clock and not by events, so the text is also redrawn by a
    // timer, which deActive() must remove.
    Timer.add(1, 0, this, this.showPower);
    this.showPower();
    this.showItem();
    this.showOffer();
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.showPower);
  }

  private showPower(): void {
    const { sweepPowerLimit, sweepPowerTime } = MapManager.getInstance();
    const power = RoleManager.selfPlayerVo.citySweepPower;
    // At a sweepPowerTime of 1000 and a server time of 940 this gives 60. Once the time has passed
    // it stays at 0 rather than going negative.
    const wait = Math.max(0, sweepPowerTime - GameManager.getInstance().serverSec);
    this.gTxtPower.text = `${power}/${sweepPowerLimit}`;
    this.gTxtRecovery.text =
      power < sweepPowerLimit ? text(TEXT_NEXT, TimeUtil.getTimeStrBySeconds5(wait, true)) : text(TEXT_FULL);
  }

  private showItem(): void {
    const item = PropManager.getInstance().getPropConfigData(SWEEP_POWER_ITEM);
    const held = BagManager.getInstance().getPropCountByTid(SWEEP_POWER_ITEM);
    this.gItem.setData(SWEEP_POWER_ITEM);
    this.gTxtItemGain.text = text(TEXT_POWER_BOUGHT, item?.effectParam[0] ?? 0);
    this.gTxtHeld.text = text(TEXT_HELD, item?.name ?? '', held);
  }

  private showOffer(): void {
    const { sweepPowerPrice, sweepPowerBuyCount } = MapManager.getInstance();
    // The list has one price for each purchase of a day, so its length is the daily limit: with 5
    // prices and 2 purchases made, 3 are left.
    const aDay = listParam(CampaignParam.POWER_PRICES).length;
    this.gGold.setData(MoneyId.GOLD_COIN, sweepPowerPrice);
    this.gTxtGoldGain.text = text(TEXT_POWER_BOUGHT, param(PARAM_POWER_BOUGHT));
    this.gTxtPurchases.text = sweepPowerPrice
      ? text(TEXT_PURCHASES_LEFT, sweepPowerPrice, aDay - sweepPowerBuyCount)
      : text(TEXT_SOLD_OUT);
  }

  private use(): void {
    // The event needs the id of the entry in the bag, not the item's type id, so the entry is
    // looked up first.
    const item = BagManager.getInstance().getPropByTid(SWEEP_POWER_ITEM);
    if (item) this.appDispatcher(EventName.USE_PROP_BY_ID, { id: item.id, count: 1 });
    else MoneyUtil.showShortage(SWEEP_POWER_ITEM, 1);
  }

  private buy(): void {
    const price = MapManager.getInstance().sweepPowerPrice;
    // A missing or zero price means that no purchase is left. It is caught before canPay(), which
    // would otherwise be asked about a cost of nothing.
    if (!price) Message.say(TEXT_SOLD_OUT);
    else if (canPay([{ tid: MoneyId.GOLD_COIN, count: price }]))
      this.appDispatcher(EventName.REQUEST_BUY_CITY_SWEEP_POWER);
  }
}
