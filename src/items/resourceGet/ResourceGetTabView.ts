import { EventName } from '#core/bus/EventName';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LumScroller } from '#ui/list/LumScroller';
import { BagManager } from '../bag/BagManager';
import { ResourceGetItemView } from './ResourceGetItemView';
import { ResourceGetManager } from './ResourceGetManager';

/** The ways to get the resource whose tab is selected. */
export class ResourceGetTabView extends BaseContainer {
  private gList: LumScroller;
  private type: number;

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(ResourceGetItemView, 600, 0, 0, 10));
    this.gList.anchors = { top: 74, bottom: 0 };
  }

  /** Using or buying an item changes the list while it is open. */
  protected override registerGlobalEventHandler(): void {
    const refresh = () => this.show(this.type, false);
    this.listen(BagManager.getInstance(), BagManager.UPDATE, refresh);
    this.listen(EventName.UPDATE_PROPSHOP_VIEW, refresh);
  }

  show(type: number, fromStart = true): void {
    this.type = type;
    this.gList.updateData(ResourceGetManager.getInstance().getResourceGetListByType(type), fromStart);
  }
}
