/*
 * Draws one pack's icon in the row and reports taps on it. Items are pooled, so the owner sets the
 * callback after each take, then the pack, and only then the light, which is compared with that
 * pack.
 */
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { DirectBuyCfgVo } from './DirectBuyCfgVo';
import { DirectBuyPackManager } from './DirectBuyPackManager';

const TEXT_NOT_THERE = 1000567;
const SOLD_OUT_ALPHA = 0.35;

/**
 * Also used for the panel's large picture, so both show the same image; index 3 gives
 * `directBuy_json.giftIcon_3_png`.
 */
export const pictureOf = ({ index }: DirectBuyCfgVo): string => `directBuy_json.giftIcon_${index}_png`;

/** The icon of a pack in the row. */
export class DirectBuyPackItem extends BaseContainer {
  private static readonly pool = new Pool(() => new DirectBuyPackItem());

  gBtnGiftPack: SimpleButton;
  gImgState: Image;
  gImgSelect: Image;
  private gPack?: DirectBuyCfgVo;
  private gTapped?: (index: number) => void;

  /** Takes an item from the pool; `dispose` gives it back. */
  static getDirectBuyPackItem(): DirectBuyPackItem {
    return DirectBuyPackItem.pool.take();
  }

  constructor() {
    super('skins.directBuyPackItem');
  }

  protected override configUI(): void {
    this.touchArea = true;
    this.onTap(this, () => this.gPack && this.gTapped?.(this.gPack.index));
  }

  setCallFun<Owner>(owner: Owner, tapped: (this: Owner, index: number) => void): void {
    // Binds the owner, so that a method passed by name keeps its `this`.
    this.gTapped = (index) => tapped.call(owner, index);
  }

  setData(pack: DirectBuyCfgVo): void {
    this.gPack = pack;
    this.onUpdateItem();
  }

  setLight(index: number): void {
    this.gImgSelect.visible = index === this.gPack?.index;
  }

  override dispose(): void {
    this.removeFromParent();
    // The callback refers to the owner, which a pooled item must neither call nor keep alive.
    this.gTapped = undefined;
    DirectBuyPackItem.pool.giveBack(this);
  }

  private onUpdateItem(): void {
    const packs = DirectBuyPackManager.getInstance();
    if (!this.gPack) return;
    // Without the counts `leftOf` would give 0, and the pack would look sold out.
    if (!packs.directBuyInfoArr) {
      Message.say(TEXT_NOT_THERE);
      return;
    }
    this.gBtnGiftPack.source = pictureOf(this.gPack);
    this.gImgState.visible = packs.leftOf(this.gPack.index) <= 0;
    this.gBtnGiftPack.alpha = this.gImgState.visible ? SOLD_OUT_ALPHA : 1;
  }
}
