/*
 * Shows one resource of the altar and sends the offering when it is tapped. Cells come from a pool
 * through `getItem`, are filled by `updateView` and must go back through `reset`. The price isn't
 * stored: `updateStates`, the colour and the tap each ask `AltarManager` for it, so they follow
 * the latest numbers.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { AltarController } from './AltarController';
import { AltarManager } from './AltarManager';
import type { AltarAwardMsgVo } from './messages';

const TEXT_TOO_DEAR = 58207;
const PRESSED_SCALE = 1.2;
const RELEASES = [EngineTouchEvent.TOUCH_END, EngineTouchEvent.TOUCH_RELEASE_OUTSIDE, EngineTouchEvent.TOUCH_CANCEL];

/**
 * The factory names a class that is declared further down, so it must not run before this module
 * has loaded.
 */
const pool = new Pool(() => new AltarItemView());

/** A resource on the altar, with the price of the next offering for it. */
export class AltarItemView extends BaseContainer {
  gGroupIcon: Group;
  gImgIcon: Image;
  gTxtName: Label;
  gTxtCount: Label;
  gTxtFree: Label;
  gGroupPrice: Group;
  gImgMoney: Image;
  gTxtPrice: Label;
  private gVo: AltarAwardMsgVo | null;

  static getItem(): AltarItemView {
    return pool.take();
  }

  constructor() {
    super('skins.altarItem');
  }

  protected override configUI(): void {
    const resize = (scale: number) => () => this.gGroupIcon.scale.set(scale, scale);
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, resize(PRESSED_SCALE));
    // All three endings restore the size. Without the last two, a finger that slides off or a
    // cancelled touch would leave the icon enlarged.
    for (const type of RELEASES) this.addEventListener(type, resize(1));
    this.onTap(this, this.buy);
  }

  updateView(vo: AltarAwardMsgVo): void {
    this.gVo = vo;
    this.gImgIcon.source = AltarManager.getInstance().getIconByPropId(vo.propId);
    this.gTxtName.text = MoneyUtil.getMoneyNameById(vo.propId);
    this.gTxtCount.text = `${vo.baseNum}`;
    this.updateStates();
  }

  updateStates(): void {
    const price = this.gVo && AltarManager.getInstance().priceOf(this.gVo);
    // A null price means that the offering is free. A cell without a resource ends up here too.
    this.gTxtFree.visible = !price;
    this.gGroupPrice.visible = !!price;
    if (!price) return;
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(price.type);
    this.gTxtPrice.htmlText = HtmlUtil.color(price.val, this.isAffordable ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
  }

  /** Removes the cell and returns it to the pool. */
  reset(): void {
    this.removeFromParent();
    this.gVo = null;
    // The cell may be given back while it is still pressed, and its next user would then get an
    // enlarged icon.
    this.gGroupIcon.scale.set(1, 1);
    pool.giveBack(this);
  }

  get isFree(): boolean {
    // Reads what the last `updateStates` has shown and doesn't ask the manager, so it is only as
    // recent as that call.
    return this.gTxtFree.visible;
  }

  private get isAffordable(): boolean {
    const price = this.gVo && AltarManager.getInstance().priceOf(this.gVo);
    // Free offerings are always affordable. Otherwise the exact amount is enough: 8 coins pay a
    // price of 8, while 7 show it in red and make `buy` say why nothing is sent.
    return !price || MoneyUtil.getMoneyCountByType(price.type) >= price.val;
  }

  private buy(): void {
    if (!this.gVo) return;
    if (this.isAffordable) AltarController.getInstance().sendAltarBuyCMD(this.gVo.propId);
    else Message.say(TEXT_TOO_DEAR);
  }
}
