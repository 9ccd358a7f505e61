/*
 * Draws one row and carries out its action, both depending on the id that `updateView` has stored.
 * Two special ids stand for finishing with gold and for the free finish; other ids are items in
 * the bag. `updateView` sets the fixed texts and then calls `refresh`, which the owner repeats to
 * bring the price, the waiting time or the stock up to date. The main button goes through `act` to
 * the spending functions or, for an item that the player lacks, to `obtainItem`; the second button
 * hands the id to the subclass's `openBatch`.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { type PricedGood, PropShopManager } from '#pay/shop/PropShopManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { dressItemButton, obtainItem } from '#ui/speedUp/itemButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { colouredTime } from './colouredTime';
import { QueueConst } from './QueueConst';
import type { SpeedUpJob } from './SpeedUpJob';
import { finishForFree, finishForGold, spendItems } from './speedUps';

const { GOLD_COMPLETE_TID, FREE_SPEED_TID } = QueueConst;
const TEXT_USE = 30009;
const TEXT_GOLD_NAME = 30019;
const TEXT_GOLD_DES = 30020;
const TEXT_FREE_NAME = 30021;
const TEXT_FREE_DES = 30022;
const TEXT_MINUTES_AND = 30023;
const TEXT_SECONDS = 30024;
const TEXT_MINUTES = 30025;
const TEXT_FREE_IN = 1000458;
const TEXT_FINISH = 1100603;
/** The font size at which four characters fit between the button's ornaments. */
const LONG_LABEL = 18;

/** The row for one way to shorten a job: gold, the free finish, or an item. */
export abstract class SpeedUpRow<Job extends SpeedUpJob = SpeedUpJob> extends BaseContainer {
  gProp: PropGrid;
  gPropName: Label;
  gDesTxt: Label;
  gTxtWait: Label;
  gPriceGroup: Group;
  gMoneyIcon: Image;
  gPriceTxt: Label;
  gBtnUse: SimpleButton;
  gBtnBatch: SimpleButton;
  gImgLine: Image;
  protected readonly job: Job;
  private tid = 0;

  constructor(job: Job) {
    super('skins.QueueSpeedUpItemViewNew');
    this.job = job;
    this.gBtnBatch.label = LanguageUtil.getLanguage(job.terms.textBatch);
    this.gBtnBatch.labelSize = LONG_LABEL;
    this.onTap(this.gBtnUse, this.act);
    // The id is read at the tap, as it is still 0 when the constructor runs.
    this.onTap(this.gBtnBatch, () => this.openBatch(this.tid));
  }

  protected abstract openBatch(tid: number): void;

  set isLastItem(isLast: boolean) {
    this.gImgLine.visible = !isLast;
  }

  updateView(tid: number): void {
    const { gProp } = this;
    const item = PropManager.getInstance().getPropConfigData(tid);
    // `wordsOf` gets the id as an argument because the field still holds the previous one here.
    const own = this.wordsOf(tid);
    this.tid = tid;
    gProp.setData(tid);
    // The picture reacts to touches just in item rows, where it stands for the item itself.
    gProp.touchEnabled = gProp.touchChildren = !own;
    this.gPropName.htmlText = HtmlUtil.color(own?.name ?? item?.name ?? '', ColorUtil.getPropColor(item?.color ?? 0));
    this.gDesTxt.htmlText = own?.des ?? item?.des ?? '';
    // Item rows get their button's look in `showStock` instead, since it depends on the stock.
    if (own) this.gBtnUse.label = own.button;
    this.refresh();
  }

  refresh(): void {
    // The gold price follows the remaining time, so it is worked out again at each refresh.
    if (this.tid === GOLD_COMPLETE_TID)
      this.showPrice({ payType: MoneyType.GOLD_COIN_CONFIG, propPrice: this.job.goldPrice });
    else if (this.tid === FREE_SPEED_TID) this.showWait();
    else this.showStock();
  }

  /** The action of the row's main button. */
  act(): void {
    const { job, tid } = this;
    if (tid === GOLD_COMPLETE_TID) finishForGold(job);
    else if (tid === FREE_SPEED_TID) finishForFree(job);
    else if (this.owned) spendItems(job, tid, 1);
    else obtainItem(tid);
  }

  override dispose(): void {
    super.dispose();
    for (const part of [this.gProp, this.gMoneyIcon, this.gBtnUse, this.gBtnBatch]) part.dispose();
  }

  /**
   * Read from the bag on each access, so once the bag holds none, the next tap leads to
   * `obtainItem` without waiting for a refresh.
   */
  private get owned(): number {
    return BagManager.getInstance().getPropCountByTid(this.tid);
  }

  /** The rows for gold and the free finish show an item's picture, but have texts of their own. */
  private wordsOf(tid: number): { name: string; des: string; button: string } | null {
    // `getLanguage` is called here without its object, so it must not depend on `this`.
    const { getLanguage: text } = LanguageUtil;
    if (tid === GOLD_COMPLETE_TID)
      return { name: text(TEXT_GOLD_NAME), des: text(TEXT_GOLD_DES), button: text(TEXT_FINISH) };
    if (tid !== FREE_SPEED_TID) return null;
    return { name: text(TEXT_FREE_NAME), des: text(TEXT_FREE_DES, inWords(this.job.free)), button: text(TEXT_USE) };
  }

  private showPrice(price: Omit<PricedGood, 'propId'> | null): void {
    this.gPriceGroup.visible = price !== null;
    if (!price) return;
    this.gMoneyIcon.source = MoneyUtil.getMoneyIconUrlByType(price.payType);
    this.gPriceTxt.text = `${price.propPrice}`;
  }

  private showWait(): void {
    const { toCover } = this.job;
    // While there are seconds to cover, the waiting text takes the button's place. At 0 they swap.
    this.gBtnUse.visible = !toCover;
    this.gTxtWait.visible = toCover > 0;
    this.gTxtWait.htmlText = LanguageUtil.getLanguage(TEXT_FREE_IN, colouredTime(toCover));
  }

  private showStock(): void {
    const { tid, owned } = this;
    const offer = PropShopManager.getInstance().fastBuyOffer(tid);
    this.gProp.updateTxtCount(owned ? `x${MoneyUtil.formatMoney(owned)}` : HtmlUtil.color('x0', ColorUtil.RED_STR));
    // An item in stock needs no price, so null hides the price group. An item without an offer has
    // the same result.
    this.showPrice(owned ? null : offer);
    dressItemButton(this.gBtnUse, owned, offer);
    // A batch needs at least two items, and one of them must fit in the whole remaining time, free
    // seconds included. With 490 seconds left, items of 300 seconds qualify and items of 3600
    // don't.
    this.gBtnBatch.visible = owned > 1 && this.job.effectOf(tid) <= this.job.left;
  }
}

/**
 * 60 gives minutes alone, 90 gives 1 minute and 30 seconds, and 45 gives seconds alone.
 */
function inWords(duration: number): string {
  const [minutes, seconds] = [Math.floor(duration / 60), duration % 60];
  const part = (count: number, unit: number) => count + LanguageUtil.getLanguage(unit);
  if (!minutes) return part(seconds, TEXT_SECONDS);
  return seconds ? part(minutes, TEXT_MINUTES_AND) + part(seconds, TEXT_SECONDS) : part(minutes, TEXT_MINUTES);
}
