/*
 * Shows the packs of the festival gift activities, with an old price beside those that are cheaper
 * now. A page takes the packs from its manager and updates its view when that manager dispatches
 * `updated`. Subclasses only choose the kind and the manager.
 */
import type { RmbGoodsVo } from '#activity/operate/RmbGoodsVo';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Rect } from '#engine/ui/Rect';
import type { Label } from '#ui/text/Label';
import { EventPackRow, PackPage } from '../pack/PackPage';
import { type Pack, soldOutLast } from '../pack/packs';
import { FESTIVAL, type GiftKind, PREFERENTIAL } from './kinds';
import { FestivalGiftManager, type GiftManager, PreferentialGiftManager } from './managers';

const TEXT_OLD_PRICE = 1000399;

/** A pack that also shows its old price. */
abstract class GiftRow extends EventPackRow<RmbGoodsVo> {
  gTxtOldPrice: Label;
  gLine: Rect;

  constructor({ goods, activity }: GiftKind) {
    super(goods, activity, 'skins.festivalGiftRow');
  }

  protected override drawRow(gift: RmbGoodsVo): void {
    super.drawRow(gift);
    const { price, originPrice } = gift;
    // Equal prices don't count: at a price of 198, an old price of 198 gives an empty text, while
    // 298 is shown.
    const isCheaper = originPrice > price;
    this.gTxtOldPrice.text = isCheaper ? LanguageUtil.getLanguage(TEXT_OLD_PRICE, originPrice) : '';
    // Must follow the new text, as the line takes its width from it.
    this.gLine.width = this.gTxtOldPrice.textWidth;
  }
}

class FestivalGiftItem extends GiftRow {
  constructor() {
    super(FESTIVAL);
  }
}

class PreferentialGiftItem extends GiftRow {
  constructor() {
    super(PREFERENTIAL);
  }
}

abstract class GiftPage extends PackPage {
  /**
   * A getter works even while a base constructor runs, whereas a subclass field would be set only
   * after `super` returns.
   */
  protected abstract get manager(): GiftManager;

  protected get packs(): readonly Pack[] {
    // Sorts a copy, because `sort` works in place and the manager keeps the server's order.
    return [...this.manager.rmbGoodsList].sort(soldOutLast);
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    this.listen(this.manager, this.manager.updated, this.updateView);
  }
}

export class FestivalGiftPanel extends GiftPage {
  constructor() {
    super(FestivalGiftItem);
  }

  protected get manager(): GiftManager {
    return FestivalGiftManager.getInstance();
  }
}

export class PreferentialGiftPanel extends GiftPage {
  constructor() {
    super(PreferentialGiftItem);
  }

  protected get manager(): GiftManager {
    return PreferentialGiftManager.getInstance();
  }
}
