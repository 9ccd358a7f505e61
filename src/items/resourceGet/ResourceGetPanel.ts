import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import type { Group } from '#engine/layout/Group';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ResourceGetManager } from './ResourceGetManager';
import { ResourceGetTabItem } from './ResourceGetTabItem';
import { ResourceGetTabView } from './ResourceGetTabView';

/** Offers ways to get a resource that the player is short of. The tabs share one list. */
export class ResourceGetPanel extends PopPanel {
  gTabs: Group;
  private gTabItems: ResourceGetTabItem[];
  private gView: ResourceGetTabView;

  constructor() {
    super('skins.resourceGetPanel', { ...Frame.MAIN, isSubPanel: true });
    this.setImgTitle(107);
  }

  protected override configUI(): void {
    this.gView = this.addChild(new ResourceGetTabView());
    this.gView.anchors = { left: 20, top: 70, bottom: 41 };
    this.gTabItems = ResourceGetManager.getInstance().typeList.map((type) => {
      const tab = this.gTabs.addChild(new ResourceGetTabItem(type));
      this.onTap(tab, () => this.select(tab));
      return tab;
    });
    this.select(this.gTabItems[0]);
  }

  /** Opens the window at a resource; for one without a tab at the first. */
  showTabByType(type: number | null): void {
    this.select(this.gTabItems.find((tab) => tab.type === type) ?? this.gTabItems[0]);
    this.open();
  }

  override active(): void {
    super.active();
    this.appDispatcher(EventName.GET_WAREHOUSE_DATA);
    // What is sold is only offered once the purchases so far are known.
    this.appDispatcher(EventName.SEND_PROPSHOP_REQ, PropShopType.PROP);
  }

  private select(chosen: ResourceGetTabItem): void {
    for (const tab of this.gTabItems) tab.selected = tab === chosen;
    this.gView.show(chosen.type);
  }
}
