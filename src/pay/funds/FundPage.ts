import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import type { CellSource } from '#engine/list/List';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';

const LIST_TOP = 382;
/** From this number of characters on, the price is written smaller to fit into the button. */
const LONG_PRICE = { from: 5, size: 19 };

/** The page of a fund: what the fund returns and what it costs, and the rows with its payouts. */
export abstract class FundPage extends BaseHallTabView {
  gTxtAbout: Label;
  gTxtGold: Label;
  gBtnBuy: SimpleButton;
  gTxtBought: Label;
  readonly gList: LumScroller;

  constructor(Row: CellSource) {
    super('skins.fundPage', true);
    this.gList = this.addList(Row, LIST_TOP);
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateView);
    this.updateView();
  }

  protected abstract updateView(): void;

  protected abstract buy(): void;

  protected showFund(isBought: boolean, price: string, rows: readonly unknown[]): void {
    this.gBtnBuy.visible = !isBought;
    this.gBtnBuy.label = price;
    if (price.length >= LONG_PRICE.from) this.gBtnBuy.labelSize = LONG_PRICE.size;
    this.gTxtBought.visible = isBought;
    this.gList.updateData(rows);
    this.gList.scrollToIndex(0);
  }
}
