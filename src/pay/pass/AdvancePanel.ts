/*
 * Shows what the advanced pass brings and sells it. Each time the window becomes active it asks
 * the LadderManager again for the good and the rewards, so both lists fit the state of the pass at
 * that moment.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { buyGood, shownPrice } from '../recharge/goods';
import type { LadderManager } from './LadderManager';

const TEXT_PRICE = 1000522;

/** The window that sells the second rewards of a pass, and shows them. */
export abstract class AdvancePanel extends PopPanel {
  gImgTop: Image;
  gAwardsNow: PropRow;
  gAwardsAll: PropRow;
  gBtnBuy: SimpleButton;

  constructor(
    private readonly pass: LadderManager,
    painting: string,
  ) {
    super('skins.warriorsRewardAdvanceView', { ...Frame.BARE, showCloseArea: true });
    this.gImgTop.loadByURL(painting);
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    const { pass } = this;
    const good = pass.getRechargeInfo();
    // With 300 points and levels that need 100, 250 and 450, this counts the second rewards of the
    // first two levels, plus the extra items and the gold.
    this.gAwardsNow.show(pass.getRewardListAfterUnlock());
    this.gAwardsAll.show(pass.getAllRewardListAfterUnlock());
    this.gBtnBuy.visible = !!good;
    if (good) this.gBtnBuy.label = LanguageUtil.getLanguage(TEXT_PRICE, shownPrice(good));
  }

  private buy(): void {
    // Looked up anew at the tap instead of being kept from `active`. Without a good the window
    // stays open and nothing is bought.
    const good = this.pass.getRechargeInfo();
    if (!good) return;
    buyGood(good);
    this.close();
  }
}
