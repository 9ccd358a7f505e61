import { OperateActivityBaseView } from '#activity/operate/OperateActivityBaseView';
import { OperateActivityManager } from '#activity/operate/OperateActivityManager';
import { EventName } from '#core/bus/EventName';
import type { LumScroller } from '#ui/list/LumScroller';
import { PackRow } from './PackRow';
import type { Pack } from './packs';

/** A pack that is sold while its event is listed in the operate window. */
export abstract class EventPackRow<Row extends Pack = Pack> extends PackRow<Row> {
  /** `goodsType` is a `rechargeType`, `activityType` an `OPERATE_ACTIVITY_TYPE`. */
  constructor(
    goodsType: number,
    private readonly activityType: number,
    skinName?: string,
  ) {
    super(goodsType, skinName);
  }

  protected get isRunning(): boolean {
    return OperateActivityManager.getInstance().isCanShowActivityByType(this.activityType);
  }
}

/** The base for an event's page with packs. The subclass has to listen to its manager. */
export abstract class PackPage extends OperateActivityBaseView {
  private readonly gList: LumScroller;

  constructor(Row: new () => EventPackRow) {
    super('operateActivityBaseView2');
    this.gList = this.addList(Row);
    this.gList.keepOrder(({ index }: Pack) => index);
  }

  /** Sorted as the page shows them when it is opened. */
  protected abstract get packs(): readonly Pack[];

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateView);
  }

  protected override updateView(): void {
    this.gList.updateData(this.packs);
  }
}
