/*
 * Lets the player choose a number of pieces, shows the returns for that number and sends the sale.
 * `setData` must come first, since the other methods read the item from `gVo`. Each change of the
 * stepper works out the returns again, and updates of the bag adjust the limit or close the
 * window.
 */
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { PropRow } from '#ui/item/PropRow';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { BagManager } from '../bag/BagManager';
import { PropManager } from '../prop/PropManager';
import { PropVo } from '../prop/PropVo';
import { SalesManager } from './SalesManager';

/** Asks the player how many of an item he wants to sell, and shows what he gets for them. */
export class SalesView extends PopPanel {
  gProp: PropGrid;
  gTxtName: Label;
  gReturns: PropRow;
  gStepper: NumberStepper;
  gBtnCancel: SimpleButton;
  gBtnSell: SimpleButton;
  private gVo: PropVo;

  constructor() {
    super('salesPanel', Frame.DIALOG);
    this.setSize(587, 630);
    this.setSubImgTitle(332);
  }

  protected override configUI(): void {
    this.gStepper.minimum = 1;
    this.gStepper.addEventListener(NumberStepper.CHANGE, this.showReturns, this);
    this.onTap(this.gBtnCancel, this.close);
    this.onTap(this.gBtnSell, this.sell);
  }

  setData(item: PropVo): void {
    this.gVo = item;
    this.gProp.setDataByPropVo(item);
    this.gTxtName.text = item.name;
    paintName(this.gTxtName, item.color);
    this.gStepper.maximum = item.count;
    // The whole stack is chosen at first.
    this.gStepper.text = item.count;
    this.showReturns();
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, () => {
      // Looked up by id, not by template, because the sale concerns this one stack. A stack that
      // is gone counts as 0 and closes the window.
      const left = BagManager.getInstance().getPropById(this.gVo.id)?.count ?? 0;
      if (left) this.gStepper.maximum = left;
      else this.close();
    });
  }

  private showReturns(): void {
    const config = PropManager.getInstance().getPropConfigData(this.gVo.tid);
    // An item without a config row shows an empty list.
    this.gReturns.show(
      config ? SalesManager.getInstance().getMaterialsOfSales(config, this.gStepper.value, this.gVo.fuseLv) : [],
    );
  }

  private sell(): void {
    const { id, tid } = this.gVo;
    // A separate record carries the chosen number, so the count of the bag's own record stays as
    // it is until the server answers.
    const sold = Object.assign(new PropVo(), { id, tid, count: this.gStepper.value });
    const order = attempt(EventName.SALE_EQUIP, { idList: [id], props: [sold] });
    // The window closes after the bag's update, not at the tap.
    this.closeAfter(order.until(BagManager.getInstance(), BagManager.UPDATE));
  }
}
