/*
 * Lists an event's packs in the order its manager gives them, using the row class that the
 * subclass passes in. The manager holds the data, so the page just asks again on each update.
 */
import { OperateActivityBaseView } from '#activity/operate/OperateActivityBaseView';
import { EventName } from '#core/bus/EventName';
import type { LumScroller } from '#ui/list/LumScroller';
import type { CustomPackManager } from './CustomPackManager';
import type { CustomPackRow } from './CustomPackRow';

export abstract class CustomPackView extends OperateActivityBaseView {
  private readonly gList: LumScroller;

  constructor(
    private readonly manager: CustomPackManager,
    Row: new () => CustomPackRow,
  ) {
    super('operateActivityBaseView2');
    this.gList = this.addList(Row);
  }

  protected override registerGlobalEventHandler(): void {
    // The first event follows new purchases or saved picks, the second news about recharging.
    for (const event of [EventName.UPDATE_NEWYEAR_CUSTOM_PANEL, EventName.UPDATE_RECHARGE_VIEW])
      this.listen(event, this.updateView);
  }

  protected override updateView(): void {
    this.gList.updateData(this.manager.getItemLimitInfo());
  }
}
